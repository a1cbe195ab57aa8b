import type { ReactElement, Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { CXFeedClient } from '../../client/CXFeedClient';
import type { NotDone } from '../../client/CXFeedResponse';
import { createFeedContext } from '../../views/createFeedContext';
import type { WithSetters } from '../withSetters';

/** What a feed's video asks of the host's player. */
export interface CXVideoCallbackProps {
  paused: boolean;
  source: string;
  muted: boolean;
  repeat: boolean;
  resizeMode: 'contain' | 'cover';
  style?: StyleProp<ViewStyle>;
  ref?: Ref<unknown>;
  onLoad?(report: { naturalSize: { width: number; height: number } }): void;
  setLoading?(loading: boolean): void;
  onError?(): void;
}

export interface CXVideoCarouselCallbackProps {
  paused: boolean;
  source: string;
  muted: boolean;
  setProgress(progress: { currentTime: number; playableDuration?: number; seekableDuration?: number }): void;
}

export interface HostRenderers {
  videoCallback?(props: CXVideoCallbackProps): ReactElement;
  videoCarouselCallback?(props: CXVideoCarouselCallbackProps): ReactElement;
  /** The back key while the member still has to give a name. */
  handleOnBoardingUserGestureBackPress?(): void;
}

interface StartupState {
  /** The member is to give a name first. */
  onboardUser: boolean;
  /** Signed in, with the member's record. */
  isInitiated: boolean;
  /** The host brought its own tokens. */
  withAPIKeySecurity: boolean;
}

export interface CXFeedContextValues extends WithSetters<StartupState>, HostRenderers {
  myClient: CXFeedClient;
  isUserOnboardingRequired: boolean;
  apiKey?: string;
  userUniqueId?: string;
  /** Resolves once the member is signed in, or to what `hasFailed` recognises. */
  callInitiateAPI(userName?: string, imageUrl?: string, onboardingDone?: boolean): Promise<object | NotDone>;
  callGetCommunityConfigurations(): Promise<void>;
  callIsUserOnboardingDone(): Promise<boolean>;
}

export const [CXFeedContext, useCXFeed] = createFeedContext<CXFeedContextValues>(
  'useCXFeed must be used within an CXFeedProvider',
);
