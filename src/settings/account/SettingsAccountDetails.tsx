/*
 * Shows who the account belongs to as labelled values that can be selected and copied. A partner's
 * name takes the place of the whole list; otherwise the email and the phone number each get a row
 * when present, and the account id stands in when both are missing.
 */
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import type { UserDetails } from '@/core/user/records';
import { SettingsSubheader } from '@/ui/rows/SettingsSubheader';
import { StyledText } from '@/ui/theme/StyledText';

interface SettingsAccountDetailsProps {
  userData: UserDetails;
  platformPartnerName?: string;
}

const looks = { details: { gap: 16 }, value: { fontSize: 16, lineHeight: 22 } };

const Detail = ({ label, value }: { label: string; value: string }) => (
  <View>
    <SettingsSubheader>{label}</SettingsSubheader>
    <StyledText selectable style={looks.value}>
      {value}
    </StyledText>
  </View>
);

/** Who is signed in; a partner's customer is known by the partner's name only. */
export function SettingsAccountDetails({ userData, platformPartnerName }: SettingsAccountDetailsProps) {
  const { t } = useTranslation();
  // Read before the partner check, so userData has to be given even when only the partner's name
  // will be shown.
  const { uid, email, phoneNumber } = userData;
  // An empty name counts as none and falls through to the user's own details.
  if (platformPartnerName) return <Detail label={t('settings.provider')} value={platformPartnerName} />;

  return (
    <View style={looks.details}>
      {!email && !phoneNumber && <Detail label={t('common.accountId')} value={uid} />}
      {!!email && <Detail label={t('common.email')} value={email} />}
      {!!phoneNumber && <Detail label={t('common.phone')} value={phoneNumber} />}
    </View>
  );
}
