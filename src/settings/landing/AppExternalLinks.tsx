/*
 * Turns the links found in the app's settings into menu rows that open web pages. The settings
 * decide which links there are, and the label table which of them are known here.
 */
import { useTranslation } from 'react-i18next';
import { useSelector } from 'react-redux';
import { openWebPage } from '@/core/navigation/openWebPage';
import { selectAppLinks } from '@/core/settings/selectors';
import { SettingItemText, SettingsItem } from './SettingsItem';

/**
 * Works as a filter too: a link whose key isn't listed gets no row. The order of this table has no
 * effect on the rows.
 */
const labels = {
  helpDesk: 'footer.help',
  privacyPolicy: 'footer.privacyPolicy',
  termsAndConditions: 'footer.termsOfUse',
  grievanceRedressal: 'footer.grievanceRedressal',
};

const looks = { row: { marginBottom: 5 }, label: { fontSize: 14 } };

/**
 * The type guard lets the filtered keys index both the labels and the links without a cast.
 */
const hasLabel = (key: string): key is keyof typeof labels => key in labels;

/** The service's own pages, in the service's order. */
export function AppExternalLinks() {
  const { t } = useTranslation();
  // Without any links in the store the list is empty and nothing is drawn.
  const appLinks = useSelector(selectAppLinks) ?? {};

  return Object.keys(appLinks)
    .filter(hasLabel)
    .map((key) => (
      <SettingsItem
        key={key}
        testID="AppDetailsTab__LinkItem"
        accessibilityRole="link"
        onPress={() => openWebPage(appLinks[key] ?? '')}
        style={looks.row}
      >
        <SettingItemText weight="medium" style={looks.label}>
          {t(labels[key])}
        </SettingItemText>
      </SettingsItem>
    ));
}
