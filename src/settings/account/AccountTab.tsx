/*
 * Puts together the account page: the user's details, the sign-out buttons, the plan, and the way
 * to delete the account. The user's data and the partner come from the store, while the
 * subscription comes from a fetching hook whose gateway decides whether the plan can be changed
 * here. That answer, along with whether the user belongs to a partner, selects one of two plan
 * sections. The only local state is whether the deletion is open.
 */
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { useSelector } from 'react-redux';
import { useSignOut } from '@/auth/signOut/useSignOut';
import { RemoteConfigKey, selectRemoteConfigByKey } from '@/core/remoteConfig/selectors';
import { useDeepEqualitySelector } from '@/core/store/useDeepEqualitySelector';
import { selectIsPartnerUser, selectPlatformPartner, selectUserDetails } from '@/core/user/selectors';
import { changePlan } from '@/payment/subscription/changePlan';
import { useFetchCurrentSubscription } from '@/payment/subscription/useFetchCurrentSubscription';
import { Button } from '@/ui/buttons/Button';
import { LinkButton } from '@/ui/buttons/LinkButton';
import { useGetPageExtraPaddingWhenChromecastActive } from '@/ui/frames/castPadding';
import { SettingsSubheader } from '@/ui/rows/SettingsSubheader';
import { colors } from '@/ui/theme/fixedStyles';
import { StyledText } from '@/ui/theme/StyledText';
import { DeleteAccount } from '../deletion/DeleteAccount';
import { SettingsPageWrapper } from '../page/SettingsPageWrapper';
import { SettingsTabHeader } from '../page/SettingsTabHeader';
import { SubscriptionDetails } from '../subscription/SubscriptionDetails';
import { SettingsAccountDetails } from './SettingsAccountDetails';
import { SignOutOnAllDevicesButton } from './SignOutOnAllDevicesButton';

/**
 * The const assertion keeps values such as 'row' and 'wrap' as literal types, which the style
 * props need.
 */
const looks = {
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 12, marginTop: 24 },
  signOut: { minWidth: 100, paddingHorizontal: 12 },
  divider: { height: 1, marginVertical: 24, backgroundColor: 'rgba(255, 255, 255, 0.1)' },
  delete: { fontSize: 15, lineHeight: 20, color: colors.error },
  deleteArea: { alignSelf: 'flex-start', marginBottom: 24 },
  plan: { padding: 20, borderRadius: 8, backgroundColor: 'rgba(255, 255, 255, 0.06)' },
  planName: { fontSize: 17, lineHeight: 23 },
  note: { marginTop: 12, fontSize: 12, lineHeight: 18, opacity: 0.7 },
} as const;

/**
 * Built once at module level, so useSelector is given the same function on each render.
 */
const selectCanSignOutEverywhere = selectRemoteConfigByKey(RemoteConfigKey.ENABLE_SIGN_OUT_ALL_DEVICES);

export function AccountTab() {
  const { t } = useTranslation();
  // Compared by content, so a new object with equal details doesn't render the page again.
  const userData = useDeepEqualitySelector(selectUserDetails);
  const isPartnerUser = useSelector(selectIsPartnerUser);
  const platformPartner = useSelector(selectPlatformPartner);
  // Undefined while the config has no such entry, which hides the button just as false does.
  const canSignOutEverywhere = useSelector(selectCanSignOutEverywhere)?.asBoolean();
  const { subscription } = useFetchCurrentSubscription();
  // The subscription may still be missing here, in which case the gateway is passed as undefined.
  const { canChangePlan } = changePlan({ userSubscriptionGateway: subscription?.gateway });
  // The deletion is mounted only while this is true, so each opening begins with fresh state
  // instead of a reason or step left from before.
  const [isDeleting, setIsDeleting] = useState(false);
  const { signOut, isSigningOut } = useSignOut();
  const castPadding = useGetPageExtraPaddingWhenChromecastActive();

  // A partner's customer sees the partner's plan only if no plan can be changed here. Once the
  // same customer has bought one, canChangePlan is true and the ordinary details appear, with
  // their button to cancel. Anyone who isn't a partner's customer gets those details whatever
  // canChangePlan says.
  return (
    <SettingsPageWrapper paddingBottom={castPadding}>
      <SettingsTabHeader text={t('settings.account')} testID="ProfileAccount__BackButton" />
      {userData && <SettingsAccountDetails userData={userData} platformPartnerName={platformPartner?.name} />}
      <View style={looks.buttons}>
        <Button
          testID="ProfileAccount__SignOutButton"
          variant="secondary"
          onPress={signOut}
          loading={isSigningOut}
          containerStyle={looks.signOut}
        >
          {t('common.signOut')}
        </Button>
        {canSignOutEverywhere && <SignOutOnAllDevicesButton />}
      </View>
      <View style={looks.divider} />
      {/* A partner's customer may also have bought a plan here. */}
      {isPartnerUser && !canChangePlan ? (
        <PartnerPlan name={userData?.planMetadata?.name} />
      ) : (
        <SubscriptionDetails />
      )}
      <View style={looks.divider} />
      <LinkButton
        testID="ProfileAccount__DeleteAccountButton"
        hitSlop={12}
        onPress={() => setIsDeleting(true)}
        style={looks.delete}
        wrapperStyle={looks.deleteArea}
      >
        {t('settings.deleteMyAccount')}
      </LinkButton>
      {isDeleting && <DeleteAccount onClose={() => setIsDeleting(false)} />}
    </SettingsPageWrapper>
  );
}

/**
 * The double negation matters: an empty name would otherwise be rendered as a bare string inside a
 * View, which React Native doesn't allow outside a text element. Without a name the box is left
 * out, but the heading and the partner's note remain.
 */
function PartnerPlan({ name }: { name?: string }) {
  const { t } = useTranslation();
  return (
    <View>
      <SettingsSubheader>{t('subscription.heading')}</SettingsSubheader>
      {!!name && (
        <View style={looks.plan}>
          <StyledText weight="bold" style={looks.planName}>
            {name}
          </StyledText>
        </View>
      )}
      <StyledText style={looks.note}>{t('subscription.partnerUserMessage')}</StyledText>
    </View>
  );
}
