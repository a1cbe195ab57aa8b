import type { Credential } from '@/platform/identity/types';

export const socialProviders = ['FACEBOOK', 'GOOGLE', 'APPLE'] as const;
export type SocialProvider = (typeof socialProviders)[number];

export interface SocialSignIn {
  /** Once, when the app starts. */
  initialize(): void;
  /** The build has what this provider asks for; any other name is refused. */
  isAvailable(provider: string): provider is SocialProvider;
  /**
   * Gives the proof of who the viewer is there. Whoever changes their mind gives nothing: some libraries then fail
   * with a code, some resolve without a proof, and a browser never answers.
   */
  signIn(provider: SocialProvider, signal: AbortSignal): Promise<Credential | undefined>;
  /** The device forgets the provider's account, so that the next sign-in asks which one to take. */
  signOut(provider: SocialProvider): Promise<void>;
}
