/*
 * Keeps a post's text, heading and anonymity while it is written, and joins them with mentions,
 * links, files and topics from their own hooks into one context value. With a postId in the route
 * it edits: the post is loaded and fills the same fields once. Poll and chosen topics live in the
 * store, because other screens set them. Sending goes through onPostClick, which saves an edit or
 * hands over a new post, and leaves the screen only on success.
 */
import { type ReactNode, useEffect, useRef, useState } from 'react';
import type { TextInput } from 'react-native';
import { keyboard } from '@/platform/keyboard';
import { hasFailed, isGone } from '../../client/CXFeedResponse';
import { POLL_ATTACHMENT_TYPE, SOMETHING_WENT_WRONG } from '../../client/constants';
import { mentionToRouteConverter, routeToMentionConverter } from '../../client/mentions';
import { messages } from '../../client/messages';
import { FeedScreenNames } from '../../client/screenNames';
import { editPost, showToastMessage } from '../../store/actions';
import { useAppDispatch, useAppSelector } from '../../store/ContextProvider';
import { useUserTagging } from '../../views/tagging/useUserTagging';
import type { FeedScreenProps } from '../routes';
import { CreatePostContext, type CreatePostContextValues } from './CreatePostContext';
import { sortAttachments } from './sortAttachments';
import { useChosenTopics } from './useChosenTopics';
import { useEditedPost } from './useEditedPost';
import { useHandOver } from './useHandOver';
import { useLinkAttachments } from './useLinkAttachments';
import { usePickedFiles } from './usePickedFiles';

interface ProviderProps extends FeedScreenProps<'CreatePost'> {
  children: ReactNode;
}

/** A post while it is written, or while one of the viewer's own is edited. */
export function CreatePostContextProvider({ navigation, route, children }: ProviderProps) {
  const dispatch = useAppDispatch();
  const postToEdit = route.params?.postId;
  const memberData = useAppSelector(({ login }) => login.member);
  const hasPoll = useAppSelector(({ createPost }) => !!createPost.pollAttachment);
  const [postContentText, setPostContentText] = useState('');
  const [heading, setHeading] = useState('');
  const [anonymousPost, setAnonymousPost] = useState(false);
  const myRef = useRef<TextInput>(null);
  const tagging = useUserTagging(postContentText, setPostContentText);
  const { holdLinks, ...links } = useLinkAttachments(postContentText);
  const files = usePickedFiles();
  const topics = useChosenTopics();
  // Runs with the loaded post. Its mentions are turned from routes into the markup that the input
  // works with, and postEdit turns them back before saving. The links are held together with the
  // text they came with.
  const { attachments: served, ...edited } = useEditedPost(postToEdit, (post) => {
    setPostContentText(routeToMentionConverter(post.text));
    setHeading(post.heading);
    setAnonymousPost(!!post.isAnonymous);
    holdLinks(sortAttachments(post.attachments).links, post.text);
    dispatch({ type: 'ADD_SELECTED_TOPICS', body: { topics: post.topics } });
  });
  // An edited post keeps the media and documents it was served with; files from the picker count
  // only for a new one.
  const media = postToEdit ? served.media : files.formattedMediaAttachments;
  const documents = postToEdit ? served.documents : files.formattedDocumentAttachments;

  // The screen can be left in many ways; choosing topics and writing a poll only cover it.
  useEffect(
    () => () => {
      // The store outlives this screen, so without this the next post would start with these
      // topics and this poll.
      dispatch({ type: 'CLEAR_SELECTED_TOPICS_FOR_CREATE_POST_SCREEN' });
      dispatch({ type: 'CLEAR_POLL' });
    },
    [dispatch],
  );

  const postEdit = (topic_ids: string[]) => {
    // Beside a poll a link would hide it.
    const { polls, others } = served;
    // With a poll and a link, only the poll is sent; without a poll, the links are. Attachments of
    // other kinds go along in both cases, since leaving them out of the edit would leave them out
    // of what is sent.
    const rest = [...(polls.length ? polls : links.formattedLinkAttachments), ...others];
    return dispatch(
      editPost({
        postId: postToEdit ?? '',
        heading,
        text: mentionToRouteConverter(postContentText.trim()),
        topic_ids,
        attachments: [...media, ...documents, ...rest],
      }),
    );
  };

  async function saveEdit(topicIds: string[]) {
    const outcome = await postEdit(topicIds);
    if (!hasFailed(outcome)) return true;
    const message = isGone(outcome) ? messages.POST_GONE : SOMETHING_WENT_WRONG;
    // Without a connection the viewer has been told.
    if (outcome) dispatch(showToastMessage({ isToast: true, message }));
    // Tells onPostClick to stay on the screen, with the text kept for another try.
    return false;
  }

  const handOver = useHandOver();
  const [isSending, setIsSending] = useState(false);
  // A ref, because it changes at once: a second press before the next render would still see the
  // old isSending.
  const hasLeft = useRef(false);
  const onPostClick: CreatePostContextValues['onPostClick'] = async (...post) => {
    // Presses go on until the screen has left.
    if (hasLeft.current) return false;
    hasLeft.current = true;
    setIsSending(true);
    keyboard.dismiss();
    // Both ways resolve to whether the post has left. An edit needs just the topic ids, the fifth
    // of the arguments.
    const isDone = await (postToEdit ? saveEdit(post[4]) : handOver(...post));
    // A failure opens the way for another press; after a success it stays shut.
    hasLeft.current = isDone;
    setIsSending(isDone);
    // The viewer may have gone back by themselves.
    if (isDone && navigation.isFocused()) navigation.goBack();
    return isDone;
  };

  const openPoll = () => {
    // The poll screen needs the member, so nothing opens until one is known. Writing and editing
    // share this, as the poll form starts from whatever poll the store holds.
    if (memberData) navigation.navigate(FeedScreenNames.CREATE_POLL_SCREEN, { memberData });
  };

  // Order matters here: showOptions and the two attachment lists come after the files they are
  // spread from, and so replace them. Placed earlier, they would be overwritten, and an edited
  // post would show the picker's files instead of its own.
  const value = {
    navigation,
    route,
    memberData,
    postToEdit,
    ...edited,
    postContentText,
    setPostContentText,
    ...tagging,
    myRef,
    heading,
    handleHeadingInputChange: setHeading,
    anonymousPost,
    setAnonymousPost,
    handleOnAnonymousPostClicked: () => setAnonymousPost(!anonymousPost),
    ...topics,
    ...links,
    ...files,
    showOptions: files.showOptions && !hasPoll,
    formattedMediaAttachments: media,
    formattedDocumentAttachments: documents,
    allAttachment: [...media, ...documents],
    formattedPollAttachments: (edited.postDetail?.attachments ?? []).filter(
      ({ attachmentType }) => attachmentType === POLL_ATTACHMENT_TYPE,
    ),
    handlePoll: openPoll,
    editPollAttachment: openPoll,
    // Clears the poll in the store; formattedPollAttachments comes from the loaded post and stays
    // as it is.
    removePollAttachment: () => dispatch({ type: 'CLEAR_POLL' }),
    isSending,
    onPostClick,
    postEdit,
    handleScreenBackPress: () => navigation.goBack(),
  };
  return <CreatePostContext value={value}>{children}</CreatePostContext>;
}
