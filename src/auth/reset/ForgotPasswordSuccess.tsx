/*
 * Confirms the reset mail, naming the address that was typed, and mentions the spam folder. If the
 * settings hold a support address, a last paragraph links to it as a mailto. Nothing here depends
 * on how the request went, and the component isn't told.
 */
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { useSelector } from 'react-redux';
import { selectSupportEmail } from '@/core/settings/selectors';
import { links } from '@/platform/links';
import { Icon } from '@/ui/icons/Icon';
import type { AppTheme } from '@/ui/theme/AppTheme';
import { StyledText } from '@/ui/theme/StyledText';
import { createStyles, useThemedStyles } from '@/ui/theme/useTheme';
import { LightPage } from '../shared/LightPage';

/**
 * Works without a theme too: spreading undefined fonts adds nothing, and the colours fall back to
 * black. The mail icon takes its colour from heading, so heading has to keep one. The badge is a
 * circle because its radius of 17 is half its size of 34. The border takes 4 on each side, which
 * leaves 26 for the check mark of 18. The negative offsets push it past the lower right corner of
 * the picture.
 */
const styles = (theme: AppTheme | undefined) =>
  createStyles({
    picture: { alignSelf: 'center', marginTop: 50, marginBottom: 30 },
    badge: {
      position: 'absolute',
      right: -14,
      bottom: -6,
      alignItems: 'center',
      justifyContent: 'center',
      width: 34,
      height: 34,
      borderRadius: 17,
      borderWidth: 4,
      borderColor: 'white',
      backgroundColor: theme?.colors.settingsBase ?? 'black',
    },
    heading: {
      ...theme?.fonts.bold,
      fontSize: 26,
      lineHeight: 34,
      textAlign: 'center',
      color: theme?.colors.black100 ?? 'black',
    },
    paragraph: {
      marginTop: 20,
      marginHorizontal: 25,
      fontSize: 14,
      lineHeight: 21,
      textAlign: 'center',
      color: theme?.colors.black100 ?? 'black',
    },
    accent: { ...theme?.fonts.bold, color: theme?.colors.settingsBase ?? 'black' },
  });

/** Reads the same whether the address has an account or not. */
export function ForgotPasswordSuccess({ userLogin }: { userLogin: string }) {
  const { t } = useTranslation();
  // May be empty, in which case the whole paragraph is left out, not just the link.
  const supportEmail = useSelector(selectSupportEmail);
  const looks = useThemedStyles(styles);

  // The address and the contact link are texts nested in their paragraphs, so they wrap with the
  // sentence instead of standing as blocks of their own.
  return (
    <LightPage backTestID="AuthForgotPassword__SuccessBackButton">
      <View style={looks.picture}>
        <Icon name="Mail" width={72} color={looks.heading.color} />
        <View style={looks.badge}>
          <Icon name="Check" width={18} />
        </View>
      </View>
      <StyledText accessibilityRole="header" style={looks.heading}>
        {t('login.emailSentTitle')}
      </StyledText>
      <StyledText style={looks.paragraph}>
        {t('login.resetPasswordSuccess')} <StyledText style={looks.accent}>{`${userLogin}.`}</StyledText>
      </StyledText>
      <StyledText style={looks.paragraph}>{t('login.resetPasswordSuccessSpam')}</StyledText>
      {!!supportEmail && (
        <StyledText style={looks.paragraph}>
          {`${t('login.resetPasswordSuccessNoAccess')}, `}
          <StyledText
            testID="AuthForgotPassword__SupportEmailLink"
            accessibilityRole="link"
            style={looks.accent}
            onPress={() => links.open(`mailto:${supportEmail}`)}
          >
            {t('login.contactUs')}
          </StyledText>
        </StyledText>
      )}
    </LightPage>
  );
}
