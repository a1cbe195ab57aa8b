/*
 * Sends files through a whole backend and fetches them back, to check the name, type and
 * disposition they are given. Each case sets up a backend of its own, so the list of received
 * requests holds just its one upload.
 */
import { createBackend } from '../backend.ts';

function setUp() {
  const backend = createBackend();
  async function upload(name: string, type: string) {
    const url = `/files/${encodeURIComponent(name)}`;
    // The body isn't valid JSON, so the row sent as application/json also shows that bytes are
    // kept unparsed.
    const answer = await backend.handle({
      method: 'PUT',
      url,
      headers: { 'content-type': type },
      body: '{0123',
    });
    return (answer!.body as { Location: string }).Location;
  }
  const get = (url: string, range?: string) => backend.handle({ method: 'GET', url, headers: { range } });
  return { backend, upload, get };
}

// Each row has the name and type sent, then the name, type and disposition expected. Three dots
// leave nothing usable, hence "file".
it.each([
  ['member-1/My film (2).MP4', 'video/mp4', 'My-film-2.mp4', 'video/mp4', 'inline'],
  ['../../Zażółć.pdf', 'application/pdf', 'Za%C5%BC%C3%B3%C5%82%C4%87.pdf', 'application/pdf', 'inline'],
  ['page.html', 'text/html; charset=utf-8', 'page.html', 'application/octet-stream', 'attachment'],
  ['drawing.svg', 'image/svg+xml', 'drawing.svg', 'image/svg+xml', 'attachment'],
  ['...', 'application/json', 'file', 'application/octet-stream', 'attachment'],
])('keeps "%s" as it may be opened', async (name, type, safeName, givenType, disposition) => {
  const { backend, upload, get } = setUp();
  const location = await upload(name, type);
  expect(location).toMatch(/^http:\/\/localhost:8080\/files\/[\w-]+\/[^/]+$/);
  expect(location.split('/').at(-1)).toBe(safeName);
  expect(await get(location)).toMatchObject({
    body: new TextEncoder().encode('{0123'),
    headers: { 'content-type': givenType, 'content-disposition': disposition },
  });
  // Both ends of a range count: bytes 1 to 2 of "{0123" are "01".
  expect(await get(location, 'bytes=1-2')).toMatchObject({
    status: 206,
    body: new TextEncoder().encode('01'),
  });
  // What was sent isn't kept a second time.
  expect(backend.received.requests).toEqual([expect.objectContaining({ method: 'PUT', body: undefined })]);
});
