/*
 * Shows a modal in which an existing profile is edited and, unless it is the default one, deleted.
 * The form lays the fields touched so far over the profile it is given and renders the result, so
 * a control reports an edit by adding to `changes`. A save passes checks on the name and the PIN,
 * may ask for the owner's confirmation, and ends in `send`, which starts the update and closes the
 * form. Deletion takes its own way, through a question in a dialog to a separate request.
 */
import { type ReactNode, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { type TextInput, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { mobileExcludedPlaybackSettings, PROFILE_EDIT_ITEMS_KEYS } from '@/common/constants';
import { useLanguages } from '@/core/settings/useLanguages';
import { i18n } from '@/core/translation/i18n';
import { deleteProfile } from '@/core/user/actions';
import type { Profile, ProfileChange } from '@/core/user/records';
import { selectIsOrvaneSSOProvider } from '@/core/user/selectors';
import { dialog } from '@/platform/dialog';
import { KeyboardRoom } from '@/platform/keyboard';
import { keyboardService } from '@/platform/keyboard/keyboardService';
import { Button } from '@/ui/buttons/Button';
import { ScrollViewRef } from '@/ui/common/ScrollViewRef';
import { Modal } from '@/ui/modals/Modal';
import { SettingsRowSwitchItem } from '@/ui/rows/SettingsRowSwitchItem';
import { SafeAreaInset } from '@/ui/theme/SafeAreaInset';
import { ProfileConfirmationBottomSheet } from './confirmation/ProfileConfirmationBottomSheet';
import { getMaturityRating, isKidsProfile } from './contentRating';
import { ProfileActionsBar } from './ProfileActionsBar';
import { ProfileAvatar } from './ProfileAvatar';
import { ProfileLanguageSelector } from './ProfileLanguageSelector';
import { ProfileNameInput } from './ProfileNameInput';
import { ProfilePinProtection } from './ProfilePinProtection';
import { ProfileRatingSelector } from './ProfileRatingSelector';
import { PIN_LENGTH } from './pin';
import { playbackSettingsDescription, playbackSettingsTitles } from './playbackSettingsTexts';
import { useUpdateProfile } from './useUpdateProfile';

interface ProfileEditFormProps {
  profile: Profile;
  /**
   * Called on cancelling, on dismissing the modal and right after an update has been started, so
   * it doesn't tell whether anything was saved.
   */
  onClose: () => void;
  /** In place of `onClose`, when the profile goes. */
  onDelete: () => void;
}

const looks = {
  room: { flex: 1 },
  content: { alignSelf: 'center', width: '100%', maxWidth: 520, paddingHorizontal: 20, paddingBottom: 32 },
  avatar: { alignItems: 'center', marginTop: 20, marginBottom: 28 },
  row: { paddingVertical: 16, borderBottomWidth: 1, borderColor: 'rgba(255, 255, 255, 0.1)' },
  delete: { marginTop: 32 },
} as const;

/**
 * The modal needs isOpen and onClose; the rest goes to the form as it is, so a new prop of the
 * form needs no change here.
 */
export const ProfileEdit = ({ isOpen, ...form }: ProfileEditFormProps & { isOpen: boolean }) => (
  <Modal
    label={useTranslation().t('profile.editProfile')}
    visible={isOpen}
    onClose={form.onClose}
    showCross={false}
    center={false}
    removePadding
    testID="PROFILE_EDIT_MODAL"
  >
    <ProfileEditForm {...form} />
  </Modal>
);

const Row = ({ children }: { children: ReactNode }) => <View style={looks.row}>{children}</View>;

/** Made anew at each opening. */
function ProfileEditForm({ profile, onClose, onDelete }: ProfileEditFormProps) {
  const { t } = useTranslation();
  const { availableLanguages, getLanguageByIsoCode } = useLanguages();
  const isSsoUser = useSelector(selectIsOrvaneSSOProvider);
  const { isLoading, handleUpdateProfile } = useUpdateProfile(profile.uuid);
  // Held apart from the record, which an earlier save may still change.
  const [changes, setChanges] = useState<Partial<ProfileChange>>({});
  // Builds on the state held at that moment, so two edits in one pass both survive: a name of
  // "Peter" and then a PIN of "1234" leave both keys. Keys are replaced whole, not merged in
  // depth.
  const change = (changed: typeof changes) => setChanges((held) => ({ ...held, ...changed }));
  // A touched field wins over the record, and an untouched one follows it. If an earlier save
  // brings the PIN 1234 while "Lucie" has been typed as the name, the form shows both. A missing
  // PIN becomes an empty string, by which ProfilePinProtection knows that there is none.
  const { name, language, maturityRating, playbackSettings, pin = '' } = { ...profile, ...changes };
  // Derived for display only. A rating set elsewhere, such as 12, stays in the profile until
  // someone picks an option.
  const isForKids = isKidsProfile(maturityRating);
  const nameInput = useRef<TextInput>(null);
  const [isNameMissing, setIsNameMissing] = useState(false);
  const [pinError, setPinError] = useState<string>();
  const [isConfirming, setIsConfirming] = useState(false);

  // A setting gets a switch if the profile has its key and mobile doesn't exclude it. `in` also
  // finds a key that holds false, so a setting that is off still appears. Without playbackSettings
  // the list is empty, which is why the rows below can read from it without a check.
  const switches = PROFILE_EDIT_ITEMS_KEYS.filter(
    (key) => playbackSettings && key in playbackSettings && !mobileExcludedPlaybackSettings.includes(key),
  );

  const send = () => {
    // Compared with the language of the app, not with the profile's former one: saving a Polish
    // profile in an English app switches the texts to Polish even if the language row wasn't
    // touched.
    if (language && language !== i18n.language) i18n.changeLanguage(language);
    // The whole profile is passed on with the edits over it. The PIN is named once more to apply
    // its default: a profile without one passes an empty string, the same value that switching the
    // protection off leaves.
    handleUpdateProfile({ ...profile, ...changes, pin });
    onClose();
  };

  // The first case that applies decides. A blank name puts the focus on its field; a PIN of "12"
  // brings the message about its length; "1234" on a profile that had none asks the owner first,
  // except for SSO users; all else is sent. An empty PIN passes the length check, as it means no
  // protection. Replacing a PIN asks nothing here, since the record already has one.
  const save = () => {
    const isMissing = !name.trim();
    // Set at every attempt, so the message also goes away at the first save with a name.
    setIsNameMissing(isMissing);
    if (isMissing) nameInput.current?.focus();
    else if (pin && pin.length < PIN_LENGTH) setPinError(t('profile.pinRestrictions'));
    else if (pin && !profile.pin && !isSsoUser) setIsConfirming(true);
    else send();
  };

  // The avatar keeps the saved name while its variant follows the rating being edited. Each
  // playback switch writes a full copy of the merged settings, because `change` replaces that key
  // whole: the flipped setting alone would drop the others. Confirming in the sheet calls `send`
  // directly, without the checks, which have passed by then.
  return (
    <SafeAreaInset active>
      <KeyboardRoom behavior={keyboardService.modalKeyboardBehavior} style={looks.room}>
        <ScrollViewRef contentContainerStyle={looks.content}>
          <ProfileActionsBar
            text={t('profile.editProfile')}
            onCancel={onClose}
            onSubmit={save}
            isLoading={isLoading}
            closeTestID="ProfileEdit__CloseButton"
            saveTestID="ProfileEdit__SaveButton"
          />
          <View style={looks.avatar}>
            <ProfileAvatar name={profile.name} variant={isForKids ? 'kidsProfile' : 'adultProfile'} />
          </View>
          <ProfileNameInput
            ref={nameInput}
            name={name}
            setName={(typed) => change({ name: typed })}
            isMissing={isNameMissing}
            testID="ProfileEdit__ProfileNameInput"
          />
          <Row>
            <ProfileLanguageSelector
              selectedLanguage={getLanguageByIsoCode(language || profile.language)}
              availableLanguages={availableLanguages}
              setSelectedLanguage={(isoCode) => change({ language: isoCode })}
            />
          </Row>
          <Row>
            <ProfileRatingSelector
              isForKids={isForKids}
              setIsForKids={(isChosen) => change({ maturityRating: getMaturityRating(isChosen) })}
            />
          </Row>
          {switches.map((key) => (
            <Row key={key}>
              <SettingsRowSwitchItem
                text={t(playbackSettingsTitles[key])}
                subText={t(playbackSettingsDescription[key])}
                value={playbackSettings[key] === true}
                onChange={(value) => change({ playbackSettings: { ...playbackSettings, [key]: value } })}
                testID={`ProfileEdit__${playbackSettingsTitles[key]}Switch`}
              />
            </Row>
          ))}
          <Row>
            <ProfilePinProtection
              pin={pin}
              setPin={(typed) => change({ pin: typed })}
              error={pinError}
              setError={setPinError}
              inputTestID="ProfileEdit__PinInput"
              switchTestID="ProfileEdit__PinProtectionSwitch"
            />
          </Row>
          {!profile.defaultProfile && <ProfileDelete profile={profile} onRemove={onDelete} />}
        </ScrollViewRef>
      </KeyboardRoom>
      <ProfileConfirmationBottomSheet
        isVisible={isConfirming}
        onClose={() => setIsConfirming(false)}
        onConfirmationSuccess={send}
      />
    </SafeAreaInset>
  );
}

function ProfileDelete({ profile, onRemove }: { profile: Profile; onRemove: () => void }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();

  // The form goes without waiting for the outcome, so a failure has to be told from outside this
  // component.
  const remove = () => {
    dispatch(deleteProfile.request(profile.uuid));
    onRemove();
  };

  // Cancel has no handler and so leaves the profile and the edits as they are; `remove` is reached
  // through the destructive button alone.
  const ask = () =>
    dialog.show({
      title: t('profile.deleteProfileQuestion'),
      message: t('profile.deleteDescription'),
      buttons: [
        { text: t('common.cancel'), style: 'cancel' },
        { text: t('common.delete'), style: 'destructive', onPress: remove },
      ],
    });

  return (
    <Button
      testID="ProfileEdit__DeleteButton"
      variant="secondary"
      onPress={ask}
      outerContainerStyles={looks.delete}
    >
      {t('profile.deleteProfile')}
    </Button>
  );
}
