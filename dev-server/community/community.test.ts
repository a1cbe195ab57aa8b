/*
 * Tests the community's API by sending requests to a backend in the same process and reading the
 * answers as a client would. Each `setUp` makes a backend with its own clock, so no test depends
 * on another. `signIn` gives a function that asks on behalf of one member, and most tests let two
 * or three members act on the same post, poll or session and compare what each of them gets to
 * see.
 */
import { createBackend } from '../backend.ts';
import type { Failure } from '../types.ts';
import { POLL } from './polls.ts';
import { COMMUNITY_KEY } from './tokens.ts';

// biome-ignore lint/suspicious/noExplicitAny: answers are read as a client reads them
type Data = any;

const MINUTE = 60 * 1000;
const ANNA = 'profile-anna';
const MAREK = 'profile-marek';
const INES = 'member-ines';

function setUp() {
  // The clock stands still until `pass` moves it, so tokens and polls run out exactly when a test
  // wants them to.
  let time = Date.UTC(2027, 0, 15, 18);
  const backend = createBackend({ now: () => time });
  const ask = async (call: string, body?: object, headers: Record<string, string> = {}) => {
    // A call is written as “METHOD /path” and split at its spaces, so a space within a path has to
    // be encoded, as the search below does with `%20`.
    const [method = '', path = ''] = call.split(' ');
    return backend.handle({
      method,
      url: `/api/community${path}`,
      headers: { 'content-type': 'application/json', 'x-api-key': COMMUNITY_KEY, ...headers },
      body: JSON.stringify(body),
    });
  };
  /** Somebody's way to ask, which gives the `data` of good answers and the status of others. */
  async function signIn(uuid: string, user_name = '') {
    // The name may stay empty for members whom the community knows already; a new one is refused
    // without it.
    const answer = (await ask('POST /sdk/initiate', { uuid, user_name })) as Data;
    const headers = { authorization: `Bearer ${answer.body.data?.access_token}` };
    return async (call: string, body?: object): Promise<Data> => {
      // Good answers carry no status, hence the 200. A refusal comes back as a bare number, which
      // lets a test write `toBe(403)`; a good answer without `data` gives undefined.
      const { status = 200, body: envelope } = (await ask(call, body, headers)) as Data;
      return status < 300 ? envelope.data : status;
    };
  }
  const pass = (minutes: number) => {
    time += minutes * MINUTE;
  };
  return { backend, ask, signIn, pass, now: () => time };
}

describe('the seed', () => {
  it.each([
    [ANNA, 45],
    [MAREK, 44],
  ])('shows %s %i posts, each once and with all that it refers to', async (uuid, count) => {
    // Three pages of 20 have room for 60 posts, so the third is only partly filled: 45 come as 20,
    // 20 and 5. The set has the same size as the list only if no post is on two pages.
    const as = await setUp().signIn(uuid);
    const pages = await Promise.all(
      [1, 2, 3].map((page) => as(`GET /feed/universal?page=${page}&page_size=20`)),
    );
    const ids = pages.flatMap(({ posts }) => posts.map(({ id }: Data) => id));
    expect([ids.length, new Set(ids).size]).toEqual([count, count]);
    expect(pages[0].posts[0].is_pinned).toBe(true);
    for (const { posts, users, widgets, topics, filtered_comments: comments } of pages) {
      for (const post of posts) {
        const polls = post.attachments.filter((one: Data) => one.attachment_type === POLL);
        const top = comments[post.comment_ids[0]];
        // Whatever a post refers to is looked up in the same answer, and a missing record shows as
        // undefined, so one check covers authors, polls, topics and the first comment.
        const named = [
          users[post.uuid],
          ...polls.map((one: Data) => widgets[one.attachment_meta.entity_id]),
          ...post.topics.map((id: string) => topics[id]),
          ...(post.comments_count > 0 ? [top, users[top?.uuid]] : []),
        ];
        expect(named).not.toContain(undefined);
      }
    }
  });

  it('survives the change of keys that clients make', async () => {
    const as = await setUp().signIn(ANNA);
    const { users, widgets, filtered_comments, topics } = await as('GET /feed/universal?page_size=100');
    // These objects are keyed by id. A client that turns snake case into camel case would change
    // an id such as `a_b` as well, and then no longer find it.
    const keys = [users, widgets, filtered_comments, topics].flatMap(Object.keys);
    expect(keys.filter((key) => /_[a-z]/.test(key))).toEqual([]);
    const { activities } = await as('GET /feed/user/activity?page_size=100');
    const known = /^route:\/\/(post_detail\?post_id=\w+(&comment_id=\w+)?|create_post|feed\?type=universal)$/;
    // With its numbers replaced by N, an address shows just its form, so the 41 activities come
    // down to five. One activity deliberately falls outside the forms in `known`.
    const forms = activities.map(({ cta }: Data) => cta.replace(/\d+/g, 'N'));
    expect(activities).toHaveLength(41);
    expect(new Set(forms).size).toBe(5);
    expect(activities.filter(({ cta }: Data) => !known.test(cta))).toHaveLength(1);
  });
});

describe('who asks', () => {
  it('lets members in by their uuid, and new ones once they have a name', async () => {
    const { ask, signIn } = setUp();
    const tessa = { uuid: 'profile-tessa' };
    expect(await ask('POST /sdk/initiate', { ...tessa, user_name: '' })).toMatchObject({ status: 400 });
    // This request lacks a name as well, yet gets 403 and not 400: the key is checked first.
    expect(await ask('POST /sdk/initiate', tessa, { 'x-api-key': 'x' })).toMatchObject({ status: 403 });
    expect((await (await signIn(MAREK))('GET /community/member/state')).member).toMatchObject({
      name: 'Marek',
      state: 4,
    });
    const asTessa = await signIn(tessa.uuid, 'Tessa');
    await asTessa('PUT /community/member/profile', { name: 'Tessa B.', user_unique_id: tessa.uuid });
    // Signing in again sends an empty name, which must not overwrite the one set in the profile.
    expect((await (await signIn(tessa.uuid))('GET /community/member/state')).member.name).toBe('Tessa B.');
    expect(await asTessa('PUT /community/member/profile', { name: 'x', user_unique_id: ANNA })).toBe(403);
  });

  it('renews a session for as long as it lasts', async () => {
    const { ask, pass } = setUp();
    const answer = (await ask('POST /sdk/initiate', { uuid: ANNA })) as Data;
    const { access_token, refresh_token } = answer.body.data;
    const bearer = (token: string) => ({ authorization: `Bearer ${token}` });
    // A good answer has no status, so undefined below means that the token was accepted.
    const state = async (token: string) => (await ask('GET /sdk/initiate', undefined, bearer(token)))?.status;
    const refresh = async () => (await ask('POST /user/refresh', {}, bearer(refresh_token))) as Data;
    expect(await state(access_token)).toBeUndefined();
    // A refresh token is good for renewing only and doesn't open other calls.
    expect(await state(refresh_token)).toBe(401);

    // Sixteen minutes outlast the access token but not the refresh token.
    pass(16);
    expect(await state(access_token)).toBe(401);
    const renewed = (await refresh()).body.data.access_token;
    expect(await state(renewed)).toBeUndefined();

    // Logging out ends the access token that was just renewed too, not only the refresh token
    // named in the body.
    await ask('POST /user/logout', { refresh_token }, { ...bearer(renewed), 'x-device-id': 'phone' });
    expect([await state(renewed), (await refresh()).status]).toEqual([401, 401]);
  });

  it.each<[Failure['expires'], number | undefined]>([
    ['access', undefined],
    ['all', 401],
  ])('can have its tokens expire on purpose: %s', async (expires, refreshed) => {
    const { backend, ask, signIn } = setUp();
    // Asked for separately because `signIn` keeps its tokens to itself, and the refresh token is
    // needed further down.
    const answer = (await ask('POST /sdk/initiate', { uuid: ANNA })) as Data;
    const as = await signIn(ANNA);
    backend.fail('* /community/*', { expires, times: 1 });
    expect(await as('GET /feed/universal')).toBe(401);
    // The failure is set for one call, yet the second is refused as well: the tokens themselves
    // have expired. Only a new sign-in at the end helps in both cases.
    expect(await as('GET /feed/topic')).toBe(401);
    const authorization = `Bearer ${answer.body.data.refresh_token}`;
    expect((await ask('POST /user/refresh', {}, { authorization }))?.status).toBe(refreshed);
    expect(await (await signIn(ANNA))('GET /feed/topic')).toHaveProperty('topics');
  });
});

describe('posts', () => {
  // Gives undefined when the member's feed lacks the post, which is how the tests see that it is
  // hidden. A size of 100 is the largest page there is.
  const findPost = async (as: Data, text: string) =>
    (await as('GET /feed/universal?page_size=100')).posts.find((post: Data) => post.text.includes(text));

  it('count the same everywhere, whatever is done', async () => {
    const { signIn } = setUp();
    const [asAnna, asMarek] = [await signIn(ANNA), await signIn(MAREK)];
    const { post } = await asMarek('POST /feed/post', { text: 'Hello', temp_id: '-1' });
    const path = `/feed/post/${post.id}`;
    // Compares the numbers on the post with the lists behind them, then gives the likes, whether
    // Anna likes it, and the replies of each comment. `[1, true, 1]` is thus one like, by Anna,
    // and one comment with one reply.
    const counts = async () => {
      const { post: now } = await asAnna(`GET ${path}?page=1&page_size=10`);
      const { total_count } = await asAnna(`GET ${path}/like`);
      expect([now.likes_count, now.comments_count]).toEqual([total_count, now.replies.length]);
      return [total_count, now.is_liked, ...now.replies.map(({ comments_count }: Data) => comments_count)];
    };

    await asAnna(`PUT ${path}/like`);
    const { comment } = await asAnna(`POST ${path}/comment`, { text: 'First', temp_id: '-2' });
    expect(comment).toMatchObject({ temp_id: '-2', level: 0, menu_items: [{ id: 8 }, { id: 6 }] });
    const { comment: reply } = await asMarek(`POST ${path}/comment/${comment.id}/comment`, {
      text: 'Second',
    });
    expect(reply).toMatchObject({ level: 1, parent_comment: { id: comment.id } });
    expect(await counts()).toEqual([1, true, 1]);

    await asAnna(`DELETE ${path}/comment/${reply.id}`, { reason: 'Others' });
    // The same call as the first like, which now takes it back. The comment is still there without
    // its reply, hence the last 0.
    await asAnna(`PUT ${path}/like`);
    expect(await counts()).toEqual([0, false, 0]);
    await asMarek(`DELETE ${path}/comment/${comment.id}`);
    expect(await counts()).toEqual([0, false]);
    await asMarek(`DELETE ${path}`);
    expect(await asAnna(`GET ${path}`)).toBe(404);
  });

  it('come once, even when they are sent again, as do comments and replies', async () => {
    const { backend, signIn } = setUp();
    const as = await signIn(MAREK);
    // The first send loses its answer and rejects. The second repeats the same `temp_id`, as a
    // client does that can't know whether the first arrived.
    const sendTwice = async (path: string) => {
      const send = () => as(`POST ${path}`, { text: 'Only once', temp_id: '-7' });
      backend.fail(`POST /community${path}`, { lostAnswer: true, times: 1 });
      await expect(send()).rejects.toThrow();
      return send();
    };
    const { post } = await sendTwice('/feed/post');
    const { posts } = await as('GET /search/post?search=only%20ONCE&search_type=text');
    expect(posts.map(({ id }: Data) => id)).toEqual([post.id]);
    const { comment } = await sendTwice(`/feed/post/${post.id}/comment`);
    const { comment: reply } = await sendTwice(`/feed/post/${post.id}/comment/${comment.id}/comment`);
    // Read from the state, where a duplicate couldn't be hidden by an answer. `toMatchObject`
    // compares the length of arrays too, so this allows one comment with one reply and no more.
    const comments = backend.state.community.posts[0]?.comments ?? [];
    expect(comments).toMatchObject([{ id: comment.id, replies: [{ id: reply.id }] }]);
  });

  it('can be changed by their authors, and put away by managers', async () => {
    const { signIn } = setUp();
    const [asAnna, asMarek] = [await signIn(ANNA), await signIn(MAREK)];
    const { id } = await findPost(asMarek, 'Finished the second season');
    for (const call of ['PUT', 'DELETE'])
      expect(await asMarek(`${call} /feed/post/${id}`, { text: 'x' })).toBe(403);
    for (const deed of ['pin', 'hide']) expect(await asMarek(`PUT /feed/post/${id}/${deed}`)).toBe(403);

    await asAnna(`PUT /feed/post/${id}/hide`);
    expect(await findPost(asMarek, 'Finished the second season')).toBeUndefined();
    // A hidden post is 404 for Marek, as if it didn't exist, while Anna still finds it, marked as
    // hidden.
    expect(await asMarek(`GET /feed/post/${id}`)).toBe(404);
    expect(await findPost(asAnna, 'Finished the second season')).toMatchObject({
      is_hidden: true,
      menu_items: [{ id: 4 }, { id: 2 }, { id: 13 }, { id: 1 }],
    });
  });

  it('keep the names of those who want none', async () => {
    const { signIn } = setUp();
    const post = await findPost(await signIn(INES), 'famous harbour scene');
    // Ines gets a substitute uuid, whereas Marek, who wrote the post, sees his own.
    expect(post).toMatchObject({ uuid: 'cx-anonymous-user', is_anonymous: true });
    expect(await findPost(await signIn(MAREK), 'famous harbour scene')).toMatchObject({ uuid: MAREK });
  });

  // `__proto__` is a name that a lookup in a plain object finds without anybody having stored it.
  // The last row nests a thousand objects, built as JSON text because nobody could write them out.
  it.each([
    ['a picture that never left the device', 1, { url: 'blob:http://localhost/1' }],
    ['a poll that nobody has opened', POLL, { entity_id: '__proto__' }],
    ['what no answer can hold', 5, JSON.parse('{"meta":'.repeat(1000) + 1 + '}'.repeat(1000))],
  ])('refuse %s', async (_, attachment_type, attachment_meta) => {
    const as = await setUp().signIn(MAREK);
    const attachments = [{ attachment_type, attachment_meta }];
    // The empty text isn't the reason for the refusal: `openPoll` below sends one too, and its
    // post is taken.
    expect(await as('POST /feed/post', { text: '', attachments })).toBe(400);
  });
});

describe('polls', () => {
  // Anna opens the poll and Marek votes. The rules given replace the defaults, which are an
  // instant poll with exactly one choice that ends in ten minutes.
  async function openPoll(rules: object) {
    const { signIn, pass, now } = setUp();
    const [asAnna, asMarek] = [await signIn(ANNA), await signIn(MAREK)];
    const attachment_meta = {
      title: 'Well?',
      options: ['a', 'b', 'c'],
      expiry_time: now() + 10 * MINUTE,
      poll_type: 'instant',
      multiple_select_state: 'exactly',
      multiple_select_number: 1,
      ...rules,
    };
    const attachments = [{ attachment_type: POLL, attachment_meta }];
    const { post, widgets } = await asAnna('POST /feed/post', { text: '', attachments });
    // The new post has one poll and nothing else, so the first key among the widgets is the poll's
    // id.
    const [id = ''] = Object.keys(widgets);
    const read = async (as = asMarek) => (await as(`GET /feed/post/${post.id}`)).widgets[id]._cx_meta;
    // Options are numbered from 1, so `vote(1)` chooses “a”.
    const vote = (...places: number[]) =>
      asMarek(`PUT /poll/${id}/vote`, { poll_id: id, votes: places.map((place) => `${id}o${place}`) });
    return { asAnna, asMarek, id, read, vote, pass };
  }

  // Each row has a rule, its number, a choice that breaks it and one that keeps it. In the last
  // row the count is right, but the poll has no fourth option.
  it.each([
    ['exactly', 2, [1], [1, 2]],
    ['at_max', 2, [1, 2, 3], [1]],
    ['at_least', 2, [1], [1, 2, 3]],
    ['exactly', 1, [4], [3]],
  ])('take %s %i', async (multiple_select_state, multiple_select_number, wrong, right) => {
    const { vote, read } = await openPoll({ multiple_select_state, multiple_select_number });
    expect(await vote(...wrong)).toBe(400);
    // The refused vote must leave no trace: results show only after a vote that counts.
    expect((await read()).to_show_results).toBe(false);
    expect(await vote(...right)).toBeUndefined();
    const { options } = await read();
    // For the choice `[1, 2]` this expects the counts 1, 1 and 0.
    expect(options.map(({ vote_count }: Data) => vote_count)).toEqual(
      [1, 2, 3].map((at) => Number(right.includes(at))),
    );
    // A vote in an instant poll is final, even when it is the same again.
    expect(await vote(...right)).toBe(400);
  });

  it('keep deferred results to themselves until the end', async () => {
    const { vote, read, pass, asAnna, id } = await openPoll({ poll_type: 'deferred' });
    await vote(1);
    // In a deferred poll a second vote replaces the first. Marek sees his choice move to the
    // second option, but its count still reads 0.
    await vote(2);
    const [first, second] = (await read()).options;
    expect([first.is_selected, second.is_selected, second.vote_count]).toEqual([false, true, 0]);
    expect(await asAnna(`GET /poll/${id}/vote?votes=${second.id}`)).toBe(403);
    // Past the ten minutes of the poll, yet short enough for both sessions to go on working.
    pass(11);
    expect((await read()).options[1]).toMatchObject({ vote_count: 1, percentage: 100 });
    expect(await asAnna(`GET /poll/${id}/vote?votes=${second.id}`)).toMatchObject({
      votes: [{ users: [MAREK] }],
    });
    expect(await vote(1)).toBe(400);
  });

  it('take new options where they may', async () => {
    const { asMarek, id, read } = await openPoll({ allow_add_option: true });
    const add = (text: string) => asMarek(`PUT /poll/${id}`, { poll_id: id, text });
    // The second “d” is refused as a duplicate and the last for being blank.
    expect([await add('d'), await add('d'), await add(' ')]).toEqual([{}, 400, 400]);
    expect((await read()).options[3]).toMatchObject({ text: 'd', uuid: MAREK });
  });
});

it('tells members what others did, on their devices too, and takes a like back', async () => {
  const { backend, ask, signIn } = setUp();
  const [asAnna, asMarek, asInes] = [await signIn(ANNA), await signIn(MAREK), await signIn(INES)];
  const answer = (await ask('POST /sdk/initiate', { uuid: MAREK })) as Data;
  // The phone needs a request with a device id, which the functions from `signIn` don't send.
  const headers = { authorization: `Bearer ${answer.body.data.access_token}`, 'x-device-id': 'phone' };
  await ask('POST /user/device/push', { token: 'push-1' }, headers);
  const received: Data[] = [];
  backend.pushes.listen('push-1', ({ data }) => received.push(data));
  // Nobody registers this token, so anything that arrives here is a mistake and would upset the
  // length checked below.
  backend.pushes.listen('push-2', () => received.push('somebody else’s'));
  const unread = async () => (await asMarek('GET /feed/user/activity/unread_count')).count;
  // The seed already has activities, so the counts below are compared with this one and not with
  // 0.
  const before = await unread();

  const { post } = await asMarek('POST /feed/post', { text: 'Hello' });
  const like = `PUT /feed/post/${post.id}/like`;
  // Marek likes his own post, which must tell nobody.
  await asMarek(like);
  expect(await unread()).toBe(before);
  await asAnna(like);
  await asInes(like);
  const { activities } = await asMarek('GET /feed/user/activity');
  expect(activities[0]).toMatchObject({
    activity_text: '<<Ines Duarte|route://user_profile/member-ines>> and 1 other liked your post: “Hello”',
    action_by: [ANNA, INES],
    cta: `route://post_detail?post_id=${post.id}`,
    is_read: false,
  });
  // Both likes are taken back, and the activity they shared goes with the second.
  await asAnna(like);
  await asInes(like);
  expect(await unread()).toBe(before);

  const { comment } = await asAnna(`POST /feed/post/${post.id}/comment`, { text: 'Hi' });
  expect(received.at(-1)).toEqual({
    sender: 'corvex',
    title: 'Anna',
    sub_title: 'Anna commented on your post: “Hi”',
    route: `route://post_detail?post_id=${post.id}&comment_id=${comment.id}`,
  });
  // One message for Anna's like and one for her comment. Ines's like joined an unread activity and
  // sent none.
  expect(received).toHaveLength(2);
  const [newest] = (await asMarek('GET /feed/user/activity')).activities;
  await asMarek(`POST /feed/user/activity/${newest.id}/mark_read`);
  expect(await unread()).toBe(before);
});
