/*
 * Lets the viewer pick interests for the current profile and saves them. The choice lives in local
 * state: each press passes it through toggleInterest, and nothing is sent before the save button
 * hands the profile with its new list to useUpdateProfile. onSave goes along as that update's
 * success callback, so the caller moves on when the update has succeeded and not at the press.
 * Closing or navigating is left to the caller.
 */
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { useSelector } from 'react-redux';
import { NO_PREFERENCE } from '@/common/account';
import { selectAvailableInterests } from '@/core/settings/selectors';
import { selectCurrentProfile, selectCurrentProfileInterests } from '@/core/user/selectors';
import { Button } from '@/ui/buttons/Button';
import { ScrollViewRef } from '@/ui/common/ScrollViewRef';
import { Icon } from '@/ui/icons/Icon';
import { SafeAreaInset } from '@/ui/theme/SafeAreaInset';
import { StyledText } from '@/ui/theme/StyledText';
import { useUpdateProfile } from '../useUpdateProfile';
import { InterestsItem } from './InterestsItem';
import { toggleInterest } from './toggleInterest';
import { useInterestNames } from './useInterestNames';

interface InterestsSelectorProps {
  /** Once the choice is kept. */
  onSave: () => void;
  /** Without it the choice is a step that can't be left out. */
  onCancel?: () => void;
}

/**
 * Shared by the scrolled content and the button bar, so that their edges line up: full width on a
 * phone, centred and at most 520 wide on larger screens.
 */
const column = { alignSelf: 'center', width: '100%', maxWidth: 520, paddingHorizontal: 20 } as const;
const looks = {
  content: { ...column, gap: 10, paddingTop: 32, paddingBottom: 24 },
  head: { alignItems: 'center', gap: 12, marginBottom: 20 },
  title: { fontSize: 24, lineHeight: 30, textAlign: 'center' },
  subtitle: { fontSize: 15, lineHeight: 21, textAlign: 'center', opacity: 0.7 },
  heading: { marginBottom: 4, fontSize: 16, lineHeight: 22 },
  buttons: { ...column, flexDirection: 'row', gap: 12, paddingVertical: 16 },
  button: { flex: 1 },
} as const;

export function InterestsSelector({ onSave, onCancel }: InterestsSelectorProps) {
  const { t } = useTranslation();
  const getName = useInterestNames();
  const available = useSelector(selectAvailableInterests);
  const profile = useSelector(selectCurrentProfile);
  // The stored interests seed the state at the first render only. Later changes in the store don't
  // touch what is being chosen, and a failed save leaves the picks as they were.
  const [chosen, setChosen] = useState(useSelector(selectCurrentProfileInterests));
  const { isLoading, handleUpdateProfile } = useUpdateProfile(profile?.uuid);
  // An empty choice disables both buttons. Whoever has no interests picks NO_PREFERENCE instead,
  // which makes a list of one.
  const isNothingChosen = chosen.length === 0;

  const save = () => {
    // The spread sends the profile's other fields along unchanged. Without a current profile the
    // press does nothing and onSave isn't called.
    if (profile) handleUpdateProfile({ ...profile, interests: chosen }, onSave);
  };

  return (
    <SafeAreaInset active>
      <ScrollViewRef contentContainerStyle={looks.content}>
        <View style={looks.head}>
          <Icon name="Star" width={48} />
          <StyledText accessibilityRole="header" weight="bold" style={looks.title}>
            {t('interest.modalTitle')}
          </StyledText>
          <StyledText style={looks.subtitle}>{t('interest.modalSubtitle')}</StyledText>
        </View>
        <StyledText weight="bold" style={looks.heading}>
          {t('interest.selectInterests')}
        </StyledText>
        {[...available, NO_PREFERENCE].map((interest) => (
          <InterestsItem
            key={interest}
            name={getName(interest)}
            isSelected={chosen.includes(interest)}
            onClick={() => setChosen(toggleInterest(chosen, interest))}
          />
        ))}
      </ScrollViewRef>
      <View style={looks.buttons}>
        {onCancel && (
          <Button
            testID="Interests__CancelButton"
            variant="secondary"
            enablePressOffline
            onPress={onCancel}
            disabled={isNothingChosen}
            outerContainerStyles={looks.button}
          >
            {t('common.cancel')}
          </Button>
        )}
        <Button
          testID="Interests__SaveButton"
          onPress={save}
          disabled={isNothingChosen}
          loading={isLoading}
          outerContainerStyles={looks.button}
        >
          {t(onCancel ? 'common.save' : 'common.continue')}
        </Button>
      </View>
    </SafeAreaInset>
  );
}
