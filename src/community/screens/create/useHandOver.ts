/*
 * Checks the connection, stores the post on the device and then dispatches it for upload. The
 * result tells the caller whether the post was taken: after false nothing has been stored, and the
 * form should keep its content.
 */
import { dialog } from '@/platform/dialog';
import { network } from '@/platform/network';
import { NO_CONNECTION } from '../../client/constants';
import type { CXFeedPostAttachment } from '../../client/requests';
import { setUploadAttachments } from '../../store/actions';
import { convertToTemporaryPost, joinAttachments } from '../../store/attachments';
import { useFeedStore } from '../../store/ContextProvider';
import type { CXComposedPoll } from '../../store/records';

/** Gives a new post to the feed, which uploads it. Until it has arrived, the device keeps it. */
export function useHandOver() {
  const { client, dispatch } = useFeedStore();

  return async function handOver(
    mediaAttachmentData: CXFeedPostAttachment[],
    linkAttachmentData: CXFeedPostAttachment[],
    text: string,
    heading: string,
    topics: string[],
    poll?: CXComposedPoll,
    isAnonymous?: boolean,
    metaData?: Record<string, unknown>,
  ) {
    // Only a definite false stops the post; an unknown state counts as connected.
    if ((await network.isConnected()) === false) {
      dialog.show({ title: '', message: NO_CONNECTION });
      return false;
    }
    const attachments = joinAttachments(mediaAttachmentData, linkAttachmentData, poll, metaData);
    const post = convertToTemporaryPost(attachments, heading, text, topics, isAnonymous);
    // Stored before the upload is dispatched, so a page closed midway leaves the post to be
    // offered again.
    await client.saveTemporaryPost(post);
    const postContentData = text.trim();
    // Ties the upload to the stored post.
    const { tempId } = post;
    dispatch(
      setUploadAttachments({
        mediaAttachmentData,
        linkAttachmentData,
        postContentData,
        heading,
        topics,
        poll,
        metaData,
        isAnonymous,
        tempId,
      }),
    );
    // Comes last, when the poll has already been passed on.
    dispatch({ type: 'CLEAR_POLL' });
    return true;
  };
}

export type HandOver = ReturnType<typeof useHandOver>;
