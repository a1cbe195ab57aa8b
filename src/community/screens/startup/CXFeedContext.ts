import type { ReactElement, Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { CXFeedClient } from '../../client/CXFeedClient';
import type { NotDone } from '../../client/CXFeedResponse';
import { createFeedContext } from '../../views/createFeedContext';

/** What a feed's video asks of the host's player. */
export interface CXVideoCallbackProps {
  paused: boolean;
  source: string;
  muted: boolean;
  repeat: boolean;
  resizeMode: 'contain' | 'cover';
  ignoreSilentSwitch?: 'obey';
  playInBackground?: false;
  playWhenInactive?: false;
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
  setLoading?(loading: boolean): void;
  onError?(): void;
  setProgress(progress: { currentTime: number; playableDuration?: number; seekableDuration?: number }): void;
}

export interface HostRenderers {
  videoCallback?(props: CXVideoCallbackProps): ReactElement;
  videoCarouselCallback?(props: CXVideoCarouselCallbackProps): ReactElement;
  /** The back key while the member still has to give a name. */
  handleOnBoardingUserGestureBackPress?(): void;
}

export interface CXFeedContextValues extends HostRenderers {
  myClient: CXFeedClient;
  /** Of the member whose feed it is. */
  userUniqueId: string;
  isUserOnboardingRequired: boolean;
  /** The member is to give a name first. */
  onBoardUser: boolean;
  /** Signed in, with the member's record. */
  isInitiated: boolean;
  /** The host shows the feed: it lies behind no other tab and no film. */
  isInFront: boolean;
  /** The host brought its own tokens. */
  withAPIKeySecurity: boolean;
  /** Signs the member in under this name. Resolves to what `hasFailed` recognises if that fails. */
  callInitiateAPI(userName?: string, imageUrl?: string): Promise<object | NotDone>;
  /** Opens the feed for a member who is signed in. */
  enterFeed(): Promise<object | NotDone>;
}

export const [CXFeedContext, useCXFeed] = createFeedContext<CXFeedContextValues>(
  'useCXFeed must be used within an CXFeedProvider',
);
