/*
 * Renders one centred sentence with two links in it, to the terms and to the privacy policy.
 * Labels come from the translations and addresses from the app's settings in the store; a press
 * opens the web page.
 */
import { useTranslation } from 'react-i18next';
import { useSelector } from 'react-redux';
import { openWebPage } from '@/core/navigation/openWebPage';
import { selectAppLinks } from '@/core/settings/selectors';
import type { AppTheme } from '@/ui/theme/AppTheme';
import { StyledText } from '@/ui/theme/StyledText';
import { createStyles, useThemedStyles } from '@/ui/theme/useTheme';

const styles = (theme: AppTheme | undefined) =>
  createStyles({
    note: { marginTop: 16, fontSize: 13, lineHeight: 20, textAlign: 'center', color: theme?.colors.white60 },
    link: { ...theme?.fonts.bold, color: theme?.colors.white80 },
  });

/** What the viewer agrees to by registering. */
export function PolicyNote() {
  const { t } = useTranslation();
  // Without links in the store both addresses are undefined, and the note still shows.
  const { termsAndConditions, privacyPolicy } = useSelector(selectAppLinks) ?? {};
  const looks = useThemedStyles(styles);

  // The link is a text inside the note's text, so it wraps with the sentence. Without an address a
  // press does nothing, as `address &&` stops before `openWebPage`.
  const renderLink = (label: string, address: string | undefined, testID: string) => (
    <StyledText
      accessibilityRole="link"
      style={looks.link}
      testID={testID}
      onPress={() => address && openWebPage(address)}
    >
      {label}
    </StyledText>
  );

  return (
    <StyledText style={looks.note}>
      {t('common.mobileAcceptTerms')}{' '}
      {renderLink(t('common.termsOfServices'), termsAndConditions, 'PolicyNote__TermsOfServicesLink')}{' '}
      {t('common.and')} {renderLink(t('common.privacyPolicy'), privacyPolicy, 'PolicyNote__PrivacyPolicy')}
    </StyledText>
  );
}
