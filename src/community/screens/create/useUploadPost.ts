import { useState } from 'react';
import type { Observed } from '@/platform/observed';
import type { TemporaryPost } from '../../client/CXFeedClient';
import type { WithSetters } from '../withSetters';

interface PostUploadState {
  postUploading: boolean;
  /** A post whose upload didn't finish. */
  temporaryPost?: TemporaryPost;
}

export interface PostUpload extends WithSetters<PostUploadState> {
  /** In per cent, over all files. */
  uploadProgress: Observed<number>;
  postAdd(): Promise<unknown>;
  addTemporaryPost(): Promise<unknown>;
  abortRetry(): Promise<void>;
}

interface Options {
  /** Only the feed itself uploads; the other screens have a provider of their own. */
  isUploader: boolean;
  /** The new post stands on top of the feed. */
  onPosted(): void;
}

// Stands in until posts are written: nothing is uploaded.
export function useUploadPost(_: Options): PostUpload {
  const [postUploading, setPostUploading] = useState(false);
  const [temporaryPost, setTemporaryPost] = useState<TemporaryPost>();
  const nothing = async () => {};
  return {
    postUploading,
    setPostUploading,
    temporaryPost,
    setTemporaryPost,
    uploadProgress: { current: () => 0, subscribe: () => () => {} },
    postAdd: nothing,
    addTemporaryPost: nothing,
    abortRetry: nothing,
  };
}
