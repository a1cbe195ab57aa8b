/*
 * Provides the logins and accounts that the development server starts with. Each account takes its
 * uid and email from a seeded login through details, so the two cannot drift apart, and its
 * profiles from profile, which fills in defaults. Plan dates are counted from the time passed in,
 * so they lie ahead whenever the server starts. The newcomer and disabled logins get no account
 * here.
 */
import type { Profile } from '../../src/core/user/records.ts';
import type { Account } from '../types.ts';
import { onPlan, plans, subscribedTo } from './plans.ts';

export interface SeededLogin {
  uid: string;
  email: string;
  disabled?: boolean;
  /** Never signed in to the service: the backend first hears of it when it registers. */
  isNew?: boolean;
}

/** All seeded accounts share it; they exist on the development server only. */
export const SEEDED_PASSWORD = 'lantern123';

/**
 * With satisfies, each entry is checked against SeededLogin while the exact keys stay known, so
 * seededLogins.solo needs no check for undefined.
 */
export const seededLogins = {
  solo: { uid: 'viewer-solo', email: 'solo@example.com' },
  family: { uid: 'viewer-family', email: 'family@example.com' },
  noPlan: { uid: 'viewer-free', email: 'free@example.com' },
  partner: { uid: 'viewer-partner', email: 'partner@example.com' },
  newcomer: { uid: 'viewer-new', email: 'new@example.com', isNew: true },
  disabled: { uid: 'viewer-disabled', email: 'disabled@example.com', disabled: true },
} satisfies Record<string, SeededLogin>;

const ADULT = 21;
const KIDS = 7;
const DAY = 24 * 60 * 60 * 1000;

export const defaultPlaybackSettings: Profile['playbackSettings'] = {
  playTrailer: true,
  mutePreview: true,
  playNextEpisode: true,
  skipCredits: false,
  skipIntro: false,
  skipRecap: false,
};

/**
 * The given fields are spread last and win over the defaults. The playback settings are copied, so
 * that changing them in one profile leaves the others and the shared defaults alone.
 */
function profile(uuid: string, name: string, fields: Partial<Profile> = {}): Profile {
  return {
    uuid,
    name,
    language: 'en',
    maturityRating: ADULT,
    interests: ['no_preference'],
    defaultProfile: false,
    playbackSettings: { ...defaultPlaybackSettings },
    ...fields,
  };
}

function details({ uid, email }: SeededLogin) {
  return { uid, email, countryCode: 'GB' };
}

/**
 * Builds new objects on each call. The accounts differ on purpose-relevant points: noPlan has
 * neither plan nor subscription, while partner has a plan but no subscription of its own.
 */
export function seededAccounts(now: number): Account[] {
  const inThreeWeeks = new Date(now + 21 * DAY).toISOString();
  return [
    {
      ...details(seededLogins.solo),
      ...onPlan(plans.standard, inThreeWeeks),
      subscription: subscribedTo(plans.standard, plans.standard.prices[0], inThreeWeeks),
      profiles: [
        profile('profile-tessa', 'Tessa', { defaultProfile: true, interests: ['series', 'documentaries'] }),
      ],
    },
    {
      ...details(seededLogins.family),
      ...onPlan(plans.premium, inThreeWeeks),
      subscription: subscribedTo(plans.premium, plans.premium.prices[0], inThreeWeeks),
      profiles: [
        profile('profile-anna', 'Anna', { defaultProfile: true, interests: ['films'] }),
        profile('profile-marek', 'Marek', { language: 'pl', pin: '2580', interests: ['sport', 'music'] }),
        profile('profile-lucy', 'Lucy', { maturityRating: KIDS, interests: ['family'] }),
      ],
    },
    {
      ...details(seededLogins.noPlan),
      profiles: [profile('profile-sam', 'Sam', { defaultProfile: true })],
    },
    {
      ...details(seededLogins.partner),
      ...onPlan(plans.withAds, inThreeWeeks),
      isPartnerUser: true,
      partnerName: 'Northline Mobile',
      profiles: [profile('profile-iris', 'Iris', { defaultProfile: true })],
    },
  ];
}
