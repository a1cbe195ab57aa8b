/*
 * Shows the heading for creating or editing a post, a back arrow, and the button that submits.
 * useMayPost decides whether the button is enabled, from the post context, the poll in the store
 * and the host's heading setting. A press first asks for confirmation if disabled topics are among
 * the selected ones, then sends the post and, if it is a new one, tracks it.
 */
import { dialog } from '@/platform/dialog';
import { TouchArea } from '@/platform/touchArea';
import { ADD_POST_TEXT, SAVE_POST_TEXT } from '../../client/constants';
import { STYLES } from '../../client/theme';
import { communityWord, WordAction } from '../../client/words';
import { useAppSelector } from '../../store/ContextProvider';
import { CXHeader } from '../../views/header/CXHeader';
import { useCreatePostCustomisableMethodsContext } from '../../views/hostContexts';
import { pressedLook } from '../../views/kit/CXButton';
import { CXLoader } from '../../views/kit/CXLoader';
import { CXText } from '../../views/kit/CXText';
import { useCreatePostContext } from './CreatePostContext';
import { trackCreatedPost } from './trackCreatedPost';

/** Says what is written, and has the button that sends it. */
export function CXCreatePostHeader() {
  const { postToEdit, handleScreenBackPress } = useCreatePostContext();
  const { handleScreenBackPressProp } = useCreatePostCustomisableMethodsContext();
  // The two headings are taken out so that the rest can be spread on CXHeader. An empty heading
  // falls back to the default wording, while a showBackArrow of false is respected.
  const { createPostHeading, editPostHeading, ...host } =
    STYLES.$CREATE_POST_STYLE.createPostScreenHeader ?? {};
  const word = communityWord('post', WordAction.firstLetterCapitalSingular);
  return (
    <CXHeader
      {...host}
      heading={postToEdit ? editPostHeading || `Edit ${word}` : createPostHeading || `Create ${word}`}
      showBackArrow={host.showBackArrow ?? true}
      onBackPress={handleScreenBackPressProp ?? handleScreenBackPress}
      rightComponent={<PostButton />}
    />
  );
}

/** A question needs its heading, anything else just something to show. */
function useMayPost() {
  const post = useCreatePostContext();
  const { isHeadingEnabled } = useCreatePostCustomisableMethodsContext();
  const hasPoll = useAppSelector(({ createPost }) => !!createPost.pollAttachment);
  const hasHeading = !!post.heading.trim();
  // Stops a second submission during the first, and a post from leaving while its files are still
  // being selected.
  if (post.isSending || post.showSelecting) return false;
  if (post.postToEdit) {
    // An edit has to wait for the post's details. With headings on, a blank heading blocks saving
    // only if the post had one before, so an older post without a heading can still be edited.
    return !!post.postDetail && (!isHeadingEnabled || hasHeading || !post.postDetail.heading);
  }
  // Attachments and text don't make up for a missing heading here.
  if (isHeadingEnabled) return hasHeading;
  // A link preview counts as content, but text made only of spaces does not.
  const attachments = post.allAttachment.length + post.formattedLinkAttachments.length;
  return attachments > 0 || hasPoll || !!post.postContentText.trim();
}

function PostButton() {
  const post = useCreatePostContext();
  const { onPostClickProp } = useCreatePostCustomisableMethodsContext();
  const poll = useAppSelector(({ createPost }) => createPost.pollAttachment);
  const predefinedTopics = useAppSelector(({ createPost }) => createPost.predefinedTopics);
  const mayPost = useMayPost();
  const { rightComponent } = STYLES.$CREATE_POST_STYLE.createPostScreenHeader ?? {};

  async function handleAcceptedOnPress() {
    const { allAttachment, formattedLinkAttachments, postContentText, heading, mappedTopics } = post;
    // Predefined topics replace the chosen ones; the two lists are not merged.
    const topics = predefinedTopics.length ? predefinedTopics : mappedTopics.map(({ id }) => id);
    const send = onPostClickProp ?? post.onPostClick;
    const isSent = await send(
      allAttachment,
      formattedLinkAttachments,
      postContentText,
      heading,
      topics,
      poll,
      post.anonymousPost,
    );
    // Only an exact false means the post wasn't sent, so a host function that returns nothing
    // still gets its post tracked. If send rejects, this line isn't reached.
    if (isSent !== false && !post.postToEdit) trackCreatedPost(post, predefinedTopics);
  }

  function handleOnPress() {
    // Two names, such as A and B, give "The selected topics A, B are disabled"; a single one takes
    // "is". Cancel has no handler, so the post stays as it was.
    const names = post.disbaledTopicsGlobal.map(({ name }) => name);
    if (!names.length) {
      handleAcceptedOnPress();
      return;
    }
    const verb = names.length > 1 ? 'are' : 'is';
    dialog.show({
      title: 'Disabled Topics Alert',
      message: `The selected topics ${names.join(', ')} ${verb} disabled. Do you want to continue?`,
      buttons: [
        { text: 'Yes', onPress: handleAcceptedOnPress },
        { text: 'Cancel', style: 'cancel' },
      ],
    });
  }

  // Stands after the hooks, which must run in the same order whether or not the post is being
  // sent.
  if (post.isSending) return <CXLoader size="small" />;
  return (
    <TouchArea
      accessibilityRole="button"
      testID="CreatePost__SendButton"
      hitSlop={13}
      disabled={!mayPost}
      onPress={handleOnPress}
      style={({ pressed }) => [{ opacity: mayPost ? 1 : 0.5 }, pressed && pressedLook]}
    >
      {rightComponent ?? (
        <CXText
          selectable={false}
          textStyle={{
            color: STYLES.$COLORS.PRIMARY,
            fontSize: 16,
            fontWeight: STYLES.$FONT_WEIGHT.MEDIUM,
            fontFamily: STYLES.$FONT_TYPES.MEDIUM,
          }}
        >
          {post.postToEdit ? SAVE_POST_TEXT : ADD_POST_TEXT}
        </CXText>
      )}
    </TouchArea>
  );
}
