import type { PaymentGateway } from '@/common/account';
import type { User } from '@/platform/identity/types';

export type IdentityUser = User;

export interface UserPlan {
  /** A plan counts as assigned only when this is non-empty. */
  uuid: string;
  expireAt: string;
  /** Video heights, which the backend may send as texts. */
  quality?: (number | string)[];
  profileLimit: number;
  casting?: boolean;
  adDriven: boolean;
}

export interface PlanMetadata {
  name: string;
}

export interface UserDetails {
  uid: string;
  email?: string;
  phoneNumber?: string;
  isPartnerUser?: boolean;
  plan?: UserPlan;
  planMetadata?: PlanMetadata;
}

export interface PlatformPartner {
  name: string;
}

export interface Subscription {
  gateway?: PaymentGateway;
  plan?: { uuid?: string };
  price?: { uuid?: string };
  planMetadata?: PlanMetadata;
  nextPaymentDate?: string;
  isCancelationScheduled?: boolean;
}

export interface Profile {
  uuid: string;
  name: string;
  language: string;
  maturityRating: number;
  pin?: string;
  interests?: string[];
  defaultProfile: boolean;
  playbackSettings: PlaybackSettings;
}

export type PlaybackSettings = Partial<Record<PlaybackSetting, boolean>>;

export type PlaybackSetting =
  'playTrailer' | 'mutePreview' | 'playNextEpisode' | 'skipCredits' | 'skipIntro' | 'skipRecap';

export type NewProfile = Pick<Profile, 'name' | 'language' | 'maturityRating'> &
  Partial<Pick<Profile, 'pin' | 'interests' | 'playbackSettings'>>;

export type ProfileChange = Pick<Profile, 'uuid'> & Partial<Profile>;

export interface AuthClaims {
  isPartnerUser?: boolean;
  isOrvaneSSOProvider?: boolean;
}

export const UserManagingProfilesVariant = {
  MANAGE: 'MANAGE',
  CHANGE_PROFILE: 'CHANGE_PROFILE',
} as const;
export type UserManagingProfilesVariant =
  (typeof UserManagingProfilesVariant)[keyof typeof UserManagingProfilesVariant];

export interface RegistrationError {
  message: string;
  code?: string;
}

export interface UserState {
  details?: UserDetails;
  profiles?: Profile[];
  subscription?: Subscription;
  /** The backend knows this identity user. */
  verified: boolean;
  currentProfile?: Profile;
  /** Null when it is known that nobody is here. */
  firebaseUser?: IdentityUser | null;
  authClaims?: AuthClaims;
  loginMethod?: string;
  isPartnerUser: boolean;
  platformPartner?: PlatformPartner;
  countryCode?: string;
  isAuthorizing?: boolean;
  planUpgraded?: boolean;
  registrationError?: RegistrationError;
  userManagingProfilesVariant?: UserManagingProfilesVariant;
  /** When what is held last grew old: what screens have loaded for themselves before is loaded anew. */
  agedAt?: number;
}
