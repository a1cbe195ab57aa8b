/*
 * Shows a pill that names the viewer's country and, when pressed, opens a sheet with the countries
 * of the plan. Country codes are turned into names here, by the same function for the viewer and
 * for the list, and the sheet gets only names. Whether it is open is the only state kept.
 */
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useWindowDimensions, View } from 'react-native';
import { useSelector } from 'react-redux';
import { useCountryName } from '@/common/useCountryName';
import { selectUserCountryCode } from '@/core/user/selectors';
import { TouchArea } from '@/platform/touchArea';
import { ScrollViewRef } from '@/ui/common/ScrollViewRef';
import { Icon } from '@/ui/icons/Icon';
import { BottomModal } from '@/ui/modals/BottomModal';
import { StyledText } from '@/ui/theme/StyledText';
import { createStyles } from '@/ui/theme/useTheme';

/**
 * The sheet has no bottom padding; the list inside it has 24 instead. Rows can thus scroll down to
 * the very edge, and the last one still ends with space below it.
 */
const looks = createStyles({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: 8,
    maxWidth: '100%',
    paddingVertical: 8,
    paddingHorizontal: 14,
    borderRadius: 20,
    backgroundColor: '#efeff1',
  },
  text: { flexShrink: 1, fontSize: 13, lineHeight: 18, color: 'black' },
  others: { fontSize: 13, lineHeight: 18, color: 'rgba(0, 0, 0, 0.6)' },
  sheet: { padding: 24, paddingBottom: 0 },
  heading: { marginBottom: 16, fontSize: 16, lineHeight: 23, color: 'black' },
  list: { paddingBottom: 24 },
  country: { fontSize: 15, lineHeight: 28, color: 'black' },
});

/** Names the viewer's country as a place to watch in, and lists all the others on demand. */
export function TravelPlanButton({ countriesCodes = [] }: { countriesCodes?: string[] }) {
  const { t } = useTranslation();
  const [isOpen, setIsOpen] = useState(false);
  const getCountryName = useCountryName();
  // The code comes from the user's record in the store, not from the plan.
  const country = getCountryName(useSelector(selectUserCountryCode));
  // With no countries the pill is a mere label: it can't be pressed, and both the count and the
  // info icon are left out.
  const count = countriesCodes.length;
  // The sentence can't be formed without a name, so nothing is shown, even if the plan lists
  // countries. Hooks have to stay above this line, as a country may become known in a later
  // render.
  if (!country) return null;
  const close = () => setIsOpen(false);

  return (
    <>
      <TouchArea
        testID="PlanSelector__TravelPlanButton"
        disabled={count === 0}
        accessibilityRole="button"
        hitSlop={5}
        onPress={() => setIsOpen(true)}
        style={looks.pill}
      >
        <Icon name="Globe" width={18} color="black" />
        <StyledText style={looks.text}>
          {t('planSelector.watchIn', { country })}
          {count > 0 && (
            <StyledText style={looks.others}>{` ${t('planSelector.moreCountries', { count })}`}</StyledText>
          )}
        </StyledText>
        {count > 0 && <Icon name="Info" width={16} color="rgba(0, 0, 0, 0.5)" />}
      </TouchArea>
      <BottomModal isVisible={isOpen} onClose={close} label={t('common.countries')}>
        <TravelPlanBottomSheet currentCountry={country} countries={countriesCodes.map(getCountryName)} />
      </BottomModal>
    </>
  );
}

interface TravelPlanBottomSheetProps {
  /**
   * Used only in the heading; the list shows what is in `countries`.
   */
  currentCountry: string;
  /** With a gap for each country that has no name. */
  countries: (string | undefined)[];
}

/**
 * The heading lies outside the scrolling part, so it stays in view however long the list is.
 * Nameless entries draw no row, and names serve as keys, so they have to differ from one another.
 */
function TravelPlanBottomSheet({ currentCountry, countries }: TravelPlanBottomSheetProps) {
  const { t } = useTranslation();
  // Follows rotation and resizing. In a window 800 high the sheet's content takes at most 320, and
  // a longer list scrolls within that.
  const { height } = useWindowDimensions();
  return (
    <View style={[looks.sheet, { maxHeight: height * 0.4 }]}>
      <StyledText accessibilityRole="header" weight="bold" style={looks.heading}>
        {t('planSelector.watchContentTravel', { country: currentCountry, count: countries.length })}
      </StyledText>
      <ScrollViewRef contentContainerStyle={looks.list}>
        {countries.map(
          (name) =>
            name && (
              <StyledText key={name} style={looks.country}>
                {`• ${name}`}
              </StyledText>
            ),
        )}
      </ScrollViewRef>
    </View>
  );
}
