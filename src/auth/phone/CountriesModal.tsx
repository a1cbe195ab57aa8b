/*
 * Shows a searchable list of the countries that may be used for a phone code and reports the one
 * tapped. The list is built from the allowed codes in the store, translated and sorted; typing
 * changes the query, and findCountries then narrows the finished list. The chosen country belongs
 * to the caller, who also decides how long the modal is mounted.
 */
import { useMemo, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { useSelector } from 'react-redux';
import { selectAllowedOtpCountryCodes } from '@/core/settings/selectors';
import { IconButton } from '@/ui/buttons/IconButton';
import { TouchableWrapper } from '@/ui/buttons/TouchableWrapper';
import { FlatListRef } from '@/ui/common/FlatListRef';
import { Icon } from '@/ui/icons/Icon';
import { LightTextInput } from '@/ui/inputs/LightTextInput';
import { ScreenModal } from '@/ui/modals/ScreenModal';
import { SafeAreaInset } from '@/ui/theme/SafeAreaInset';
import { StyledText } from '@/ui/theme/StyledText';
import { createStyles } from '@/ui/theme/useTheme';
import { CountryFlag } from './CountryFlag';
import { findCountries, getOtpCountries, type OtpCountry } from './otpCountries';

interface CountriesModalProps {
  /**
   * Called by the close button, by the system's request to close and after a choice. The modal is
   * visible for as long as it is mounted, so the caller has to stop rendering it here.
   */
  onClose: () => void;
  /**
   * Gets the entry as the list shows it, with its name in the viewer's language.
   */
  setCountry: (country: OtpCountry) => void;
}

/**
 * The colours are fixed to dark on white and don't follow the theme. On a screen 1000 wide the
 * column takes 600, with 200 free on either side, and its padding leaves 552 for the rows. The
 * head reaches 12 into the right padding, so the close button sits nearer the edge than the text.
 */
const looks = createStyles({
  page: { flex: 1, backgroundColor: 'white' },
  column: { flex: 1, alignSelf: 'center', width: '100%', maxWidth: 600, paddingHorizontal: 24 },
  head: { flexDirection: 'row', alignItems: 'center', marginRight: -12, paddingVertical: 12 },
  title: { flex: 1, fontSize: 20, lineHeight: 26, color: 'black' },
  list: { paddingVertical: 12 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 52,
    borderBottomWidth: 1,
    borderColor: 'rgba(0, 0, 0, 0.08)',
  },
  name: { flex: 1, fontSize: 16, lineHeight: 22, color: 'black' },
  callingCode: { fontSize: 16, lineHeight: 22, color: 'rgba(0, 0, 0, 0.55)' },
  empty: { marginTop: 32, fontSize: 16, textAlign: 'center', color: 'rgba(0, 0, 0, 0.55)' },
});

export function CountriesModal({ onClose, setCountry }: CountriesModalProps) {
  const { t } = useTranslation();
  // Lives in the modal, so a list that is mounted anew starts with an empty search.
  const [query, setQuery] = useState('');
  const allowedCodes = useSelector(selectAllowedOtpCountryCodes);
  // Translating comes before sorting, so the order fits the names on screen: Germany stands after
  // France in English, but Deutschland before Frankreich in German. A code without a translation
  // keeps the name it came with. map makes a new array, so sort doesn't reorder the one from
  // getOtpCountries. Typing leaves both dependencies alone and the sorting isn't repeated.
  const countries = useMemo(
    () =>
      getOtpCountries(allowedCodes)
        .map((country) => ({ ...country, name: t(`languagesCodes.${country.code}`, country.name) }))
        .sort((a, b) => a.name.localeCompare(b.name)),
    [allowedCodes, t],
  );

  const choose = (country: OtpCountry) => {
    // Closing goes first, and setCountry still works after it because it belongs to the caller and
    // needs no state of this modal.
    onClose();
    setCountry(country);
  };

  return (
    <ScreenModal visible animationType="slide" onRequestClose={onClose} label={t('login.selectCountry')}>
      <View style={looks.page}>
        <SafeAreaInset active>
          <View style={looks.column}>
            <View style={looks.head}>
              <StyledText accessibilityRole="header" weight="bold" style={looks.title}>
                {t('login.selectCountry')}
              </StyledText>
              <IconButton
                testID="CountryModal__CloseButton"
                enablePressOffline
                icon={<Icon name="Close" color="black" />}
                accessibilityLabel={t('common.close')}
                onPress={onClose}
              />
            </View>
            <LightTextInput
              autoFocus
              autoCorrect={false}
              value={query}
              onChangeText={setQuery}
              placeholder={`${t('common.searchForCountry')}...`}
              icon={
                query ? <Icon name="Close" width={18} height={18} color="black" opacity={0.5} /> : undefined
              }
              iconLabel={t('common.clear')}
              onIconPressed={() => setQuery('')}
              testID="CountryModal__SearchCountryInput"
            />
            <FlatListRef
              data={findCountries(countries, query)}
              keyExtractor={({ code }) => code}
              contentContainerStyle={looks.list}
              ListEmptyComponent={<StyledText style={looks.empty}>{t('common.noResults')}</StyledText>}
              renderItem={({ item }) => (
                <TouchableWrapper
                  testID="CountryModal__CountryItem"
                  enablePressOffline
                  onPress={() => choose(item)}
                  style={looks.row}
                >
                  <CountryFlag code={item.code} />
                  <StyledText style={looks.name}>{item.name}</StyledText>
                  <StyledText style={looks.callingCode}>+{item.callingCode}</StyledText>
                </TouchableWrapper>
              )}
            />
          </View>
        </SafeAreaInset>
      </View>
    </ScreenModal>
  );
}
