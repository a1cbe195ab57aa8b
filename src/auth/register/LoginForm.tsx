/*
 * Shows the registration page: a heading, a description, and below them either the given children
 * or a choice between the email and the phone form. Opening it also records in the store that a
 * registration has started.
 */
import { type ReactNode, useEffect } from 'react';
import { useTranslation } from 'react-i18next';
import { useDispatch } from 'react-redux';
import { setRegistrationStatus } from '@/core/registration/actions';
import type { AppTheme } from '@/ui/theme/AppTheme';
import { StyledText } from '@/ui/theme/StyledText';
import { createStyles, useThemedStyles } from '@/ui/theme/useTheme';
import { AuthForms } from '../shared/AuthForms';
import { AuthPage } from '../shared/AuthPage';
import { RegisterForm } from './RegisterForm';
import { RegisterPhoneForm } from './RegisterPhoneForm';

/**
 * Defined once outside the component, so that AuthForms gets the same object on each render.
 */
const forms = { email: RegisterForm, phoneNumber: RegisterPhoneForm };

const styles = (theme: AppTheme | undefined) =>
  createStyles({
    heading: { fontSize: 26, lineHeight: 34, textAlign: 'center' },
    description: {
      marginTop: 8,
      marginBottom: 20,
      fontSize: 14,
      lineHeight: 20,
      textAlign: 'center',
      color: theme?.colors.white60,
    },
  });

/** The page for somebody who has no account yet, by default with a form for each way in. */
export function LoginForm({ children = <AuthForms forms={forms} /> }: { children?: ReactNode }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const looks = useThemedStyles(styles);

  // Runs when the page mounts, whichever children it shows, and not again on later renders, since
  // dispatch stays the same for a given store.
  useEffect(() => {
    dispatch(setRegistrationStatus('started'));
  }, [dispatch]);

  return (
    <AuthPage backTestID="AuthRegister__BackButton">
      <StyledText accessibilityRole="header" weight="bold" style={looks.heading}>
        {t('registration.heading')}
      </StyledText>
      <StyledText style={looks.description}>{t('registration.description')}</StyledText>
      {children}
    </AuthPage>
  );
}
