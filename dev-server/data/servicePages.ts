/**
 * Builds a handful of plain HTML pages, such as help and the terms of use, and exports them as
 * finished strings by name. Each entry gives a title and its paragraphs, render puts them into one
 * shared template, and the result keeps the key of its entry. All of this happens once, when the
 * module loads, so a request only has to look up a string. The keys help, privacy, terms and
 * complaints also appear in the links that appSettings builds, so they have to be renamed in both
 * places.
 */
interface ServicePage {
  /**
   * Used twice: as the heading, and with the name of the service after it as the title of the
   * browser tab.
   */
  title: string;
  /**
   * Text that goes into the HTML as it stands, so a "<" would start a tag. A lone "&" between
   * spaces, as in "Salt & Thunder", is shown as written.
   */
  paragraphs: string[];
}

/**
 * The key is the name under which the finished page is found.
 */
const pages: Record<string, ServicePage> = {
  help: {
    title: 'Help',
    paragraphs: [
      'A film stops or looks blurred? Open the gear in the player and choose a lower quality, then check that no other device is using your connection.',
      'Forgot your password? Press “Forgot your password?” on the sign-in page. We send you a link that lasts for one hour.',
      'Somebody else is asked for a PIN? The owner of the account can change or remove it under Profile.',
      'Still stuck? Write to help@example.com. We answer every day from 8:00 to 22:00.',
    ],
  },
  privacy: {
    title: 'Privacy policy',
    paragraphs: [
      'We keep what the service needs: your e-mail address, your profiles, and what each of them has watched, rated and saved.',
      'What you watch decides which titles we show you first. We never sell it, and no advertiser learns who you are.',
      'Delete your account and all of this is gone within thirty days. To see what we hold about you, write to privacy@example.com.',
    ],
  },
  terms: {
    title: 'Terms of use',
    paragraphs: [
      'A subscription is for one household. It renews itself at the end of each period until you cancel it, which you can do at any time.',
      'Titles come and go with the rights that we hold, and some can be watched in certain countries only.',
      'You may watch and download titles for yourself. Copying them, showing them in public or passing them on is not allowed.',
    ],
  },
  complaints: {
    title: 'Complaints',
    paragraphs: [
      'Is a title wrongly rated, offensive, or yours and shown without your consent? Write to help@example.com with its name and the minute in question.',
      'We confirm each complaint within a day and decide within fifteen. If you disagree, a second person looks at it afresh.',
    ],
  },
  awards: {
    title: 'The Lantern Awards',
    paragraphs: [
      'Best film: The Last Ferry North · Salt & Thunder · Deep Field · Mother Tongue',
      'Best direction: The Long Polar Night · Queenless · Breath, Held',
      'Best first film: Chalk · Two Left Shoes · Blue Hour, Warsaw',
      'The jury opens the envelopes during the live show. Until then nobody knows, not even we.',
    ],
  },
  /** Stands in for the store that the app comes from. */
  store: {
    title: 'Lanterna in the store',
    paragraphs: ['The newest version is on its way to your device. Come back to the app when it is there.'],
  },
};

/**
 * The html, head and body elements may be left out or unclosed in HTML: the browser creates head
 * and body itself, which is why the style for body still applies. The path of the logo starts at
 * the root, so it works on any origin and at any depth of the page's own address.
 */
const render = ({ title, paragraphs }: ServicePage) => `<!doctype html>
<html lang="en">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<title>${title} · Lanterna</title>
<style>
  body { margin: 0 auto; padding: 40px 24px; max-width: 620px; background: #0b0d12; color: #d9dbe2; font: 17px/1.6 system-ui, sans-serif }
  h1 { margin: 32px 0 24px; color: #fff; font-size: 32px; line-height: 1.2 }
</style>
<img src="/static/logo.svg" alt="Lanterna" width="140">
<h1>${title}</h1>
${paragraphs.map((paragraph) => `<p>${paragraph}</p>`).join('\n')}
</html>
`;

/**
 * The type admits undefined, so a caller has to deal with a name that has no page.
 */
export const servicePages: Record<string, string | undefined> = Object.fromEntries(
  Object.entries(pages).map(([name, page]) => [name, render(page)]),
);
