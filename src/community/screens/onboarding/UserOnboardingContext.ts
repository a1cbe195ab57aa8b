import type { MemberState } from '../../client/served';
import type { LocalMedia } from '../../store/records';
import { createFeedContext } from '../../views/createFeedContext';
import type { FeedNavigation } from '../routes';
import type { WithSetters } from '../withSetters';

interface OnboardingState {
  name: string;
  /** The picked picture's local address, or the member's own picture. */
  imageUrl: string;
  profileImage?: LocalMedia;
  memberData?: MemberState;
  loading: boolean;
  isUserOnboardingDone: boolean;
  disableSubmitButton: boolean;
}

export interface UserOnboardingContextValues extends WithSetters<OnboardingState> {
  navigation: FeedNavigation;
  onPickProfileImageClicked(): Promise<void>;
  uploadProfileImage(): Promise<{ Location: string } | undefined>;
  onCTAButtonClicked(): Promise<void>;
}

export const [UserOnboardingContext, useUserOnboardingContext] =
  createFeedContext<UserOnboardingContextValues>(
    'useUserOnboarding must be used within an UserOnboardingContextProvider',
  );
