import type { RouteProp } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import type {
  FeedType,
  NAVIGATED_FROM_COMMENT,
  NAVIGATED_FROM_NOTIFICATION,
  NAVIGATED_FROM_POST,
} from '../client/screenNames';
import type { CXMember, ServedAttachment } from '../client/served';
import type { CXPollOption, CXPostViewData } from '../store/records';

type OpenedFrom =
  typeof NAVIGATED_FROM_POST | typeof NAVIGATED_FROM_COMMENT | typeof NAVIGATED_FROM_NOTIFICATION;

/** Its pictures and films fill the screen. One that is being written has no time yet. */
export interface CarouselPost {
  attachments: readonly ServedAttachment[];
  user?: { name?: string };
  createdAt?: number;
}

/** The feed's screens with their parameters. */
export type FeedRoutes = {
  UserOnboardingScreen: { action: 'EDIT_PROFILE' } | undefined;
  UniversalFeed: { feedType?: FeedType; navigationRoute?: string } | undefined;
  PostDetail: [postId: string, openedFrom?: OpenedFrom];
  CreatePost: { hidePoll?: boolean; postId?: string; post?: CXPostViewData } | undefined;
  /** With a third parameter these are a comment's likes; the title isn't read. */
  PostLikesList: [title: string, id: string, postId?: string];
  TopicFeed: undefined;
  NotificationFeed: undefined;
  CarouselScreen: { dataObject: CarouselPost; index: number };
  PollResult: { tabsValueArr?: CXPollOption[]; pollId: string; screen: string };
  CreatePollScreen: { memberData: CXMember };
  CXFeedSearchScreen: undefined;
};

export type FeedRouteName = keyof FeedRoutes;
export type FeedNavigation = NativeStackNavigationProp<FeedRoutes>;
export type FeedRoute<Name extends FeedRouteName> = RouteProp<FeedRoutes, Name>;

/** What the stack gives to each of its screens. */
export interface FeedScreenProps<Name extends FeedRouteName> {
  navigation: FeedNavigation;
  route: FeedRoute<Name>;
}
