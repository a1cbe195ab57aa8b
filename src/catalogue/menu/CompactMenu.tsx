/*
 * Draws a header with the logo, the current page's title and, if wanted, the controls for sorting,
 * filtering and genres. The route's id selects the menu link, and that link supplies the title and
 * the target for the filtered listing. Pressing a control only records which overlay is open;
 * MenuModal and Pickers are then shown from that one value. The pickers get openListing, with
 * which they can lead from a page to its listing.
 */
import { useNavigation, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { useSelector } from 'react-redux';
import { selectPage } from '@/catalogue/pages/selectors';
import { type Picker, Pickers } from '@/catalogue/pickers/Pickers';
import { useFilterIndicators } from '@/catalogue/pickers/useFilterIndicators';
import { TILE_MARGIN } from '@/catalogue/tiles/tileShapes';
import { HomeScreenNames } from '@/core/navigation/screenNames';
import type { MenuLink } from '@/core/settings/records';
import { useIsTablet } from '@/platform/device';
import { TouchableWrapper } from '@/ui/buttons/TouchableWrapper';
import { Logo } from '@/ui/common/Logo';
import { CornerBackButton } from '@/ui/frames/CornerBackButton';
import { Icon, type IconName } from '@/ui/icons/Icon';
import { StyledText } from '@/ui/theme/StyledText';
import { createStyles } from '@/ui/theme/useTheme';
import { MenuModal } from './MenuModal';
import { menuLooks } from './menuLooks';

interface CompactMenuProps {
  menu: MenuLink[];
  showFilters?: boolean;
  showBackButton?: boolean;
}

/**
 * In the icons' row, two icons of 27 leave 26 of the 80 between them, more than the 18 that their
 * hit slops take up there, so their touch areas don't overlap. The automatic left margin pushes
 * them to the far edge; on tablets besideLogo replaces it with a fixed one.
 */
const looks = createStyles({
  oneRow: { flexDirection: 'row', alignItems: 'center' },
  back: { position: 'relative', top: 0, left: 0, marginRight: 16 },
  icons: { flexDirection: 'row', justifyContent: 'space-between', width: 80, marginLeft: 'auto' },
  besideLogo: { marginLeft: 40 },
  links: {
    // Phones may break a row that is just as wide as its links.
    flexGrow: 1,
    flexShrink: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    columnGap: 24,
    marginHorizontal: TILE_MARGIN,
  },
  title: { flexShrink: 1 },
  link: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 6, paddingVertical: 5 },
  linkText: { flexShrink: 1, fontSize: 16, lineHeight: 22 },
});

/** The header of every page but the home page, and of the filtered listing. */
export function CompactMenu({ menu, showFilters, showBackButton }: CompactMenuProps) {
  const isTablet = useIsTablet();
  const { t } = useTranslation();
  const navigation = useNavigation();
  const { id } = (useRoute().params ?? {}) as { id?: string };
  // A single value for the menu and the pickers means that no two of them can be open at once.
  const [open, setOpen] = useState<Picker | 'menu'>();
  const { isSorted, hasFilters, activeGenre } = useFilterIndicators();

  // The check for a uuid keeps a link without one from matching a route without an id. An unknown
  // id falls back to the first link, and an empty menu leaves link undefined.
  const link = menu.find(({ uuid }) => uuid && uuid === id) ?? menu[0];
  const page = useSelector(selectPage(link?.uuid));
  // An empty page title also falls back to the link's, which is why this is || and not ??.
  const title = page?.title || link?.title;
  const close = () => setOpen(undefined);
  // With merge, params already on the listing's route survive if they aren't given here. Called
  // from a listing with { id, assetType: 'MOVIE', choice }, it keeps the type and the choice. For
  // this reason a missing assetType is left out entirely, as an explicit undefined would overwrite
  // the known one.
  const openListing = () => {
    // Without a page to name, the listing can't be opened; the choice made in the picker stays in
    // the store.
    if (!link?.uuid) return;
    const { assetType } = page?.settings ?? {};
    // The listing itself knows the type even when the page was never loaded.
    navigation.navigate(
      HomeScreenNames.filters,
      { id: link.uuid, ...(assetType && { assetType }) },
      { merge: true },
    );
  };

  return (
    <View style={isTablet && looks.oneRow}>
      <View style={menuLooks.row}>
        {showBackButton && <CornerBackButton style={looks.back} />}
        <Logo style={menuLooks.logo} contentPosition="left" />
        {showFilters && (
          <View style={[looks.icons, isTablet && looks.besideLogo]}>
            <PickerIcon
              testID="Menu__SortButton"
              name="Sort"
              label={t('filter.sortBy')}
              isActive={isSorted}
              onPress={() => setOpen('sort')}
            />
            <PickerIcon
              testID="Menu__FilterButton"
              name="Filter"
              label={t('filter.filters')}
              isActive={hasFilters}
              onPress={() => setOpen('filter')}
            />
          </View>
        )}
      </View>
      <View style={looks.links}>
        {!!title && (
          <View role="heading" style={looks.title}>
            <ExpandLink testID="Menu__OpenButton" text={title} onPress={() => setOpen('menu')} />
          </View>
        )}
        {showFilters && (
          <ExpandLink testID="Menu__GenresButton" text={activeGenre} onPress={() => setOpen('genres')} />
        )}
      </View>
      <MenuModal isOpen={open === 'menu'} onClose={close} menu={menu} />
      {showFilters && (
        <Pickers open={open === 'menu' ? undefined : open} onClose={close} openListing={openListing} />
      )}
    </View>
  );
}

interface PickerIconProps {
  testID: string;
  name: IconName;
  label: string;
  /** Its choice is in force. */
  isActive: boolean;
  onPress: () => void;
}

/**
 * The icon is the only content, so the label is what a screen reader announces, and the selected
 * state tells it what the brighter colour shows. The hit slop widens the target from 27 to 45.
 */
const PickerIcon = ({ testID, name, label, isActive, onPress }: PickerIconProps) => (
  <TouchableWrapper
    testID={testID}
    accessibilityLabel={label}
    accessibilityState={{ selected: isActive }}
    hitSlop={9}
    onPress={onPress}
  >
    <Icon name={name} width={27} color={isActive ? '#fff' : '#787878'} />
  </TouchableWrapper>
);

interface ExpandLinkProps {
  testID: string;
  text: string;
  onPress: () => void;
}

/**
 * The text is cut to one line and can shrink, so a long title gives way and the chevron stays
 * visible. This needs flexShrink on the link as well as on its text, since React Native views
 * don't shrink by default.
 */
const ExpandLink = ({ testID, text, onPress }: ExpandLinkProps) => (
  <TouchableWrapper testID={testID} hitSlop={6} onPress={onPress} style={looks.link}>
    <StyledText weight="medium" numberOfLines={1} style={looks.linkText}>
      {text}
    </StyledText>
    <Icon name="ChevronDown" width={16} />
  </TouchableWrapper>
);
