/*
 * Gives the purchase tests their steps: opening a film, pressing buttons, paying and reading what
 * the client shows. Some helpers act through the rendered screen, as a customer would. Others
 * reach past it to the backend, the gateway's window or the account, to play the parts that happen
 * outside the client. Most end by letting faked time pass, so openShop has to set up the fake
 * timers first.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { backend, openApp, pass } from '@/app/renderApp';
import { navigate, navigationRef } from '@/core/navigation/navigationRef';
import { fakeBuildSettings } from '@/platform/buildSettings/fake';
import { fakeCheckout } from '@/platform/checkout/fake';
import type { CheckoutResult } from '@/platform/checkout/types';
import { fakeDialog } from '@/platform/dialog/fake';
import { fakeProductEvents } from '@/platform/productEvents/fake';
import { fakeStorage } from '@/platform/storage/fake';
import { seededLogins } from '../../dev-server/data/accounts';
import { onPlan, type plans, subscribedTo } from '../../dev-server/data/plans';
import type { PlanPrice } from './plans/records';

// For tests: what a customer does, and sees, in the whole client.

const FILM = 'gravel-saints';
export const PREMIUM_FILM = 'meridian-nine';
export const GOOD_CARD = '4242';

export const route = () => navigationRef.getCurrentRoute()?.name;
export const button = (name: string) => screen.queryByRole('button', { name });
/**
 * Compares the whole path and keeps the order of arrival, so the first item is the earliest
 * request.
 */
export const requests = (path: string) =>
  backend.received.requests.filter((request) => request.path === path);

/**
 * Throws when no such button is on the screen, which makes a press a check as well. The second
 * afterwards lets requests and navigation settle.
 */
export async function press(name: string) {
  fireEvent.press(screen.getByRole('button', { name }));
  await pass(1);
}

export async function choose(tab: string, plan: string) {
  fireEvent.press(screen.getByRole('tab', { name: tab }));
  fireEvent.press(screen.getByText(plan));
  await pass();
}

/** From a film that the account can't watch to the plans. */
export async function comeForPlans(login: keyof typeof seededLogins, film = FILM) {
  const store = await openApp(login);
  await openFilm(film);
  await press('Upgrade to watch');
  return store;
}

export async function openFilm(film = FILM) {
  // Needs an app that is open already, as it goes through the shared navigation.
  act(() => navigate('HOME_TAB', { screen: 'ASSET', params: { assetId: film } }));
  await pass(1);
}

export async function goBack() {
  act(() => navigationRef.goBack());
  await pass(1);
}

/**
 * Bypasses the client, which has to learn of the payment by asking the backend.
 */
export const sendCard = (path: string, card: string) =>
  act(async () => void (await backend.handle({ method: 'POST', url: path, body: `card=${card}` })));

/**
 * Names the order in the open window, so call it after Pay and before the window is closed.
 */
export const cardPath = () => `/gateway/${fakeCheckout.options()?.subscription_id}`;

export async function closeWindow(result: CheckoutResult) {
  await act(async () => fakeCheckout.close(result));
  await pass();
}

/** Of a plan that has come, in place of another sale. */
export async function readNotice(plan: string, then: 'Change plan' | 'Start watching') {
  const { title, message } = fakeDialog.current() ?? {};
  expect([title, message]).toEqual(['Current plan', expect.stringContaining(`${plan} plan has been added`)]);
  await act(async () => fakeDialog.press(then));
  await pass(1);
}

/** As if the account had paid on another device. */
export function buyElsewhere(plan: (typeof plans)[keyof typeof plans], price?: PlanPrice) {
  // Changes the noPlan account at the backend and doesn't tell the client, so use it in tests that
  // signed in with that login.
  const account = backend.state.accounts[seededLogins.noPlan.uid];
  const until = '2028-01-01';
  Object.assign(account ?? {}, onPlan(plan, until), { subscription: subscribedTo(plan, price, until) });
}

/** Before and after each test of a file. */
export function openShop() {
  beforeEach(() => {
    jest.useFakeTimers();
    jest.spyOn(console, 'warn').mockImplementation(() => {});
    fakeBuildSettings.set({ RAZORPAY_KEY: 'test' });
    // Emptied in place, because the tests compare this same array.
    fakeProductEvents.length = 0;
    fakeStorage.deviceItems.clear();
  });
  afterEach(() => jest.useRealTimers());
}
