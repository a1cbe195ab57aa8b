/*
 * Holds the attachments of a post that is being written and fills them from the platform's
 * pickers. Both ways of picking run through one guard, which lets a single selection go on at a
 * time and turns a failure into a toast. Picked files pass a size check and then a count check
 * before they are converted and appended to the state, with films compressed in between. The
 * attachment bar is hidden once files have been added.
 */
import { useRef, useState } from 'react';
import { mediaTools } from '@/platform/mediaTools';
import { pickers } from '@/platform/pickers';
import type { PickedMedia } from '@/platform/pickers/types';
import { CXFeedAnalytics, Events } from '../../client/analytics';
import {
  FILE_UPLOAD_IMAGE_SIZE_VALIDATION,
  FILE_UPLOAD_SIZE_VALIDATION,
  FILE_UPLOAD_VIDEO_SIZE_VALIDATION,
  MAX_FILE_SIZE,
  MAX_IMAGE_FILE_SIZE,
  MAX_VIDEO_FILE_SIZE,
  MEDIA_FETCH_ERROR,
  MEDIA_UPLOAD_COUNT_VALIDATION,
  MIN_FILE_SIZE,
} from '../../client/constants';
import { CommunityConfigs } from '../../client/holders';
import type { CXFeedPostAttachment } from '../../client/requests';
import { showToastMessage } from '../../store/actions';
import { convertDocumentMetaData, convertImageVideoMetaData } from '../../store/attachments';
import { useAppDispatch } from '../../store/ContextProvider';

export interface PickedFiles {
  formattedMediaAttachments: CXFeedPostAttachment[];
  formattedDocumentAttachments: CXFeedPostAttachment[];
  /** For hosts with pickers of their own. */
  setFormattedMediaAttachments(media: CXFeedPostAttachment[]): void;
  setFormattedDocumentAttachments(documents: CXFeedPostAttachment[]): void;
  /** The attachment bar is offered. */
  showOptions: boolean;
  /** Picked files are being prepared. */
  showSelecting: boolean;
  handleGallery(kind: 'photo' | 'video' | 'mixed'): Promise<void>;
  handleDocument(): Promise<void>;
  removeMediaAttachment(index: number): void;
  removeSingleAttachment(): void;
  removeDocumentAttachment(index: number): void;
}

/** Of pictures and films together, and of documents. */
export const MOST_FILES = 10;

/**
 * Whatever has no "image" in its type counts as a film, so a file of another kind gets the film
 * limit and goes through compression.
 */
const isFilm = ({ type }: PickedMedia) => !type.includes('image');

/** Bytes. */
function limitOf(file: PickedMedia) {
  // The configured limits are multiplied by 1000 to give bytes: 5000 becomes 5,000,000. One that
  // is missing or zero yields 0, which is falsy, so the built-in constant takes over.
  const { maxImageSize = 0, maxVideoSize = 0 } =
    CommunityConfigs.getCommunityConfigs('media_limits')?.value ?? {};
  return isFilm(file)
    ? maxVideoSize * 1000 || MAX_VIDEO_FILE_SIZE
    : maxImageSize * 1000 || MAX_IMAGE_FILE_SIZE;
}

/**
 * A file of unknown size counts as 0 bytes and passes, and so does one that is exactly at its
 * limit.
 */
const isTooLarge = (file: PickedMedia) => (file.fileSize ?? 0) > limitOf(file);

/**
 * Puts the limit that applies to this file into the text, in millions of bytes: 5,000,000 reads as
 * 5.
 */
function refuse(file: PickedMedia) {
  const text = isFilm(file) ? FILE_UPLOAD_VIDEO_SIZE_VALIDATION : FILE_UPLOAD_IMAGE_SIZE_VALIDATION;
  return text.replace('<x>', String(Math.round(limitOf(file) / 1_000_000)));
}

/**
 * A picture is handed on as it is. For a film the address, size and duration become those of the
 * compressed copy, while the rest of the record stays.
 */
async function prepare(file: PickedMedia): Promise<PickedMedia> {
  if (!isFilm(file)) return file;
  const { uri, size: fileSize, duration } = await mediaTools.compressVideo(file.uri);
  return { ...file, uri, fileSize, duration };
}

/** The files that the viewer adds to a new post. */
export function usePickedFiles(): PickedFiles {
  const dispatch = useAppDispatch();
  const [media, setMedia] = useState<CXFeedPostAttachment[]>([]);
  const [documents, setDocuments] = useState<CXFeedPostAttachment[]>([]);
  const [showOptions, setShowOptions] = useState(true);
  const [showSelecting, setShowSelecting] = useState(false);
  // A ref and not state, because it changes at once: a second tap that comes before the next
  // render is already turned away.
  const isSelecting = useRef(false);

  const say = (message: string) => dispatch(showToastMessage({ isToast: true, message }));

  // A call during a running selection is dropped, not queued. Whatever the picker, the compression
  // or the conversion throws ends here, so the guard and the indicator are reset after a failure
  // too.
  async function select(pick: () => Promise<void>) {
    if (isSelecting.current) return;
    isSelecting.current = true;
    setShowSelecting(true);
    try {
      await pick();
    } catch (error) {
      console.warn('An error occurred:', (error as Error).message);
      say(MEDIA_FETCH_ERROR);
    }
    isSelecting.current = false;
    setShowSelecting(false);
  }

  return {
    formattedMediaAttachments: media,
    formattedDocumentAttachments: documents,
    setFormattedMediaAttachments: setMedia,
    setFormattedDocumentAttachments: setDocuments,
    showOptions,
    showSelecting,

    handleGallery: (kind) =>
      select(async () => {
        const { assets = [] } = await pickers.selectImageVideo(kind);
        // Each file that is too large gets a toast of its own with the limit for its kind; the
        // others go on.
        for (const file of assets.filter(isTooLarge)) say(refuse(file));
        const files = assets.filter((file) => !isTooLarge(file));
        // All or nothing: with 8 attachments kept and 3 picked, 11 is above 10 and none of the
        // three is added.
        if (files.length + media.length > MOST_FILES) say(MEDIA_UPLOAD_COUNT_VALIDATION);
        else if (files.length) {
          const prepared: PickedMedia[] = [];
          // One after the other: each film takes all that the device can do.
          for (const file of files) prepared.push(await prepare(file));
          setMedia([...media, ...convertImageVideoMetaData(prepared)]);
          setShowOptions(false);
        }
        const films = files.filter(isFilm).length;
        const pictures = files.length - films;
        if (pictures) CXFeedAnalytics.track(Events.IMAGE_ATTACHED_TO_POST, { image_count: `${pictures}` });
        if (films) CXFeedAnalytics.track(Events.VIDEO_ATTACHED_TO_POST, { video_count: `${films}` });
      }),

    handleDocument: () =>
      select(async () => {
        const picked = await pickers.selectDocument();
        if (!picked.length) return;
        // Both bounds are inclusive. A document without a size is taken to have the minimum, which
        // gets it past the lower bound.
        const files = picked.filter(
          ({ size = MIN_FILE_SIZE }) => size >= MIN_FILE_SIZE && size <= MAX_FILE_SIZE,
        );
        // One toast, however many documents were left out.
        if (files.length < picked.length) say(FILE_UPLOAD_SIZE_VALIDATION);
        CXFeedAnalytics.track(Events.DOCUMENT_ATTACHED_TO_POST, { document_count: `${files.length}` });
        if (files.length + documents.length > MOST_FILES) say(MEDIA_UPLOAD_COUNT_VALIDATION);
        else if (files.length) {
          setDocuments([...documents, ...convertDocumentMetaData(files)]);
          setShowOptions(false);
        }
      }),

    removeMediaAttachment: (removed) => setMedia(media.filter((_, index) => index !== removed)),
    removeSingleAttachment() {
      // Empties the whole media list, whatever it holds, and so the bar can be offered again.
      setMedia([]);
      setShowOptions(true);
    },
    removeDocumentAttachment(removed) {
      setDocuments(documents.filter((_, index) => index !== removed));
      // `documents` is still the list from before the removal, so a length of 1 means that the
      // last one is going.
      if (documents.length === 1) setShowOptions(true);
    },
  };
}
