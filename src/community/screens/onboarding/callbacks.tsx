/*
 * Makes the pair through which a host's texts, name limit and click actions reach the onboarding
 * screens. The values given here cover the texts and the limit but neither click action, so code
 * that reads those two has to allow for undefined.
 */
import { createPropsContext } from '../../views/createFeedContext';

/** A host's own texts, limits and actions. */
export interface UserOnboardingCallbacks {
  onCTAButtonClickedProp?(): void;
  onPickProfileImageClickedProp?(): void;
  /**
   * A count of characters, 50 in the values below.
   */
  userNameMaxCharacterLimit?: number;
  createScreenHeaderTitle?: string;
  createScreenTitle?: string;
  createScreenSubtitle?: string;
  createScreenCtaButtonText?: string;
  editScreenHeaderTitle?: string;
  editScreenTitle?: string;
  editScreenSubtitle?: string;
  editScreenCtaButtonText?: string;
  addPicturePrompt?: string;
  /**
   * Only a text. The 5 MB in its value below is not a number that limits anything here, so another
   * wording moves no limit.
   */
  maxPictureSizePrompt?: string;
  userNameInputBoxLabel?: string;
}

export const [UserOnboardingCallbacksContextProvider, useUserOnboardingCallbacksContext] =
  createPropsContext<UserOnboardingCallbacks>(
    'useUserOnboardingCallbacksContext must be used within an UserOnboardingCallbacksContextProvider',
    {
      userNameMaxCharacterLimit: 50,
      createScreenHeaderTitle: 'Community',
      createScreenTitle: 'Create Your Community Profile',
      createScreenSubtitle:
        'Set up your profile to join the community. Please provide your name and profile picture.',
      createScreenCtaButtonText: 'CONTINUE',
      editScreenHeaderTitle: 'Profile',
      editScreenTitle: 'Edit Profile',
      editScreenSubtitle: 'Edit profile picture',
      editScreenCtaButtonText: 'DONE',
      addPicturePrompt: 'Add profile picture',
      maxPictureSizePrompt: 'Allowed maximum file size 5 MB',
      userNameInputBoxLabel: 'Enter your name',
    },
  );
