import type { PickedMedia } from '@/platform/pickers/types';
import { createFeedContext } from '../../views/createFeedContext';
import type { FeedNavigation } from '../routes';

export interface UserOnboardingContextValues {
  navigation: FeedNavigation;
  isEditing: boolean;
  name: string;
  setName(name: string): void;
  /** The picked picture's local address, or the member's own picture. */
  imageUrl: string;
  profileImage?: PickedMedia;
  /** The member is being stored. */
  loading: boolean;
  onPickProfileImageClicked(): Promise<void>;
  onCTAButtonClicked(): Promise<void>;
}

export const [UserOnboardingContext, useUserOnboardingContext] =
  createFeedContext<UserOnboardingContextValues>(
    'useUserOnboarding must be used within an UserOnboardingContextProvider',
  );
