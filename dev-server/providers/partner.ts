/*
 * Plays the partner's side of a single sign-on. The client asks for the link of the login page,
 * the viewer picks an account there, and the choice leads to a return address with a ticketId that
 * starts with the uid. The client posts this ticket back and gets a custom token for that uid. The
 * three choices cover a known account, a new one and a refusal.
 */
import { customToken } from '../areas/users.ts';
import { seededLogins } from '../data/accounts.ts';
import type { Routes } from '../types.ts';
import { accountsPage } from './page.ts';

const CHANNEL = 'kelvora';
const LOGIN_PAGE = '/static/partner-login';
/**
 * Must stay equal to the path in the key of the POST route, else the search for earlier uses finds
 * nothing.
 */
const PATH = '/provider/sso/auth';

/** It names the account, so that nothing needs to be kept. */
const ticketFor = (uid: string) => `${uid}.${crypto.randomUUID()}`;

export const publicRoutes: Routes = {
  'GET /provider/sso/auth': ({ query }, { origin }) =>
    query.get('provider') === CHANNEL
      ? { body: { link: origin + LOGIN_PAGE } }
      : { status: 404, body: { message: 'This partner is unknown.' } },

  'GET /static/partner-login': () => {
    // An empty uid gives a ticket that begins with the dot, which the POST route refuses.
    const address = (uid: string) =>
      `${LOGIN_PAGE}/return?${new URLSearchParams({ ticketId: ticketFor(uid), channel: CHANNEL })}`;
    const choices = [
      {
        title: seededLogins.partner.email,
        note: 'Has an account',
        address: address(seededLogins.partner.uid),
      },
      {
        title: 'Somebody new',
        note: 'Registers, each time anew',
        address: address(`partner-${crypto.randomUUID()}`),
      },
      { title: 'Somebody without a subscription', note: 'Is refused', address: address('') },
    ];
    return { body: accountsPage('Orvane', choices), headers: { 'content-type': 'text/html' } };
  },
  /** The client takes the ticket from the address; nobody reads the page. */
  'GET /static/partner-login/return': () => ({ body: '', headers: { 'content-type': 'text/html' } }),

  'POST /provider/sso/auth': ({ query }, { state, now }) => {
    const ticketId = query.get('ticketId') ?? '';
    // The uid is what stands before the first dot, so a uid must not contain one itself.
    const [uid] = ticketId.split('.');
    if (!uid) return refuseTicket('Your subscription with Orvane does not include this service.');
    const uses = state.received.requests.filter(
      ({ method, path, query: values }) => method === 'POST' && path === PATH && values.ticketId === ticketId,
    );
    // The present request counts too once it is recorded, hence the limit of one and not of zero.
    if (uses.length > 1) return refuseTicket('This sign-in has been used already.');
    return { body: { customToken: customToken(uid, { authProvider: 'ORVANE_SSO' }, now()) } };
  },
};

const refuseTicket = (message: string) => ({ status: 403, body: { message } });
