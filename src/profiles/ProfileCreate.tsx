/*
 * Shows a modal with the form for a new profile and hands the finished entry to useCreateProfile.
 * The form holds the name and the choice for kids in its own state and passes both down to the
 * fields, which report edits through the setters. A save needs a name that isn't blank; it then
 * starts the request and closes the modal without waiting for the answer.
 */
import { useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { type TextInput, View } from 'react-native';
import { useLanguages } from '@/core/settings/useLanguages';
import { Loader } from '@/ui/common/Loader';
import { ScrollViewRef } from '@/ui/common/ScrollViewRef';
import { Modal } from '@/ui/modals/Modal';
import { SafeAreaInset } from '@/ui/theme/SafeAreaInset';
import { getMaturityRating } from './contentRating';
import { ProfileActionsBar } from './ProfileActionsBar';
import { ProfileAvatar } from './ProfileAvatar';
import { ProfileNameInput } from './ProfileNameInput';
import { ProfileRatingSelector } from './ProfileRatingSelector';
import { useCreateProfile } from './useCreateProfile';

interface ProfileCreateProps {
  isOpen: boolean;
  onClose: () => void;
}

const looks = {
  content: { alignSelf: 'center', width: '100%', maxWidth: 520, paddingHorizontal: 20, paddingBottom: 24 },
  avatar: { alignItems: 'center', marginTop: 20, marginBottom: 28 },
  rating: { marginTop: 12, marginBottom: 24 },
} as const;

export const ProfileCreate = ({ isOpen, onClose }: ProfileCreateProps) => (
  <Modal
    label={useTranslation().t('profile.newProfile')}
    visible={isOpen}
    onClose={onClose}
    showCross={false}
    center={false}
    removePadding
    testID="PROFILE_CREATE_MODAL"
  >
    <ProfileCreateForm onClose={onClose} />
  </Modal>
);

/** Made anew at each opening. */
function ProfileCreateForm({ onClose }: Pick<ProfileCreateProps, 'onClose'>) {
  const { t } = useTranslation();
  const { selectedLanguage } = useLanguages();
  const [name, setName] = useState('');
  const [isForKids, setIsForKids] = useState(false);
  const [isNameMissing, setIsNameMissing] = useState(false);
  const nameInput = useRef<TextInput>(null);
  const { isLoading, saveProfile } = useCreateProfile(name);

  const save = () => {
    // Trimmed for the check, so a name of three spaces counts as missing.
    if (!name.trim()) {
      setIsNameMissing(true);
      // The ref is null while the input isn't mounted, hence the optional call.
      nameInput.current?.focus();
      return;
    }
    // The language comes from useLanguages, since the form has no field for it.
    saveProfile({
      name,
      language: selectedLanguage,
      maturityRating: getMaturityRating(isForKids),
    });
    onClose();
  };

  // The avatar looks at the raw name: empty, it keeps the look of a new profile; from the first
  // character on it follows the choice for kids. So "E" with isForKids set gives "kidsProfile",
  // and even a single space leaves "newProfile", unlike in save.
  return (
    <SafeAreaInset active>
      <ScrollViewRef contentContainerStyle={looks.content}>
        <ProfileActionsBar
          text={t('profile.newProfile')}
          onCancel={onClose}
          onSubmit={save}
          isLoading={isLoading}
          closeTestID="ProfileCreate__CloseButton"
          saveTestID="ProfileCreate__SaveButton"
        />
        <View style={looks.avatar}>
          <ProfileAvatar
            name={name}
            variant={!name ? 'newProfile' : isForKids ? 'kidsProfile' : 'adultProfile'}
          />
        </View>
        <ProfileNameInput
          ref={nameInput}
          name={name}
          setName={setName}
          isMissing={isNameMissing}
          testID="ProfileCreate__NameInput"
          errorTestID="ProfileCreate__ErrorText"
        />
        <View style={looks.rating}>
          <ProfileRatingSelector isForKids={isForKids} setIsForKids={setIsForKids} />
        </View>
        {isLoading && <Loader />}
      </ScrollViewRef>
    </SafeAreaInset>
  );
}
