// Opens the app without a connection. The page puts it into the cache: src/platform/offlineApp.

/** Milliseconds. A connection that is slower is as good as none. */
const PATIENCE = 3000;
/** These files are the same for everybody, whatever a server says. */
const ANY = { ignoreVary: true };

self.addEventListener('install', (event) => {
  // What a closing page sends would be lost while this worker starts.
  event.addRoutes?.({ condition: { requestMethod: 'POST' }, source: 'network' });
  self.skipWaiting();
});

self.addEventListener('activate', (event) => {
  // The page is asked for while this worker starts.
  const preload = self.registration.navigationPreload?.enable();
  event.waitUntil(Promise.all([preload, self.clients.claim()]));
});

self.addEventListener('fetch', (event) => {
  const { url, method, destination, headers } = event.request;
  const { origin, pathname } = new URL(url);
  // Media ask for parts of a file.
  if (origin !== self.location.origin || method !== 'GET' || headers.has('range')) return;
  const isFile = /\.\w+$/.test(pathname);
  if (destination === 'document' && !isFile) event.respondWith(preferNetwork(event, '/'));
  else if (pathname === '/settings.js') event.respondWith(preferNetwork(event, pathname));
  else if (/^\/(_expo\/static|assets)\//.test(pathname)) event.respondWith(preferCache(event.request));
});

async function preferNetwork(event, address) {
  const kept = await caches.match(address, ANY);
  const answer = Promise.resolve(event.preloadResponse).then((early) => early ?? fetch(event.request));
  if (!kept) return answer;
  const tooLate = new Promise((resolve) => setTimeout(resolve, PATIENCE, kept));
  return Promise.race([answer.catch(() => kept), tooLate]);
}

/** The names of these files change with their contents. A page under such a name was kept by mistake. */
async function preferCache(request) {
  const kept = await caches.match(request, ANY);
  const isPage = kept?.headers.get('content-type')?.startsWith('text/html');
  return kept && !isPage ? kept : fetch(request);
}

/** A press goes to a page that is open, else it opens one. */
self.addEventListener('notificationclick', (event) => {
  const { data } = event.notification;
  event.notification.close();
  event.waitUntil(openPressed(data));
});

async function openPressed(data) {
  for (const page of await self.clients.matchAll({ type: 'window' })) {
    // Refused when nobody has pressed anything, as in tests; the page then shows it all the same.
    if (await takes(page, data)) return page.focus().catch(() => {});
  }
  return self.clients.openWindow(`/?pressed=${encodeURIComponent(JSON.stringify(data))}`);
}

/** Other pages of this site, such as a television, don't answer. */
function takes(page, pressed) {
  const { port1, port2 } = new MessageChannel();
  page.postMessage({ pressed }, [port2]);
  return new Promise((resolve) => {
    port1.onmessage = () => resolve(true);
    setTimeout(resolve, 500, false);
  });
}
