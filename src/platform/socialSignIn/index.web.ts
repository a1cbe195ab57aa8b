import { buildSettings } from '@/platform/buildSettings';
import { identity } from '@/platform/identity';
import { sha256, uuid } from '@/platform/random';
import type { SocialProvider, SocialSignIn } from './types';

/** Where each provider asks who the viewer is, with the client's id and what it wants to know. */
const addresses: Record<SocialProvider, string> = {
  FACEBOOK: buildSettings.FACEBOOK_SIGN_IN_URL,
  GOOGLE: buildSettings.GOOGLE_SIGN_IN_URL,
  APPLE: buildSettings.APPLE_SIGN_IN_URL,
};

const credentials = {
  FACEBOOK: identity.credential.facebook,
  GOOGLE: identity.credential.google,
  APPLE: identity.credential.apple,
};

/** /signed-in.html, to which the provider returns, says here what it was given. */
const CHANNEL = 'sign-in';

export const socialSignIn: SocialSignIn = {
  initialize() {},
  isAvailable: (provider): provider is SocialProvider => !!addresses[provider as SocialProvider],

  async signIn(provider, signal) {
    // Before anything is waited for, or the browser takes it for an advertisement.
    const popup = window.open('', CHANNEL, 'popup,width=480,height=680');
    if (!popup) throw new Error('The browser opened no window');
    popup.focus();
    signal.addEventListener('abort', () => popup.close());

    const nonce = uuid();
    const state = uuid();
    const digest = await sha256(nonce);
    const answered = waitForAnswer(state, signal);
    const address = new URL(addresses[provider], window.location.href);
    const request = {
      response_type: 'id_token',
      redirect_uri: new URL('/signed-in.html', window.location.href).href,
      nonce: digest,
      state,
    };
    for (const [name, value] of Object.entries(request)) address.searchParams.set(name, value);
    popup.location.replace(address.href);

    const answer = await answered;
    const error = answer.get('error');
    if (error === 'access_denied') return undefined;
    const token = answer.get('id_token');
    if (!token || readNonce(token) !== digest) throw new Error(error ?? 'The answer belongs to no request');
    return credentials[provider](token, nonce);
  },

  // The provider's own page asks each time.
  async signOut() {},
};

/** Of several pages that wait, each hears all answers; only its own has the state that it made up. */
function waitForAnswer(state: string, signal: AbortSignal) {
  return new Promise<URLSearchParams>((resolve) => {
    const channel = new BroadcastChannel(CHANNEL);
    signal.addEventListener('abort', () => channel.close());
    channel.onmessage = ({ data }) => {
      const answer = new URLSearchParams(String(data));
      if (answer.get('state') !== state) return;
      channel.close();
      resolve(answer);
    };
  });
}

function readNonce(token: string): unknown {
  const [, payload = ''] = token.split('.');
  return JSON.parse(atob(payload.replace(/-/g, '+').replace(/_/g, '/'))).nonce;
}
