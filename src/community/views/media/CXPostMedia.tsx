/*
 * Shows what is attached to the post in the context. Two or more pictures and films go to
 * MediaPages, which lays them out as a carousel; otherwise Attachments picks a view by kind. Both
 * take their looks from the same media part of the theme and let useVideoProps decide how a film
 * starts, so films follow one rule in either layout.
 */
import { useNavigationState } from '@react-navigation/native';
import { View } from 'react-native';
import {
  DOCUMENT_ATTACHMENT_TYPE,
  IMAGE_ATTACHMENT_TYPE,
  LINK_ATTACHMENT_TYPE,
  POLL_ATTACHMENT_TYPE,
  VIDEO_ATTACHMENT_TYPE,
} from '../../client/constants';
import { FeedScreenNames } from '../../client/screenNames';
import { STYLES } from '../../client/theme';
import type { CXAttachmentViewData, CXPostViewData } from '../../store/records';
import { useCXPostContext } from '../card/CXPostContext';
import { CXImage } from '../kit/CXImage';
import { CXPostPollView } from '../poll/CXPostPollView';
import { CXCarousel } from './CXCarousel';
import { CXDocument } from './CXDocument';
import { CXLinkPreview } from './CXLinkPreview';
import { CXVideo } from './CXVideo';
import { useOpenCarousel } from './useOpenCarousel';

/**
 * These two kinds can become carousel pages. A picture and a document count as one medium, so such
 * a post goes to Attachments.
 */
const isMedia = ({ attachmentType: type }: CXAttachmentViewData) =>
  type === IMAGE_ATTACHMENT_TYPE || type === VIDEO_ATTACHMENT_TYPE;

/** What is attached to a post, below its text. */
export function CXPostMedia() {
  const { post } = useCXPostContext();
  const [first] = post.attachments;
  const media = post.attachments.filter(isMedia);
  const { postMediaStyle } = STYLES.$POST_LIST_STYLE.media ?? {};
  // Without attachments not even the padded box is drawn.
  if (!first) return null;
  return (
    <View style={[{ paddingTop: 15, paddingBottom: 5 }, postMediaStyle]}>
      {media.length > 1 ? <MediaPages media={media} /> : <Attachments attachments={post.attachments} />}
    </View>
  );
}

/** On a screen that was opened from the feed a film plays for itself, else only while its post is in view. */
function useVideoProps({ id: postId }: CXPostViewData) {
  const { mediaProps } = useCXPostContext();
  // The last route is the screen on top, so -2 is the one beneath it. With a single route there is
  // none, and the film counts as lying in the feed.
  const isOverFeed = useNavigationState(
    ({ routes }) => routes.at(-2)?.name === FeedScreenNames.UNIVERSAL_FEED,
  );
  const { autoPlay, videoInFeed } = mediaProps?.videoProps ?? {};
  // A false from the host is kept, since ?? replaces only null and undefined. With videoInFeed
  // true, a film that plays by itself waits until its post is in view.
  return { postId, autoPlay: autoPlay ?? true, videoInFeed: videoInFeed ?? !isOverFeed };
}

function MediaPages({ media }: { media: CXAttachmentViewData[] }) {
  const { post } = useCXPostContext();
  const video = useVideoProps(post);
  const host = STYLES.$POST_LIST_STYLE.media;
  return (
    <CXCarousel
      post={post}
      attachments={media}
      {...host?.carousel}
      imageItem={host?.image}
      videoItem={{ ...host?.video, ...video }}
    />
  );
}

function Attachments({ attachments }: { attachments: CXAttachmentViewData[] }) {
  const { post } = useCXPostContext();
  const video = useVideoProps(post);
  const openerOf = useOpenCarousel(post);
  const host = STYLES.$POST_LIST_STYLE.media;
  const of = (wanted: number) => attachments.filter(({ attachmentType }) => attachmentType === wanted);
  // At most one is found here, because posts with more went to MediaPages.
  const [medium] = attachments.filter(isMedia);
  const documents = of(DOCUMENT_ATTACHMENT_TYPE);
  const links = of(LINK_ATTACHMENT_TYPE);
  const [poll] = of(POLL_ATTACHMENT_TYPE);
  // A poll is drawn only when nothing else is attached. Links need a post of links alone: with one
  // picture and one link, 1 of 2 matches and no preview appears.
  const isOnly = attachments.length === 1;
  const { url = '', thumbnailUrl } = medium?.attachmentMeta ?? {};
  return (
    <>
      {medium?.attachmentType === IMAGE_ATTACHMENT_TYPE && (
        <CXImage {...host?.image} {...openerOf([medium], 0)} imageUrl={url} />
      )}
      {medium?.attachmentType === VIDEO_ATTACHMENT_TYPE && (
        <CXVideo
          {...host?.video}
          {...video}
          {...openerOf([medium], 0)}
          videoUrl={url}
          thumbnailUrl={thumbnailUrl}
          showMuteUnmute
        />
      )}
      {documents.length > 0 && <CXDocument {...host?.document} attachments={documents} />}
      {links.length === attachments.length && <CXLinkPreview {...host?.linkPreview} attachments={links} />}
      {poll && isOnly && (
        <View style={{ paddingHorizontal: 16 }}>
          <CXPostPollView item={poll.attachmentMeta} post={post} />
        </View>
      )}
    </>
  );
}
