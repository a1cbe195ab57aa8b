/*
 * Sets up the platform's social sign-in once, after the calling component has mounted.
 */
import { useEffect } from 'react';
import { socialSignIn } from '@/platform/socialSignIn';

export function useSocialAuthInitialize() {
  useEffect(() => socialSignIn.initialize(), []);
}
