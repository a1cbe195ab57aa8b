import { useCallback, useEffect, useRef, useState } from 'react';
import { createObservable, type Observed } from '@/common/observed';
import { useEffectEvent } from '@/common/useEffectEvent';
import { otherPages } from '@/platform/otherPages';
import type { TemporaryPost } from '../../client/CXFeedClient';
import { hasFailed } from '../../client/CXFeedResponse';
import { SOMETHING_WENT_WRONG } from '../../client/constants';
import { mentionToRouteConverter } from '../../client/mentions';
import { messages } from '../../client/messages';
import { addPost, setUploadAttachments, showToastMessage } from '../../store/actions';
import { convertToTemporaryPost, joinAttachments } from '../../store/attachments';
import { useAppSelector, useFeedStore } from '../../store/ContextProvider';
import type { CXStoreState } from '../../store/state';
import { useCXFeed } from '../startup/CXFeedContext';
import type { WithSetters } from '../withSetters';
import { copyFiles, lacksCopy, uploadAttachments } from './uploadAttachments';

interface PostUploadState {
  postUploading: boolean;
  /** A post whose upload didn't finish. */
  temporaryPost?: TemporaryPost;
}

export interface PostUpload extends WithSetters<PostUploadState> {
  /** In per cent, over all files. */
  uploadProgress: Observed<number>;
  /** Sends the post that was just written. */
  postAdd(): Promise<unknown>;
  /** Sends the one that didn't arrive once more. */
  addTemporaryPost(): Promise<unknown>;
  abortRetry(): Promise<void>;
  /** Offers the post that the device keeps, once no other page is sending it. */
  findTemporaryPost(): Promise<void>;
}

interface Options {
  /** Only the feed itself uploads; the other screens have a provider of their own. */
  isUploader: boolean;
  /** The new post stands on top of the feed. */
  onPosted(): void;
}

const selectIsPostWritten = ({ createPost: post }: CXStoreState) =>
  [post.mediaAttachmemnts, post.linkAttachments, post.postContent, post.heading, post.topics].some(
    ({ length }) => length > 0,
  ) || !!post.poll;

/** Brings a written post to the service. Until it has arrived the device keeps it, and the viewer can try again. */
export function useUploadPost({ isUploader, onPosted }: Options): PostUpload {
  const { client, dispatch, getState } = useFeedStore();
  const uploadWork = `upload ${useCXFeed().userUniqueId}`;
  const isPostWritten = useAppSelector(selectIsPostWritten);
  const [postUploading, setPostUploading] = useState(false);
  const [temporaryPost, setTemporaryPost] = useState<TemporaryPost>();
  const [uploadProgress] = useState(() => createObservable(0));
  const isRunning = useRef(false);
  const ownId = useRef('');

  /** Copies take a while: the post itself is kept before. */
  async function keepFiles(post: TemporaryPost) {
    if (!post.attachments.some(lacksCopy)) return post;
    const kept = { ...post, attachments: await copyFiles(post.attachments) };
    await client.saveTemporaryPost(kept);
    return kept;
  }

  async function send({ attachments, text, heading, topics: topicIds, tempId, isAnonymous }: TemporaryPost) {
    const uploaded = await uploadAttachments(attachments, uploadProgress.set);
    return dispatch(
      addPost({
        attachments: uploaded,
        text: mentionToRouteConverter(text.trim()),
        heading,
        topicIds,
        tempId,
        isAnonymous,
      }),
    );
  }

  async function upload(written: TemporaryPost) {
    if (isRunning.current) return undefined;
    isRunning.current = true;
    uploadProgress.set(0);
    setPostUploading(true);
    const post = await keepFiles(written);
    const outcome = await send(post).catch((error: Error) => error);
    const isPosted = !hasFailed(outcome);
    if (isPosted) await client.deleteTemporaryPost(post);
    isRunning.current = false;
    setPostUploading(false);
    setTemporaryPost(isPosted ? undefined : post);
    dispatch(setUploadAttachments({}));

    if (isPosted) onPosted();
    const shared = post.isAnonymous ? messages.POST_UPLOADED_ANONYMOUSLY : messages.POST_UPLOADED;
    const message = isPosted ? shared : SOMETHING_WENT_WRONG;
    // Without a connection the viewer has been told.
    if (outcome) dispatch(showToastMessage({ isToast: true, message }));
    return outcome;
  }

  function postAdd() {
    const { createPost: written } = getState();
    const attachments = joinAttachments(
      written.mediaAttachmemnts,
      written.linkAttachments,
      written.poll,
      written.metaData,
    );
    const { heading, postContent, topics, isAnonymous, tempId } = written;
    const post = convertToTemporaryPost(attachments, heading, postContent, topics, isAnonymous);
    ownId.current = tempId || post.tempId;
    return upload({ ...post, tempId: ownId.current });
  }

  const start = useEffectEvent(postAdd);
  useEffect(() => {
    if (isUploader && isPostWritten) start();
  }, [isUploader, isPostWritten]);

  useEffect(() => {
    if (postUploading) return otherPages.beginWork(uploadWork);
  }, [postUploading, uploadWork]);

  const findTemporaryPost = useCallback(async () => {
    await otherPages.endOfWork(uploadWork);
    setTemporaryPost(await client.getTemporaryPost());
  }, [uploadWork, client]);
  useEffect(() => {
    if (isUploader) findTemporaryPost();
  }, [isUploader, findTemporaryPost]);

  async function addTemporaryPost() {
    if (!temporaryPost) return undefined;
    // One that was found on the device may have been sent from another page since.
    const { tempId } = temporaryPost;
    const isThere = tempId === ownId.current || (await client.getTemporaryPost())?.tempId === tempId;
    return isThere ? upload(temporaryPost) : findTemporaryPost();
  }

  return {
    postUploading,
    setPostUploading,
    temporaryPost,
    setTemporaryPost,
    uploadProgress,
    postAdd,
    addTemporaryPost,
    async abortRetry() {
      if (temporaryPost) await client.deleteTemporaryPost(temporaryPost);
      setTemporaryPost(undefined);
    },
    findTemporaryPost,
  };
}
