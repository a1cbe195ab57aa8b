/*
 * Holds the three subscription plans with their rights, their texts in English and Polish and
 * their prices, and shapes them into the records that a client receives. The table is exported by
 * key for code that wants one particular plan, and is also read as a list, in the order in which
 * it is written. plansOf filters that list and translates it, while findPrice goes from the uuid
 * of a price back to its plan. That plan can then be given to onPlan or subscribedTo, which cut it
 * down to what a user's own records need.
 */
import type { PaymentGateway } from '../../src/common/account.ts';
import type { Subscription, UserPlan } from '../../src/core/user/records.ts';
import type { FeaturedDetail, Plan, PlanPrice } from '../../src/payment/plans/records.ts';
import type { Language, Text } from './titles.ts';

/**
 * A plan in both languages; plansOf picks one of them when it builds a Plan.
 */
interface SoldPlan {
  name: string;
  /**
   * The expiry differs from user to user, so it is left out here and added by onPlan.
   */
  rights: Omit<UserPlan, 'expireAt'>;
  description: Text;
  /** Video heights worth a mention. */
  promisedQuality: number[];
  details: Text[];
  /** What the second text says in HTML. */
  explained?: [Text, Text][];
  /**
   * Plain strings to the compiler. The ones in use are keys of the interests in settings.ts, so a
   * renamed key has to change in both places.
   */
  interests: string[];
  prices: PlanPrice[];
}

/**
 * The plan ids end in 1001 to 1003 and the price ids start at 2001, so the two kinds can share a
 * prefix without clashing.
 */
const SPARK = 'c3a1f0de-2b57-4d0e-8f0a-3f5b8a6d1001';
const FLAME = 'c3a1f0de-2b57-4d0e-8f0a-3f5b8a6d1002';
const BEACON = 'c3a1f0de-2b57-4d0e-8f0a-3f5b8a6d1003';

const countries = 'AT BE CZ DE DK EE ES FI FR GB IE IT LT LV NL NO PL PT SE SK'.split(' ');

/**
 * The id completes the last group of the uuid, which needs twelve digits: eight are fixed, so it
 * must have four. It must also be unique across all plans, because findPrice stops at the first
 * match. With a multiplier of 3 and 'MONTH', 3899 covers three months, against 4197 for three
 * single payments of 1399.
 */
const price = (
  id: number,
  gateway: PaymentGateway,
  amount: number,
  interval: 'MONTH' | 'YEAR',
  intervalMultiplier = 1,
): PlanPrice => ({
  uuid: `c3a1f0de-2b57-4d0e-8f0a-3f5b8a6d${id}`,
  gateway,
  amount,
  currency: 'gbp',
  interval,
  intervalMultiplier,
});

/**
 * "satisfies" checks each entry but keeps the exact keys, so that prepaidPins.ts can name
 * plans.premium and derive a type from the table.
 */
export const plans = {
  withAds: {
    name: 'Spark',
    rights: { uuid: SPARK, quality: [270, 540], profileLimit: 1, casting: false, adDriven: true },
    description: {
      en: 'Films and series with a few short breaks, for one person and one screen.',
      pl: 'Filmy i seriale z kilkoma krótkimi przerwami, dla jednej osoby i na jednym ekranie.',
    },
    promisedQuality: [540],
    details: [
      { en: 'Short advertisement breaks', pl: 'Krótkie przerwy na reklamy' },
      { en: 'One profile', pl: 'Jeden profil' },
    ],
    interests: ['films', 'series', 'family'],
    prices: [price(2001, 'RAZORPAY', 499, 'MONTH'), price(2011, 'RAZORPAY', 4990, 'YEAR')],
  },
  standard: {
    name: 'Flame',
    rights: { uuid: FLAME, quality: [270, 540, 720], profileLimit: 2, casting: true, adDriven: false },
    description: {
      en: 'No advertisements. Watch in HD on your phone, your tablet and your television.',
      pl: 'Bez reklam. Oglądaj w HD na telefonie, tablecie i telewizorze.',
    },
    promisedQuality: [720],
    details: [
      { en: 'No advertisements', pl: 'Bez reklam' },
      { en: 'Two profiles', pl: 'Dwa profile' },
      { en: 'Also on your television', pl: 'Także na telewizorze' },
    ],
    interests: ['films', 'series', 'documentaries', 'sport', 'music', 'family'],
    prices: [
      price(2002, 'PAYU', 899, 'MONTH'),
      price(2012, 'RAZORPAY', 899, 'MONTH'),
      price(2022, 'RAZORPAY', 8990, 'YEAR'),
    ],
  },
  premium: {
    name: 'Beacon',
    rights: {
      uuid: BEACON,
      quality: [270, 540, 720, 1080, 2160],
      profileLimit: 5,
      casting: true,
      adDriven: false,
    },
    description: {
      en: 'Everything we have, in the best picture, for the whole household.',
      pl: 'Wszystko, co mamy, w najlepszej jakości, dla całego domu.',
    },
    promisedQuality: [1080, 2160],
    details: [
      { en: 'No advertisements', pl: 'Bez reklam' },
      { en: 'Five profiles', pl: 'Pięć profili' },
      { en: 'Premieres on the day of their release', pl: 'Premiery w dniu ich wydania' },
    ],
    explained: [
      [
        { en: 'Premieres on the day of their release', pl: 'Premiery w dniu ich wydania' },
        {
          en: '<p>New films come to <strong>Beacon</strong> first. The other plans get them after three months.</p>',
          pl: '<p>Nowe filmy trafiają najpierw do planu <strong>Beacon</strong>, a po trzech miesiącach do pozostałych.</p>',
        },
      ],
      [
        { en: 'Picture in Full HD and 4K', pl: 'Obraz Full HD i 4K' },
        {
          en: '<p>4K needs a connection of <em>25 Mbit/s</em>. On a slower one the picture adapts by itself.</p>',
          pl: '<p>4K wymaga łącza <em>25 Mb/s</em>. Na wolniejszym obraz dostosuje się sam.</p>',
        },
      ],
      [
        { en: 'Five profiles', pl: 'Pięć profili' },
        { en: '', pl: '' },
      ],
    ],
    interests: ['films', 'series', 'documentaries', 'sport', 'music', 'family'],
    prices: [
      price(2003, 'GOOGLE', 1399, 'MONTH'),
      price(2013, 'RAZORPAY', 1399, 'MONTH'),
      price(2023, 'PAYU', 13900, 'YEAR'),
      price(2033, 'RAZORPAY', 3899, 'MONTH', 3),
    ],
  },
} satisfies Record<string, SoldPlan>;

/**
 * Widened to SoldPlan so that the optional "explained" can be read on each plan, also on those
 * that don't set it.
 */
const soldPlans: SoldPlan[] = Object.values(plans);

/** The plans that one of the gateways sells, with the prices of all. */
export function plansOf(gateways: string[], language: Language): Plan[] {
  // For ['GOOGLE'] this gives Beacon alone, but with all four of its prices, those of RAZORPAY and
  // PAYU included. An empty list of gateways gives no plans.
  return soldPlans
    .filter(({ prices }) => prices.some(({ gateway }) => gateways.includes(gateway)))
    .map(({ name, rights, description, promisedQuality, details, explained = [], interests, prices }) => ({
      uuid: rights.uuid,
      name,
      administrativeName: `Lanterna ${name}`,
      description: description[language],
      details: details.map((detail) => detail[language]),
      featuredDetails: explained.map(
        ([value, moreInfo]): FeaturedDetail => ({
          value: value[language],
          moreInfo: moreInfo[language] || undefined,
        }),
      ),
      availableCountries: countries,
      quality: promisedQuality,
      interests,
      prices,
    }));
}

/**
 * Takes any value, since the strict comparison lets whatever isn't a known uuid fall through to
 * undefined. The plan is returned too, because a price holds no reference to it: the id ending in
 * 2022 gives Flame with its yearly 8990.
 */
export function findPrice(uuid: unknown) {
  for (const plan of soldPlans) {
    const found = plan.prices.find((candidate) => candidate.uuid === uuid);
    if (found) return { plan, price: found };
  }
  return undefined;
}

/**
 * Spreads the rights into a new object, so the expiry of one user never ends up in the shared
 * table.
 */
export function onPlan({ name, rights }: SoldPlan, expireAt: string) {
  return { plan: { ...rights, expireAt }, planMetadata: { name } };
}

/**
 * Without a price the gateway and the price's uuid are undefined, but the price object itself is
 * still there, so reading price.uuid doesn't throw.
 */
export function subscribedTo(
  { name, rights }: SoldPlan,
  price: PlanPrice | undefined,
  nextPaymentDate: string,
): Subscription {
  return {
    gateway: price?.gateway,
    plan: { uuid: rights.uuid },
    price: { uuid: price?.uuid },
    planMetadata: { name },
    nextPaymentDate,
    isCancelationScheduled: false,
  };
}
