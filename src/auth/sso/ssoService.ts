import { nonAuthApi } from '@/core/api/nonAuthApi';

const PATH = '/provider/sso/auth';

/** Gives the address of the partner's own sign-in page. */
export async function getSSOProviderUrl(provider: string) {
  const { data } = await nonAuthApi().get<{ link?: string }>(PATH, { params: { provider } });
  return data.link;
}

/** Gives what signs in at the identity provider, for the ticket with which the partner has sent the viewer back. */
export async function getSSOAuthToken({ ticketId, provider }: { ticketId: string; provider: string }) {
  const { data } = await nonAuthApi().post<{ customToken?: string }>(
    PATH,
    {},
    { params: { provider, ticketId } },
  );
  return data.customToken;
}
