const segments = ['in-progress', 'success', 'failed', 'login'] as const;

/** Where the checkout page can end, as the last part of its address. */
export type FinalSegment = (typeof segments)[number];

const siteOf = (url: string) => url.match(/^https?:\/\/(?:www\.)?([^/?#]+)/i)?.[1]?.toLowerCase();

/** Only for the page's own site: on its way to the payment the viewer may also sign in at a bank. */
export function getFinalSegment(url: string, paymentLink: string): FinalSegment | undefined {
  if (siteOf(url) !== siteOf(paymentLink)) return undefined;
  const [path = ''] = url.split('?');
  return segments.find((segment) => path.endsWith(`/${segment}`));
}
