/*
 * Reports a finished post to the analytics as flat properties, drawn from the form's values:
 * mentions decoded from the text, attachments counted by type, the first link and the topics.
 */
import { CXFeedAnalytics, Events, Keys } from '../../client/analytics';
import {
  DOCUMENT_ATTACHMENT_TYPE,
  IMAGE_ATTACHMENT_TYPE,
  VIDEO_ATTACHMENT_TYPE,
} from '../../client/constants';
import { userTaggingDecoder } from '../../client/mentions';
import type { CreatePostContextValues } from './CreatePostContext';

const say = (isTrue: boolean) => (isTrue ? Keys.YES : Keys.NO);

/** Tells what a new post is made of. */
export function trackCreatedPost(post: CreatePostContextValues, predefinedTopics: string[]) {
  const { postContentText, formattedLinkAttachments, allAttachment, showTopics, mappedTopics } = post;
  const tagged = userTaggingDecoder(postContentText);
  const [link] = formattedLinkAttachments;
  const count = (type: number) =>
    allAttachment.filter(({ attachmentType }) => attachmentType === type).length;
  const images = count(IMAGE_ATTACHMENT_TYPE);
  const videos = count(VIDEO_ATTACHMENT_TYPE);
  const documents = count(DOCUMENT_ATTACHMENT_TYPE);
  // Topics given beforehand take the place of the chosen ones; the two aren't merged.
  const topics = predefinedTopics.length
    ? predefinedTopics
    : mappedTopics.map(({ id, name }) => ({ id, name }));

  // Counts go out as text and are left out at zero, since spreading false adds nothing. One
  // picture and no document give image_count "1" and a "no" for documents without a count.
  CXFeedAnalytics.track(Events.POST_CREATION_COMPLETED, {
    user_tagged: say(tagged.length > 0),
    ...(tagged.length > 0 && {
      tagged_user_count: `${tagged.length}`,
      tagged_user_uuid: tagged.map(({ route }) => route).join(', '),
    }),
    link_attached: say(!!link),
    ...(link && { link: link.attachmentMeta.ogTags?.url ?? '' }),
    image_attached: say(images > 0),
    ...(images > 0 && { image_count: `${images}` }),
    video_attached: say(videos > 0),
    ...(videos > 0 && { video_count: `${videos}` }),
    document_attached: say(documents > 0),
    ...(documents > 0 && { document_count: `${documents}` }),
    topics: showTopics ? topics : '',
  });
}
