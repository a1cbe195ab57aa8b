/*
 * Draws the heading of a row and, if the collection has a link, makes it pressable with an arrow
 * beside it. A link to a custom page opens that page by its uuid. A link to a collection first
 * puts the collection at hand into the store and then opens the list screen with the same id, so
 * the order of these two steps matters.
 */
import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';
import { useDispatch } from 'react-redux';
import { fetchCollection } from '@/catalogue/collections/actions';
import type { Collection } from '@/catalogue/collections/records';
import { useOpenPage } from '@/catalogue/menu/useOpenPage';
import { HomeScreenNames } from '@/core/navigation/screenNames';
import { useIsTablet } from '@/platform/device';
import { TouchArea } from '@/platform/touchArea';
import { Icon } from '@/ui/icons/Icon';
import { StyledText } from '@/ui/theme/StyledText';
import { useTheme } from '@/ui/theme/useTheme';

interface CollectionTitleProps {
  title: string;
  collection: Collection;
}

/**
 * The constant assertion keeps values such as 'row' as literals, which the style types demand.
 */
const looks = {
  row: { flexDirection: 'row', alignItems: 'center', gap: 5, marginTop: 8, marginBottom: 10 },
  title: { flexShrink: 1, fontSize: 18, lineHeight: 24 },
  tabletTitle: { fontSize: 22, lineHeight: 28 },
} as const;

export function CollectionTitle({ title, collection }: CollectionTitleProps) {
  const dispatch = useDispatch();
  const navigation = useNavigation();
  const openPage = useOpenPage();
  const isTablet = useIsTablet();
  const color = useTheme()?.colors.white80;
  const { link } = collection;

  const open = () => {
    if (link?.type === 'CUSTOM_PAGE' && link.uuid) openPage(link.uuid);
    if (link?.type === 'COLLECTION') {
      // A link without a uuid falls back to the row's title. Whatever is chosen must serve both as
      // the key in the store and as the route's parameter.
      const id = link.uuid ?? title;
      // The screen finds it in the store, which forgets it with the viewer who may see these titles.
      dispatch(fetchCollection.success({ collectionId: id, collection }));
      // By now the collection has been dispatched as a successful fetch, so the titles this row
      // already holds can be shown without a request from here.
      navigation.navigate(HomeScreenNames.list, { id });
    }
  };

  // Shared by the plain and the pressable form. Later styles win: on a tablet 22 over 28 replaces
  // 18 over 24.
  const heading = (
    <StyledText
      accessibilityRole="header"
      aria-level={2}
      weight="bold"
      numberOfLines={2}
      style={[looks.title, isTablet && looks.tabletTitle, { color }]}
    >
      {title}
    </StyledText>
  );
  // Without a link there is nothing to open, so the heading gets neither a press area nor an
  // arrow.
  if (!link) return <View style={looks.row}>{heading}</View>;
  return (
    <TouchArea
      testID="Carousel__TitleButton"
      accessibilityRole="link"
      hitSlop={10}
      onPress={open}
      style={({ pressed }) => [looks.row, pressed && { opacity: 0.5 }]}
    >
      {heading}
      <Icon name="ChevronRight" width={20} color={color} />
    </TouchArea>
  );
}
