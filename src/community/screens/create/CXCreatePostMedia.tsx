/*
 * Previews what is attached to the post and offers to add more. Each part reads the shared post
 * context itself and renders nothing when it has nothing to show, so the parent can list them with
 * a single condition, the one that swaps the media for a loader during selection. A poll composed
 * here comes from the store, the other content from the context's formatted lists. Removals go
 * through inTurn, which calls the context's function and then the host's.
 */
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAnnouncement } from '@/platform/announce';
import { ADD_MORE_MEDIA, IMAGE_ATTACHMENT_TYPE, SELECT_BOTH } from '../../client/constants';
import { STYLES, themeColors } from '../../client/theme';
import { useAppSelector } from '../../store/ContextProvider';
import type { CXComposedPoll } from '../../store/records';
import { useCreatePostCustomisableMethodsContext } from '../../views/hostContexts';
import { CXButton } from '../../views/kit/CXButton';
import { CXImage } from '../../views/kit/CXImage';
import { CXLoader } from '../../views/kit/CXLoader';
import { CXText } from '../../views/kit/CXText';
import { CXCreatePostCarousel } from '../../views/media/CXCarousel';
import { CXDocument } from '../../views/media/CXDocument';
import { CXLinkPreview } from '../../views/media/CXLinkPreview';
import { CXVideo } from '../../views/media/CXVideo';
import { CXPostPollView } from '../../views/poll/CXPostPollView';
import { useCreatePostContext } from './CreatePostContext';
import { MOST_FILES } from './usePickedFiles';

const looks = StyleSheet.create({
  selecting: { height: 300, alignItems: 'center', justifyContent: 'center', gap: 12 },
  poll: { marginHorizontal: 20, padding: 14, borderWidth: 1, borderRadius: 5, borderColor: '#c5c5c5' },
  more: { alignSelf: 'center', width: '35%', minHeight: 44, gap: 6, borderRadius: 8 },
});

/** What the post has besides its text. Of a post that is edited only the link can go. */
export function CXCreatePostMedia() {
  const { showSelecting } = useCreatePostContext();
  return (
    <>
      <Poll />
      {showSelecting ? <Selecting /> : <Media />}
      <Documents />
      <Link />
      <AddMoreButton />
    </>
  );
}

/** A host hears of a removal after the screen. */
const inTurn =
  <Args extends unknown[]>(remove: (...args: Args) => void, own?: (...args: Args) => void) =>
  (...args: Args) => {
    // Both get the same arguments. If this call throws, the host isn't told, and a promise it
    // returns is not awaited.
    remove(...args);
    own?.(...args);
  };

/** As the views show a poll that the service knows. */
const toShownPoll = ({ options, ...poll }: CXComposedPoll) => ({
  ...poll,
  id: '',
  options: options.map(({ text }, index) => ({
    id: `${index}`,
    text,
    uuid: '',
    isSelected: false,
    percentage: 0,
    voteCount: 0,
  })),
});

function Poll() {
  const { route, formattedPollAttachments, removePollAttachment, editPollAttachment } =
    useCreatePostContext();
  // Set only for a poll composed here. Only then are the remove and edit handlers passed to the
  // view, so a poll that came with an edited post can't be changed through them.
  const composed = useAppSelector(({ createPost }) => createPost.pollAttachment);
  const [served] = formattedPollAttachments;
  // The composed poll wins over the served one. Its options get their positions as ids ("0", "1")
  // and zero votes, since it has no results yet, whereas a served poll is shown disabled. The memo
  // keeps the same item until one of the two sources changes.
  const item = useMemo(
    () => (composed ? toShownPoll(composed) : served && { ...served.attachmentMeta, disabled: true }),
    [composed, served],
  );
  if (!item) return null;
  return (
    <View style={looks.poll}>
      <CXPostPollView
        item={item}
        post={route.params?.post}
        {...(composed && { removePollAttachment, editPollAttachment })}
      />
    </View>
  );
}

/**
 * Shared by the announcement and the visible text, so that both say the same.
 */
const FETCHING = 'Fetching Media';

const Selecting = () => (
  <View {...useAnnouncement(FETCHING)} style={looks.selecting}>
    <CXLoader size="small" />
    <CXText selectable={false} textStyle={{ color: themeColors().secondaryText }}>
      {FETCHING}
    </CXText>
  </View>
);

function Media() {
  const post = useCreatePostContext();
  const { formattedMediaAttachments: media, removeMediaAttachment, removeSingleAttachment } = post;
  // In each view below, the host's props are spread before onCancel. Its own onCancel would
  // therefore be lost if inTurn didn't carry it along.
  const host = STYLES.$POST_LIST_STYLE.media;
  // The default for the remove button: shown on a new post, absent on an edit. A host's showCancel
  // takes precedence, even when it is false.
  const isNew = !post.postToEdit;
  const [first] = media;
  if (!first) return null;
  // Two or more go into the carousel and are removed with removeMediaAttachment; a lone one uses
  // removeSingleAttachment. When removal leaves one of two, the next render therefore changes both
  // the view and the handler.
  if (media.length > 1) {
    return (
      <CXCreatePostCarousel
        {...host?.carousel}
        post={{ attachments: media, user: post.memberData }}
        attachments={media}
        imageItem={host?.image}
        videoItem={host?.video}
        showCancel={host?.carousel?.showCancel ?? isNew}
        onCancel={inTurn(removeMediaAttachment, host?.carousel?.onCancel)}
      />
    );
  }
  const { url = '' } = first.attachmentMeta;
  if (first.attachmentType === IMAGE_ATTACHMENT_TYPE) {
    return (
      <CXImage
        {...host?.image}
        imageUrl={url}
        showCancel={host?.image?.showCancel ?? isNew}
        onCancel={inTurn(removeSingleAttachment, host?.image?.onCancel)}
      />
    );
  }
  // Whatever isn't an image ends up here. The host can change autoPlay and looping, which stand
  // before its props, but not videoUrl or isPreview, which stand after them.
  return (
    <CXVideo
      autoPlay
      looping={false}
      {...host?.video}
      videoUrl={url}
      isPreview
      showCancel={host?.video?.showCancel ?? isNew}
      onCancel={inTurn(removeSingleAttachment, host?.video?.onCancel)}
    />
  );
}

function Documents() {
  const {
    formattedDocumentAttachments: documents,
    postToEdit,
    removeDocumentAttachment,
  } = useCreatePostContext();
  const host = STYLES.$POST_LIST_STYLE.media?.document;
  // Without this check an empty list would still mount CXDocument.
  if (!documents.length) return null;
  return (
    <CXDocument
      {...host}
      attachments={documents}
      showMoreText={false}
      showCancel={host?.showCancel ?? !postToEdit}
      onCancel={inTurn(removeDocumentAttachment, host?.onCancel)}
    />
  );
}

/** Beside anything else the post doesn't show it. */
function Link() {
  const post = useCreatePostContext();
  const hasPoll = useAppSelector(({ createPost }) => !!createPost.pollAttachment);
  const host = STYLES.$POST_LIST_STYLE.media?.linkPreview;
  // Checks files, a served poll and a composed poll, as each is kept in a different place. The
  // link isn't discarded: once a lone photo beside it is removed, the preview can show again.
  const isAlone = !post.allAttachment.length && !post.formattedPollAttachments.length && !hasPoll;
  if (!isAlone || !post.showLinkPreview) return null;
  return (
    <CXLinkPreview
      {...host}
      attachments={post.formattedLinkAttachments}
      showCancel={host?.showCancel ?? true}
      onCancel={inTurn(post.closeLinkPreview, host?.onCancel)}
    />
  );
}

function AddMoreButton() {
  const { postToEdit, allAttachment, showSelecting, ...post } = useCreatePostContext();
  const methods = useCreatePostCustomisableMethodsContext();
  const count = allAttachment.length;
  // The button is there from one file up to MOST_FILES - 1. With no file yet there is nothing to
  // add to, and at the limit there is no room left.
  if (postToEdit || showSelecting || !count || count >= MOST_FILES) return null;

  const { icon, text, buttonStyle, placement, isClickable, onTap } =
    STYLES.$CREATE_POST_STYLE.addMoreAttachmentsButton ?? {};
  const { PRIMARY: color } = STYLES.$COLORS;
  // As with the first choice of files, a host's handler replaces the context's.
  const pickMedia = methods.handleGalleryProp ?? post.handleGallery;
  const pickDocuments = methods.handleDocumentProp ?? post.handleDocument;
  return (
    <CXButton
      testID="CreatePost__AddMoreButton"
      icon={{ drawing: 'Plus', width: 20, height: 20, color, ...icon }}
      text={{
        children: ADD_MORE_MEDIA,
        ...text,
        textStyle: [{ color, fontSize: 14, fontWeight: STYLES.$FONT_WEIGHT.MEDIUM }, text?.textStyle],
      }}
      placement={placement}
      isClickable={isClickable}
      onTap={(event) => {
        // More of the same is offered: a post with media opens the picker for images and videos
        // together, any other goes to the documents.
        if (post.formattedMediaAttachments.length) pickMedia(SELECT_BOTH);
        else pickDocuments();
        // The host's onTap is an addition, not a replacement. It runs once the picker has been
        // called, without waiting for a choice.
        onTap?.(event);
      }}
      buttonStyle={[looks.more, { borderColor: color }, buttonStyle]}
    />
  );
}
