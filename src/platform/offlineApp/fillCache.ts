/** Files of the app, as a page and scripts name them. */
const NAMES = /\/(?:_expo\/static|assets)\/[^'"\s]+/g;
const namesIn = (text: string): string[] => text.match(NAMES) ?? [];

/** These files are the same for everybody, whatever a server says. */
const ANY = { ignoreVary: true };

/** During an upload a server may answer with the page, as for every address that it doesn't know. */
const isFile = (answer?: Response) =>
  !!answer?.ok && !answer.headers.get('content-type')?.startsWith('text/html');

/** Puts the app into the cache of the service worker, public/sw.js. */
export async function fillCache(): Promise<void> {
  const page = await fetch('/');
  const html = await page.clone().text();
  // A page from before an update still needs its own files. The bundler's server names none.
  const entry = namesIn(html).at(-1);
  if (!entry || !document.querySelector(`script[src="${entry}"]`)) return;

  await navigator.serviceWorker.register('/sw.js');
  const cache = await caches.open('app');
  const keep = async (name: string) => {
    if (isFile(await cache.match(name, ANY))) return;
    const answer = await fetch(name);
    if (!isFile(answer)) throw new Error(`${name} is missing`);
    await cache.put(name, answer);
  };

  await cache.add('/settings.js');
  await loadFonts();
  // Fonts and pictures: those that are in use. A film is asked for in parts, which a cache can't give.
  const loaded = performance.getEntriesByType('resource') as PerformanceResourceTiming[];
  for (const { name, initiatorType } of loaded) {
    const { origin, pathname } = new URL(name);
    const isOwn = origin === location.origin && pathname.startsWith('/assets/');
    if (isOwn && initiatorType !== 'video') await keep(pathname);
  }

  const kept = await cache.match('/', ANY);
  if ((await kept?.text()) === html) return;
  const names = new Set(namesIn(html));
  // What a script names is added while they are gone through.
  for (const name of names) {
    if (!name.endsWith('.js')) continue;
    await keep(name);
    const script = await cache.match(name, ANY);
    for (const other of namesIn((await script?.text()) ?? '')) names.add(other);
  }
  // Last, so that it never opens without its scripts.
  await cache.put('/', page);
  for (const { url } of await cache.keys()) {
    const { pathname } = new URL(url);
    if (!names.has(pathname) && pathname !== '/' && pathname !== '/settings.js') await cache.delete(url);
  }
}

/** The other weights of the font that the page shows: a page without a connection may be the first to need them. */
async function loadFonts(): Promise<void> {
  const familyOf = ({ family }: FontFace) => family.split('-')[0];
  const faces = [...document.fonts];
  const families = faces.filter(({ status }) => status === 'loaded').map(familyOf);
  await Promise.all(faces.filter((face) => families.includes(familyOf(face))).map((face) => face.load()));
}
