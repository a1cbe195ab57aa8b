/*
 * Runs the conversions on sample answers, whole ones and damaged ones, and compares the records
 * that come out. Two threads run through the cases: data must survive the way to the view and
 * back, and a member that can't be read must not take its neighbours with it.
 */
import { activity, anna, comment, poll, post } from '../client/samples';
import type { ServedAttachment, ServedPost } from '../client/served';
import { convertImageVideoMetaData, convertPollMetaData } from './attachments';
import { convertNotificationsFeed, convertSingleFeedPost, convertToCXCommentViewData } from './convert';

/**
 * Authors are looked up by `uuid`, so the sample post and comment have to carry Anna's for her
 * name to appear.
 */
const users = { [anna.uuid]: anna };

test('a post brings its author, its poll, its top comment and its comments with their replies', () => {
  // The attachment holds only the poll's id; title and options come from `widgets` under that id.
  const attachments = [{ attachmentType: 6, attachmentMeta: { entityId: poll.id } }];
  const reply = { ...comment, id: 'reply1', level: 1 };
  const shown = convertSingleFeedPost({
    post: { ...post, attachments, replies: [{ ...comment, commentsCount: 1, replies: [reply] }] },
    users,
    widgets: { [poll.id]: poll },
    filteredComments: { [comment.id]: comment },
  });
  expect(shown).toMatchObject({
    user: { name: 'Anna' },
    filteredComments: { id: comment.id },
    attachments: [{ attachmentMeta: { id: poll.id, title: 'The best season?', toShowResults: true } }],
    replies: [{ repliesCount: 1, replies: [{ parentId: comment.id, user: { name: 'Anna' } }] }],
  });
  // The way back, as for a post that is edited: the poll keeps its id, and its options shrink to
  // their texts.
  expect(convertPollMetaData(shown.attachments[0]!.attachmentMeta).attachmentMeta).toMatchObject({
    entityId: poll.id,
    options: ['The first', 'The second'],
  });
});

test('a comment is the same alone as with its post, so that its replies find it', () => {
  // A number where text is due. Alone, the reply takes its parent from `parentComment`; within the
  // post it gets the id of the comment around it. Both have to end as the same string, or the
  // reply wouldn't be found under its comment.
  const id = 1046 as unknown as string;
  const numbered = { ...comment, id, replies: [{ ...comment, id: 'reply1', parentComment: { id } }] };
  const [shown] = convertSingleFeedPost({ post: { ...post, replies: [numbered] }, users }).replies;
  expect(convertToCXCommentViewData(numbered, users)).toEqual(shown);
  expect(convertToCXCommentViewData(numbered.replies[0]!, users)).toEqual(shown?.replies[0]);
});

test('what the service left out costs nothing else', () => {
  // The attachment has no meta at all, which must give an empty id and not an exception.
  const bare = { id: post.id, uuid: post.uuid, attachments: [{ attachmentType: 1 }] };
  expect(convertSingleFeedPost({ post: bare as ServedPost })).toMatchObject({
    text: '',
    topics: [],
    menuItems: [],
    attachments: [{ attachmentType: 1, attachmentMeta: { id: '' } }],
    replies: [],
    user: { sdkClientInfo: {} },
    filteredComments: undefined,
  });
  const [shown] = convertNotificationsFeed({ activities: [{ ...activity, actionBy: [] }] });
  expect(shown?.activityByUser.name).toBeUndefined();
});

test('what a member’s plain call can send costs no more than itself', () => {
  const option = poll.cxMeta.options[0]!;
  // 500 options are cut to 10, and the 0 is read as `false`.
  const cxMeta = { ...poll.cxMeta, toShowResults: 0 as unknown as boolean, options: Array(500).fill(option) };
  // The number becomes '5' and the object is dropped, while the title stays.
  const ogTags = { title: 'The last ferry', url: 5, description: { text: 'It leaves at nine' } };
  const attachments = [
    { attachmentType: 4, attachmentMeta: { name: {}, ogTags } },
    'not an attachment',
    { attachmentType: 6, attachmentMeta: { entityId: poll.id } },
  ] as unknown as ServedAttachment[];
  const topics = ['1', '2', '1', '1'];
  const shown = convertSingleFeedPost({
    post: { ...post, topics, attachments },
    users: { [post.uuid]: { ...anna, name: { first: 'Anna' } as unknown as string } },
    widgets: { [poll.id]: { ...poll, cxMeta } },
  });
  expect(shown.topics).toEqual(['1', '2']);
  expect(shown.user).not.toHaveProperty('name');
  // Three attachments went in; the one that is a mere string is left out and the others keep their
  // order.
  expect(shown.attachments.map(({ attachmentMeta }) => attachmentMeta)).toEqual([
    { id: '', ogTags: { title: 'The last ferry', url: '5' } },
    expect.objectContaining({ options: Array(10).fill(option), toShowResults: false }),
  ]);
});

// 12.6 seconds are rounded to 13. An infinite length counts as 0, so there only the type still
// tells that it is a film.
test.each([
  ['a picture', { type: 'image/png' }, 1, 0],
  ['a film', { type: 'video/mp4', duration: 12.6 }, 2, 13],
  ['a recording whose length can’t be read', { type: 'video/webm', duration: Infinity }, 2, 0],
])('%s to send', (_, media, attachmentType, duration) => {
  const [attachment] = convertImageVideoMetaData([{ uri: 'file:///a', fileName: 'a', ...media }]);
  expect(attachment).toMatchObject({ attachmentType, attachmentMeta: { url: 'file:///a', duration } });
});
