import type { CXFeedResponse } from './CXFeedResponse';
import type { Tokens } from './FeedService';
import type { FeedOperations } from './operations';
import type {
  CXFeedPostAttachment,
  InitiateUserRequest,
  RegisterDeviceRequest,
  ValidateUserRequest,
} from './requests';
import type { SignIn } from './served';

/** Whose feed it is: another key or another uuid is another member. */
export interface FeedMember {
  apiKey: string;
  userUniqueId: string;
}

/** What a host that has its own tokens is told and asked. */
export interface CXCoreCallbacks {
  onAccessTokenExpiredAndRefreshed?(accessToken: string, refreshToken: string): void;
  /** A new pair, once the service refuses to renew the old one. */
  onRefreshTokenExpired?(): Promise<Tokens>;
}

/** Of a post that hasn't reached the service yet. */
export interface UnsentAttachment extends CXFeedPostAttachment {
  /** The name of the copy of its file, which outlasts a restart. */
  keptAs?: string;
}

/** A post on its way to the service, kept on the device until it has arrived. */
export interface TemporaryPost {
  id: string;
  /** Sent with each try, so that the post appears once. */
  tempId: string;
  createdAt: number;
  /** As typed, mentions in the markup of the text field. */
  text: string;
  heading: string;
  topics: string[];
  /** In the order in which they are sent; files with their local addresses. */
  attachments: UnsentAttachment[];
  isAnonymous: boolean;
}

/** One member's way to the community's service, and what the device keeps for that member. */
export interface CXFeedClient extends FeedOperations {
  /** Before all others: removes what another member left on the device. */
  enter(member: FeedMember): Promise<void>;
  /** The member has gone: what is under way ends in silence, and nothing is sent or stored any more. */
  end(): void;

  /** An unknown member needs a name: without one the status is 400. */
  initiateUser(request: InitiateUserRequest): Promise<CXFeedResponse<SignIn>>;
  /** Refused tokens are renewed, and the member is initiated again where that fails too. */
  validateUser(request: ValidateUserRequest): Promise<CXFeedResponse<SignIn>>;
  /** Validates the member whose tokens the device holds, and initiates any other. */
  signIn(userName?: string): Promise<CXFeedResponse<SignIn>>;
  registerDevice(request: RegisterDeviceRequest): Promise<CXFeedResponse>;
  logoutUser(): Promise<CXFeedResponse>;

  setCXSDKCallbacks(callbacks: CXCoreCallbacks | undefined): void;
  /** The pair that the device holds for this member; a missing token is an empty text. */
  getTokens(): Promise<Tokens>;
  setTokens(tokens: Tokens): Promise<void>;

  getIsUserOnboardingDone(): Promise<boolean>;
  setIsUserOnboardingDone(isDone: boolean): Promise<void>;

  /** Posts seen in the personalised feed and not yet reported. */
  getSeenPost(): Promise<string[]>;
  setSeenPost(postIds: string[]): Promise<void>;
  clearSeenPost(): Promise<void>;

  /** Each member has one; nobody else is offered it. */
  getTemporaryPost(): Promise<TemporaryPost | undefined>;
  saveTemporaryPost(post: TemporaryPost): Promise<void>;
  /** With the copies of its files. Another page may have kept another post since, which stays. */
  deleteTemporaryPost(post: Pick<TemporaryPost, 'tempId'>): Promise<void>;
}
