/*
 * Shows a settings row with the label of the chosen language and opens a list to choose another.
 * The choice belongs to the parent: the list reports a code through setSelectedLanguage, and the
 * new language comes back as a prop.
 */
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import type { Language } from '@/common/languages';
import { TouchableWrapper } from '@/ui/buttons/TouchableWrapper';
import { Icon } from '@/ui/icons/Icon';
import { SelectorModal } from '@/ui/modals/SelectorModal';
import { SettingsRow, SettingsText, SettingsTextValue } from '@/ui/rows/SettingsRowParts';

interface ProfileLanguageSelectorProps {
  /**
   * May be missing; the row then shows its title without a value.
   */
  selectedLanguage?: Language;
  availableLanguages?: readonly Language[];
  setSelectedLanguage: (isoCode: string) => void;
}

const area = { flexDirection: 'row', alignItems: 'center', flexShrink: 1, gap: 4, minHeight: 40 } as const;

export function ProfileLanguageSelector({
  selectedLanguage,
  availableLanguages,
  setSelectedLanguage,
}: ProfileLanguageSelectorProps) {
  const { t } = useTranslation();
  // While the languages are on their way, the list waits for them.
  const [isOpen, setIsOpen] = useState(false);

  // The accessible name joins title and value, and the filter keeps a missing label from leaving a
  // stray comma. Options and selectedValue both use alpha2, so that the current language can be
  // found among them.
  return (
    <SettingsRow>
      <SettingsText>{t('settings.appLanguage')}</SettingsText>
      <TouchableWrapper
        accessibilityLabel={[t('settings.appLanguage'), selectedLanguage?.label].filter(Boolean).join(', ')}
        onPress={() => setIsOpen(true)}
        style={area}
        testID="ProfileLanguageSelector"
      >
        <SettingsTextValue>{selectedLanguage?.label}</SettingsTextValue>
        <Icon name="ChevronRight" width={20} opacity={0.5} />
      </TouchableWrapper>
      <SelectorModal
        label={t('settings.appLanguage')}
        isOpen={isOpen}
        onClose={() => setIsOpen(false)}
        data={availableLanguages?.map(({ label, alpha2 }) => ({ label, value: alpha2 }))}
        selectedValue={selectedLanguage?.alpha2}
        setValue={setSelectedLanguage}
      />
    </SettingsRow>
  );
}
