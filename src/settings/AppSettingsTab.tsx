/*
 * Shows the app's settings page: the language in use as a plain row, and a switch for the data
 * saver. Both values come from hooks, so the page keeps no state of its own.
 */
import { useTranslation } from 'react-i18next';
import { useLanguages } from '@/core/settings/useLanguages';
import { useDataSaver } from '@/player/quality/useDataSaver';
import { Margin } from '@/ui/common/Margin';
import { SettingsRowSwitchItem } from '@/ui/rows/SettingsRowSwitchItem';
import { SettingsRowTextItem } from '@/ui/rows/SettingsRowTextItem';
import { SettingsPageWrapper } from './page/SettingsPageWrapper';
import { SettingsTabHeader } from './page/SettingsTabHeader';
import { SwitchItemWrapper } from './page/SwitchItemWrapper';

export function AppSettingsTab() {
  const { t } = useTranslation();
  return (
    <SettingsPageWrapper>
      <SettingsTabHeader text={t('settings.appSettings')} testID="ProfileAppSettings__BackButton" />
      <SettingsApplicationDetails />
    </SettingsPageWrapper>
  );
}

function SettingsApplicationDetails() {
  const { t } = useTranslation();
  const { selectedLanguage, getLanguageByIsoCode } = useLanguages();
  const { dataSaver, toggleDataSaver } = useDataSaver();
  // The language row is given no handler, so it only informs. If no language is found for the
  // selected code, the optional chaining leaves the row's value undefined instead of throwing. The
  // switch passes its changes straight to toggleDataSaver.
  return (
    <>
      <Margin vertical={12}>
        <SettingsRowTextItem
          text={t('settings.appLanguage')}
          value={getLanguageByIsoCode(selectedLanguage)?.label}
        />
      </Margin>
      <SwitchItemWrapper>
        <SettingsRowSwitchItem
          text={t('profile.dataSaver')}
          value={dataSaver}
          onChange={toggleDataSaver}
          testID="ProfileAppSettings__DataSaverSwitch"
        />
      </SwitchItemWrapper>
    </>
  );
}
