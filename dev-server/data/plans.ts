import type { Subscription, UserPlan } from '../../src/core/user/records.ts';

interface Plan {
  name: string;
  priceUuid: string;
  rights: Omit<UserPlan, 'expireAt'>;
}

const SPARK = 'c3a1f0de-2b57-4d0e-8f0a-3f5b8a6d1001';
const FLAME = 'c3a1f0de-2b57-4d0e-8f0a-3f5b8a6d1002';
const BEACON = 'c3a1f0de-2b57-4d0e-8f0a-3f5b8a6d1003';

export const plans = {
  withAds: {
    name: 'Spark',
    priceUuid: 'c3a1f0de-2b57-4d0e-8f0a-3f5b8a6d2001',
    rights: { uuid: SPARK, quality: [270, 540], profileLimit: 1, casting: false, adDriven: true },
  },
  standard: {
    name: 'Flame',
    priceUuid: 'c3a1f0de-2b57-4d0e-8f0a-3f5b8a6d2002',
    rights: { uuid: FLAME, quality: [270, 540, 720], profileLimit: 2, casting: true, adDriven: false },
  },
  premium: {
    name: 'Beacon',
    priceUuid: 'c3a1f0de-2b57-4d0e-8f0a-3f5b8a6d2003',
    rights: {
      uuid: BEACON,
      quality: [270, 540, 720, 1080, 2160],
      profileLimit: 5,
      casting: true,
      adDriven: false,
    },
  },
} satisfies Record<string, Plan>;

export function onPlan({ name, rights }: Plan, expireAt: string) {
  return { plan: { ...rights, expireAt }, planMetadata: { name } };
}

export function subscribedTo(
  { name, priceUuid, rights }: Plan,
  gateway: NonNullable<Subscription['gateway']>,
  nextPaymentDate: string,
): Subscription {
  return {
    gateway,
    plan: { uuid: rights.uuid },
    price: { uuid: priceUuid },
    planMetadata: { name },
    nextPaymentDate,
    isCancelationScheduled: false,
  };
}
