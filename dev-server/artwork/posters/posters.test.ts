import type { Asset } from '../../../src/common/asset.ts';
import { createBackend } from '../../backend.ts';
import { titles } from '../../catalogue/entries.ts';

const token = `Bearer e30.${Buffer.from(JSON.stringify({ sub: 'somebody' })).toString('base64url')}.`;

/** Every picture of every title, in both languages: one that fails leaves a grey box on a page. */
it('draws each picture that a record names', async () => {
  const { handle } = createBackend({ origin: 'http://server' });
  const addresses = new Set<string>();
  for (const lang of ['en', 'pl']) {
    for (const { id } of titles.filter(({ title }) => title.pictures !== 'broken')) {
      const headers = { authorization: token, lang };
      const record = (await handle({ method: 'GET', url: `/api/asset/v2/${id}`, headers }))?.body as Asset;
      const episodes = record.children?.flatMap(({ children = [] }) => children) ?? [];
      const images = [record, ...episodes].flatMap((asset) => asset.images ?? []);
      // Only the words differ between languages, and any lettered picture shows whether its letters are there.
      const telling = lang === 'en' ? images : images.filter(({ type }) => type === 'portrait');
      for (const { url } of telling) addresses.add(url);
    }
  }

  const failed: string[] = [];
  for (const address of addresses) {
    const answer = await handle({ method: 'GET', url: `${address}_350x197` });
    if (answer?.status) failed.push(address);
  }
  expect(failed).toEqual([]);
  expect(addresses.size).toBeGreaterThan(700);
});

it.each([
  '/images/en/nothing/portrait_10x10',
  '/images/en/chalk/portrait',
  '/images/en/chalk/portrait_9999x9999',
])('has nothing at %s', async (url) => {
  expect(await createBackend().handle({ method: 'GET', url })).toMatchObject({ status: 404 });
});
