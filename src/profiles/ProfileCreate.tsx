import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { DEFAULT_MATURITY_VALUE, MATURITY_KIDS_VALUE } from '@/common/constants';
import { useLanguages } from '@/core/settings/useLanguages';
import { SettingRowDropdownItem } from '@/settings/rows/SettingRowDropdownItem';
import { Loader } from '@/ui/common/Loader';
import { ScrollViewRef } from '@/ui/common/ScrollViewRef';
import { DarkTextInput } from '@/ui/inputs/DarkTextInput';
import { ErrorText } from '@/ui/inputs/ErrorText';
import { Modal } from '@/ui/modals/Modal';
import { SafeAreaInset } from '@/ui/theme/SafeAreaInset';
import { getContentRatingOptions, ProfileContentRating } from './contentRating';
import { ProfileActionsBar } from './ProfileActionsBar';
import { ProfileAvatar } from './ProfileAvatar';
import { useCreateProfile } from './useCreateProfile';

interface ProfileCreateProps {
  isOpen: boolean;
  onClose: () => void;
}

const NAME_MAX_LENGTH = 30;

const looks = {
  content: { alignSelf: 'center', width: '100%', maxWidth: 520, paddingHorizontal: 20, paddingBottom: 24 },
  bar: { paddingVertical: 12 },
  avatar: { alignItems: 'center', marginTop: 20, marginBottom: 28 },
  rating: { marginTop: 12, marginBottom: 24 },
} as const;

export const ProfileCreate = ({ isOpen, onClose }: ProfileCreateProps) => (
  <Modal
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
  const [rating, setRating] = useState<ProfileContentRating>(ProfileContentRating.ALL);
  const [isNameMissing, setIsNameMissing] = useState(false);
  const { isLoading, saveProfile } = useCreateProfile(name);

  const options = getContentRatingOptions();
  const isForKids = rating === ProfileContentRating.KIDS;

  const save = () => {
    if (!name.trim()) {
      setIsNameMissing(true);
      return;
    }
    saveProfile({
      name,
      language: selectedLanguage,
      maturityRating: isForKids ? MATURITY_KIDS_VALUE : DEFAULT_MATURITY_VALUE,
    });
    onClose();
  };

  return (
    <SafeAreaInset active>
      <ScrollViewRef keyboardShouldPersistTaps="handled" contentContainerStyle={looks.content}>
        <View style={looks.bar}>
          <ProfileActionsBar
            text={t('profile.newProfile')}
            onCancel={onClose}
            onSubmit={save}
            isLoading={isLoading}
            closeTestID="ProfileCreate__CloseButton"
            saveTestID="ProfileCreate__SaveButton"
          />
        </View>
        <View style={looks.avatar}>
          <ProfileAvatar
            name={name}
            variant={!name ? 'newProfile' : isForKids ? 'kidsProfile' : 'adultProfile'}
          />
        </View>
        <DarkTextInput
          value={name}
          onChangeText={setName}
          maxLength={NAME_MAX_LENGTH}
          placeholder={t('common.placeholders.name')}
          autoCapitalize="none"
          errored={isNameMissing}
          testID="ProfileCreate__NameInput"
        />
        <ErrorText testID={isNameMissing ? 'ProfileCreate__ErrorText' : undefined}>
          {isNameMissing && t('errors.profileNameRequired')}
        </ErrorText>
        <View style={looks.rating}>
          <SettingRowDropdownItem
            text={t('profile.contentRating')}
            options={options}
            selectedOption={options.find(({ value }) => value === rating)}
            onChange={({ value }) => setRating(value)}
          />
        </View>
        {isLoading && <Loader />}
      </ScrollViewRef>
    </SafeAreaInset>
  );
}
