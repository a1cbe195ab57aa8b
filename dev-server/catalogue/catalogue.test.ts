/*
 * Tests the catalogue from the outside, by sending whole calls through the backend's handle and
 * looking at the answers. setUp gives a test its own backend and a clock that moves only on
 * request, so saved progress and expired plans don't leak between tests. The viewers come from the
 * seeded accounts, and the expected ids, counts and orders rest on the seeded titles and pages, so
 * a change to that data can require a change here.
 */
import type { Asset } from '../../src/common/asset.ts';
import { createBackend } from '../backend.ts';
import { seededLogins } from '../data/accounts.ts';
import { pageIds } from '../data/pageIds.ts';
import { customPageIds } from '../data/pages.ts';
import { refusedTitles } from '../data/refusals.ts';

/**
 * Who sends a call. What is left out falls to the defaults in ask, except the profile, whose
 * header then stays undefined.
 */
interface Who {
  uid?: string;
  profile?: string;
  lang?: string;
}

/**
 * The same uid as the default in ask, so a call without a uid is anonymous as well. tokenOf
 * compares with it to choose the sign-in provider.
 */
const anonymous: Who = { uid: 'somebody' };
const onStandard: Who = { uid: seededLogins.solo.uid, profile: 'profile-tessa' };
const onPremium: Who = { uid: seededLogins.family.uid, profile: 'profile-anna' };
const child: Who = { uid: seededLogins.family.uid, profile: 'profile-lucy' };
const withoutPlan: Who = { uid: seededLogins.noPlan.uid, profile: 'profile-sam' };

/**
 * Builds a bearer token in the three-part form of a JWT, with the claims as base64url JSON in the
 * middle. Any uid but the anonymous one counts as signed in by password.
 */
function tokenOf(uid: string) {
  const provider = uid === anonymous.uid ? 'anonymous' : 'password';
  const payload = JSON.stringify({ sub: uid, firebase: { sign_in_provider: provider } });
  return `Bearer e30.${Buffer.from(payload).toString('base64url')}.`;
}

/**
 * The clock stands at noon UTC until wait moves it, so results that depend on time come out the
 * same on every run.
 */
function setUp(start = Date.parse('2027-01-15T12:00:00Z')) {
  let time = start;
  const backend = createBackend({ now: () => time, origin: 'http://server' });
  // Takes method and path in one string, such as "GET /asset/v2/chalk". The path must not contain
  // a space, since what follows a second one is dropped. The /api prefix added here is the one
  // that the backend strips again.
  async function ask<T>(call: string, { uid = 'somebody', profile, lang = 'en' }: Who, body?: unknown) {
    const [method = '', url = ''] = call.split(' ');
    const answer = await backend.handle({
      method,
      url: `/api${url}`,
      headers: {
        authorization: tokenOf(uid),
        'x-profile-id': profile,
        lang,
        'content-type': 'application/json',
      },
      body: JSON.stringify(body),
    });
    // Routes may leave out the status of a successful answer, so a missing one is read as 200.
    return { status: answer?.status ?? 200, body: answer?.body as T };
  }
  // Gives only the ids, in the order of the hits. The limit must stay above the number of titles,
  // because several tests take find({}) for the whole catalogue; a query may set its own limit.
  const find = async (query: object, who: Who = onPremium) => {
    const { body } = await ask<{ hits: Asset[]; total: number }>('POST /search/search', who, {
      limit: 100,
      ...query,
    });
    return body.hits.map(({ id }) => id);
  };
  return { ask, find, wait: (milliseconds: number) => (time += milliseconds) };
}

/**
 * One row of a page. Its body is either a title itself, with an id, or a collection with assets,
 * perhaps with a link to more.
 */
interface Row {
  type: string;
  body: Partial<Asset> & { title?: string; assets?: Asset[]; link?: { type: string; uuid: string } };
}
interface PageAnswer {
  components: { data: Row[]; count: number };
}

interface Playback {
  type: string;
  url: string;
  playlist: { type: string; start: number; end: number }[];
}

const play = { playbackId: 'a playback', deviceId: 'a device' };

describe('what a viewer may watch', () => {
  // The four expected values follow the order of the viewers array below: anonymous, without a
  // plan, standard, premium. For gravel-saints the first two need a plan and the last two may
  // watch. Country and missing content come out the same for all four, since rightsTo checks them
  // before it looks at the plan.
  it.each([
    [
      'open to all',
      'salt-and-thunder',
      ['YES_ANONYMOUS_ACCESS', 'YES_ANONYMOUS_ACCESS', 'YES_ANONYMOUS_ACCESS', 'YES_ANONYMOUS_ACCESS'],
    ],
    ['in every plan', 'gravel-saints', ['PLAN_UPGRADE_REQUIRED', 'PLAN_UPGRADE_REQUIRED', 'YES', 'YES']],
    [
      'in the largest plan',
      'meridian-nine',
      ['PLAN_UPGRADE_REQUIRED', 'PLAN_UPGRADE_REQUIRED', 'PLAN_UPGRADE_REQUIRED', 'YES'],
    ],
    [
      'in another country',
      'everything-we-buried',
      ['NOT_AVAILABLE', 'NOT_AVAILABLE', 'NOT_AVAILABLE', 'NOT_AVAILABLE'],
    ],
    ['not out yet', 'the-second-moon', ['NO_CONTENT', 'NO_CONTENT', 'NO_CONTENT', 'NO_CONTENT']],
    ['later today', 'midnight-sun-sessions', ['NO_CONTENT', 'NO_CONTENT', 'NO_CONTENT', 'NO_CONTENT']],
  ])('depends on account and plan: a title %s', async (_, id, expected) => {
    const { ask } = setUp();
    const viewers = [anonymous, withoutPlan, onStandard, onPremium];
    const answers = await Promise.all(viewers.map((who) => ask<Asset>(`GET /asset/v2/${id}`, who)));
    expect(answers.map(({ body }) => body.watchable)).toEqual(expected);
  });

  it('ends with the paid period, and playback says why', async () => {
    const { ask, wait } = setUp();
    const start = () =>
      ask('POST /asset/gravel-saints/playback?contentId=gravel-saints-main', onStandard, play);
    expect((await start()).status).toBe(200);
    // Moves the clock from 15 January to 6 February, past the end of the seeded plan. Nothing else
    // differs between the two calls, so the refusal can only come from the time.
    wait(22 * 24 * 60 * 60 * 1000);
    expect(await start()).toEqual({
      status: 403,
      body: { code: 'asset_access_forbidden/user_access_to_plan_expired' },
    });
  });

  it('opens single episodes of a show that needs a plan', async () => {
    const { ask } = setUp();
    const { body } = await ask<Asset>('GET /asset/v2/house-of-vantar', onStandard);
    const episodes = body.children?.[0]?.children ?? [];
    // The first episode has an access of its own, while the second takes that of the show, which
    // the standard plan doesn't cover.
    expect(episodes.slice(0, 2).map(({ planUpgradeRequired }) => planUpgradeRequired)).toEqual([false, true]);
    expect(episodes[1]).toMatchObject({
      rootId: body.id,
      parentId: body.children?.[0]?.id,
      parent: { order: 1 },
    });
  });

  it('hides from a child what isn’t for children, and refuses it by a direct way', async () => {
    const { ask, find } = setUp();
    expect(await find({ query: 'moth' }, child)).toEqual(['moon-garden']);
    const { body } = await ask<PageAnswer>(`GET /page/${pageIds.home}/components?limit=100`, child);
    // Gathers titles from both kinds of row: those listed in a collection and those that are a row
    // by themselves. Rows with neither add nothing.
    const shown = body.components.data.flatMap(
      (row) => row.body.assets ?? (row.body.id ? [row.body as Asset] : []),
    );
    // Without this check an empty page would pass the next one, because Math.max of nothing is
    // -Infinity.
    expect(shown.length).toBeGreaterThan(20);
    expect(Math.max(...shown.map(({ censorships }) => censorships?.minAge ?? 0))).toBeLessThanOrEqual(7);
    // The details answer as if the title didn't exist, whereas playback names the age limit as its
    // reason. The trailer is refused like the film, so it is no way round the limit.
    expect(await ask('GET /asset/v2/gravel-saints', child)).toMatchObject({ status: 404 });
    for (const content of ['main', 'trailer'])
      expect(
        await ask(`POST /asset/gravel-saints/playback?contentId=gravel-saints-${content}`, child, play),
      ).toMatchObject({ body: { code: 'asset_access_forbidden/user_age_restriction_exceeded' } });
  });

  it('has a title for each refusal, which nobody meets by chance', async () => {
    const { ask, find } = setUp();
    for (const { id, refusal } of refusedTitles) {
      const answer = await ask(`POST /asset/${id}/playback?contentId=${id}-main`, onPremium, play);
      // rightsTo puts a title's own refusal before all its other checks, so even the premium
      // viewer, who would pass those, gets exactly this code.
      expect(answer.body).toEqual({ code: refusal });
    }
    // These titles can be found by id, but aren't in the list of titles to come across. Neither an
    // empty search nor a common word may bring them up; only the word "refused" does, and then it
    // brings all of them.
    expect(await find({})).not.toContain('refused-age');
    expect(await find({ query: 'drama' })).not.toContain('refused-age');
    expect(await find({ query: 'refused' })).toHaveLength(refusedTitles.length);
  });
});

describe('pages', () => {
  it('come in slices that join without gap or overlap', async () => {
    const { ask } = setUp();
    const page = async (skip: number, limit = 5) =>
      (
        await ask<PageAnswer>(
          `GET /page/${customPageIds.everything}/components?skip=${skip}&limit=${limit}`,
          onPremium,
        )
      ).body.components;
    const whole = await page(0, 100);
    // Shows that the limit of 100 cut nothing off, so the slices are compared with the complete
    // page.
    expect(whole.count).toBe(whole.data.length);
    // Six slices of five cover 30 rows. A page that grows beyond that needs a further skip here,
    // or the comparison fails.
    const slices = await Promise.all([0, 5, 10, 15, 20, 25].map((skip) => page(skip)));
    expect(slices.flatMap(({ data }) => data)).toEqual(whole.data);
  });

  it('lead only to pages and collections that exist', async () => {
    const { ask } = setUp();
    for (const id of Object.values({ ...pageIds, ...customPageIds })) {
      const { body } = await ask<PageAnswer>(`GET /page/${id}/components?limit=100`, onPremium);
      for (const { link } of body.components.data.map((row) => row.body)) {
        // Rows without a link lead nowhere and are skipped. The others have one of the two forms
        // that linkOf makes: a collection under its own id, or a custom page.
        if (!link) continue;
        const call =
          link.type === 'COLLECTION' ? `GET /collection/${link.uuid}` : `GET /page/${link.uuid}/components`;
        expect(await ask(call, onPremium)).toMatchObject({ status: 200 });
      }
    }
  });

  it('bring up what interests the profile', async () => {
    const { ask } = setUp();
    // A smaller index is nearer the top of the page. The row has to be on the page of both
    // profiles, because findIndex gives -1 for a missing one, which would count as higher than the
    // top.
    const position = async (who: Who) => {
      const { body } = await ask<PageAnswer>(`GET /page/${pageIds.home}/components?limit=100`, who);
      return body.components.data.findIndex((row) => row.body.title === 'True stories, well told');
    };
    expect(await position(onStandard)).toBeLessThan(await position(withoutPlan));
  });
});

describe('search', () => {
  // Only the first hit is compared, so each case also fixes the rank of the match; further hits
  // may follow it.
  it.each([
    ['a name without its accents', { query: 'swieci' }, 'gravel-saints'],
    ['a word within a name', { query: 'odra' }, 'night-train-to-odra'],
    ['a typed apostrophe', { query: "kepler's" }, 'keplers-children'],
    ['a name without its signs', { query: 'salt thunder' }, 'salt-and-thunder'],
    ['an episode', { query: 'countdown' }, 'rocket-otters'],
    ['a word of a description', { query: 'tiara' }, 'nobody-leaves-hotel-aurora'],
  ])('finds %s', async (_, query, expected) => {
    expect((await setUp().find(query))[0]).toBe(expected);
  });

  // An empty query finds every title, so a query with nothing left to search for mustn't be
  // treated as an empty one.
  it('finds nothing for signs alone', async () => {
    expect(await setUp().find({ query: '%' })).toEqual([]);
  });

  it('finds people, and puts names before descriptions', async () => {
    const { find } = setUp();
    // Sorted before comparing, because only who is found matters here, not the order among them.
    expect((await find({ query: 'Zawilec' })).sort()).toEqual([
      'blue-hour-warsaw',
      'honey-for-the-winter',
      'night-train-to-odra',
      'the-last-ferry-north',
    ]);
    const found = await find({ query: 'winter' });
    expect(found[0]).toBe('honey-for-the-winter');
    expect(found).toContain('salt-and-thunder');
  });

  it('narrows by every filter and sorts in the viewer’s language', async () => {
    const { ask, find } = setUp();
    const scienceFiction = await find({ genres: ['Science fiction'] });
    const darkOnes = await find({ genres: ['Science fiction'], moods: ['Dark'] });
    // More than none but fewer than before: this shows that the second filter narrows the first
    // instead of replacing or widening it.
    expect(darkOnes.length).toBeGreaterThan(0);
    expect(darkOnes.length).toBeLessThan(scienceFiction.length);
    expect(await find({ audios: ['hi'] })).toEqual(['monsoon-letters']);

    const { body } = await ask<{ hits: Asset[] }>(
      'POST /search/search',
      { ...onPremium, lang: 'pl' },
      { limit: 100, sortField: 'NAME', sortOrder: 'DESC' },
    );
    const names = body.hits.map(({ name }) => name);
    // The arguments are swapped for descending order, and the Polish collation places letters such
    // as ł where a Polish reader expects them. The copy is needed because sort changes its array,
    // which would make the comparison pass for any order.
    expect(names).toEqual([...names].sort((a, b) => b.localeCompare(a, 'pl')));
    const years = (
      await ask<{ hits: Asset[] }>('POST /search/search', onPremium, { sortField: 'YEAR', sortOrder: 'DESC' })
    ).body.hits.map(({ year }) => year);
    expect(years[0]).toBe(2027);
  });

  it('pages through the same order and tells the total', async () => {
    const { ask, find } = setUp();
    const { body } = await ask<{ hits: Asset[]; total: number }>('POST /search/search', onPremium, {
      limit: 10,
      offset: 50,
    });
    const all = await find({});
    expect(body.total).toBe(all.length);
    // Offset 50 with limit 10 means positions 50 to 59. The total counts all hits, not the ten
    // sent, and being equal to all.length it also shows that find wasn't cut short.
    expect(body.hits.map(({ id }) => id)).toEqual(all.slice(50, 60));
  });
});

describe('progress', () => {
  // A progress report for an episode of the same show. All share the rootId, which is what makes
  // them compete for one place.
  const item = (currentSecond: number, event = 'PROGRESSED', finished = false) => ({
    rootId: 'tidewrack',
    parentId: 'tidewrack-s1',
    currentSecond,
    finished,
    event,
  });

  it('keeps one place for each show: the episode saved last', async () => {
    const { ask, wait } = setUp();
    await ask('POST /favorites/watching/chalk', onPremium, { currentSecond: 12, event: 'CLOSED' });
    await ask('POST /favorites/watching/tidewrack-s1e1', onPremium, item(50, 'FINISHED', true));
    // Starting the next episode moves the show's place from s1e1 to s1e2, though only one second
    // has been played.
    await ask('POST /favorites/watching/tidewrack-s1e2', onPremium, item(1, 'NEXT_INITIALIZED'));
    const places = async () =>
      (await ask<{ assetUuid: string }[]>('GET /favorites/watching', onPremium)).body.map(
        ({ assetUuid }) => assetUuid,
      );
    expect(await places()).toEqual(['tidewrack-s1e2', 'chalk']);
    expect((await ask('GET /favorites/watching/tidewrack', onPremium)).body).toMatchObject({
      assetUuid: 'tidewrack-s1e2',
      rootId: 'tidewrack',
    });

    // The clock stands still otherwise, so this gives the next save a later time than the earlier
    // ones. Going back to s1e1 must then win over s1e2, although it comes earlier in the show.
    wait(1000);
    await ask('POST /favorites/watching/tidewrack-s1e1', onPremium, item(20));
    expect(await places()).toEqual(['tidewrack-s1e1', 'chalk']);
  });

  it('answers 404 for what was never watched', async () => {
    expect(await setUp().ask('GET /favorites/watching/chalk', onPremium)).toMatchObject({ status: 404 });
  });

  // Asks for playback as the premium viewer and gives the list of sources. What is passed as more
  // joins the query string, so it has to begin with an ampersand.
  const sources = async ({ ask }: ReturnType<typeof setUp>, id: string, content = 'main', more = '') =>
    (await ask<Playback[]>(`POST /asset/${id}/playback?contentId=${id}-${content}${more}`, onPremium, play))
      .body;

  // A saved place at second 31 is where playback goes on. Offline playback starts at 0 in spite of
  // it, and so does an episode that was finished at second 52.
  it('decides where playback begins', async () => {
    const server = setUp();
    const first = async (id: string) => (await sources(server, id))[0]?.playlist[0];
    expect(await first('tidewrack-s1e1')).toMatchObject({ type: 'PLAY_CONTENT', start: 0 });
    await server.ask('POST /favorites/watching/tidewrack-s1e1', onPremium, item(31));
    expect(await first('tidewrack-s1e1')).toMatchObject({ type: 'PLAY_CONTENT', start: 31 });
    expect((await sources(server, 'tidewrack-s1e1', 'main', '&playing=offline'))[0]?.playlist[0]?.start).toBe(
      0,
    );
    await server.ask('POST /favorites/watching/tidewrack-s1e1', onPremium, item(52, 'FINISHED', true));
    expect(await first('tidewrack-s1e1')).toMatchObject({ start: 0 });
  });

  // The title has breaks at 0 and 30, each ten seconds long. Going on at 22 still plays the
  // opening break, then content from 22, the break at 30 and content from 40. At 45 the second
  // break is already past and is left out.
  it.each([
    [0, ['ADS 0', 'CONTENT 10', 'ADS 30', 'CONTENT 40']],
    [22, ['ADS 0', 'CONTENT 22', 'ADS 30', 'CONTENT 40']],
    [45, ['ADS 0', 'CONTENT 45']],
  ])('goes on at second %s between the advertisements', async (currentSecond, expected) => {
    const server = setUp();
    await server.ask('POST /favorites/watching/salt-and-thunder', onPremium, {
      currentSecond,
      event: 'CLOSED',
    });
    const [dash, hls] = await sources(server, 'salt-and-thunder');
    // Cuts off "PLAY_", so that PLAY_CONTENT with start 22 reads "CONTENT 22".
    expect(dash?.playlist.map(({ type, start }) => `${type.slice(5)} ${start}`)).toEqual(expected);
    expect([dash?.type, hls?.type]).toEqual(['DASH', 'HLS']);
  });
});

it('finds the next episode, across seasons too', async () => {
  const { ask } = setUp();
  const next = async (id: string) => (await ask(`GET /asset/${id}/watch`, onPremium)).body;
  expect(await next('tidewrack-s1e1')).toEqual({ nextAsset: { uuid: 'tidewrack-s1e2' } });
  // Episode 5 is the last of its season, so the first of season 2 follows. After s2e4 the show is
  // over and the answer has no nextAsset; toEqual would also accept one that is undefined.
  expect(await next('tidewrack-s1e5')).toEqual({ nextAsset: { uuid: 'tidewrack-s2e1' } });
  expect(await next('tidewrack-s2e4')).toEqual({});
});
