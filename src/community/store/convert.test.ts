import { activity, anna, comment, poll, post } from '../client/samples';
import type { ServedPost } from '../client/served';
import { convertImageVideoMetaData, convertPollMetaData } from './attachments';
import { convertNotificationsFeed, convertSingleFeedPost } from './convert';

const users = { [anna.uuid]: anna };

test('a post brings its author, its poll, its top comment and its comments with their replies', () => {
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
  expect(convertPollMetaData(shown.attachments[0]!.attachmentMeta).attachmentMeta).toMatchObject({
    entityId: poll.id,
    options: ['The first', 'The second'],
  });
});

test('what the service left out costs nothing else', () => {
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

test.each([
  ['a picture', { type: 'image/png' }, 1, 0],
  ['a film', { type: 'video/mp4', duration: 12.6 }, 2, 13],
  ['a recording whose length can’t be read', { type: 'video/webm', duration: Infinity }, 2, 0],
])('%s to send', (_, media, attachmentType, duration) => {
  const [attachment] = convertImageVideoMetaData([{ uri: 'file:///a', fileName: 'a', ...media }]);
  expect(attachment).toMatchObject({ attachmentType, attachmentMeta: { url: 'file:///a', duration } });
});
