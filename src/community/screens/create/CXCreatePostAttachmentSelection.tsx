/*
 * Lists what can be attached to a new post: images, videos, documents and, unless the route's
 * hidePoll is set, a poll. A press on a row calls the host's handler if there is one and the post
 * context's otherwise. The list as a whole is hidden while something else needs the room or the
 * post is an edit.
 */
import { StyleSheet, View } from 'react-native';
import { TouchArea } from '@/platform/touchArea';
import type { IconName } from '@/ui/icons/Icon';
import {
  ADD_FILES,
  ADD_IMAGES,
  ADD_POLL,
  ADD_VIDEOS,
  SELECT_IMAGE,
  SELECT_VIDEO,
} from '../../client/constants';
import { themeColors } from '../../client/theme';
import { useCreatePostCustomisableMethodsContext } from '../../views/hostContexts';
import { pressedLook } from '../../views/kit/CXButton';
import { CXIcon } from '../../views/kit/CXIcon';
import { CXText } from '../../views/kit/CXText';
import { useCreatePostContext } from './CreatePostContext';

/**
 * Holds no colours, because this sheet is built once on loading while themeColors() is asked on
 * each render.
 */
const looks = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    minHeight: 52,
    paddingHorizontal: 16,
    borderTopWidth: 1,
  },
  name: { fontSize: 15, lineHeight: 21 },
});

/** What a new post can have besides its text; one kind at a time. */
export function CXCreatePostAttachmentSelection() {
  const post = useCreatePostContext();
  const host = useCreatePostCustomisableMethodsContext();
  // Images and videos share this one handler; the argument tells it which of the two to pick.
  const pick = host.handleGalleryProp ?? post.handleGallery;
  // The rows give way as soon as allTags has an entry and come back when it is empty again.
  const isTagging = post.allTags.length > 0;
  if (post.postToEdit || !post.showOptions || post.showSelecting || isTagging) return null;
  return (
    <View>
      <Choice
        testID="CreatePost__ImagesButton"
        drawing="Photo"
        name={ADD_IMAGES}
        onPress={() => pick(SELECT_IMAGE)}
      />
      <Choice
        testID="CreatePost__VideosButton"
        drawing="Trailer"
        name={ADD_VIDEOS}
        onPress={() => pick(SELECT_VIDEO)}
      />
      <Choice
        testID="CreatePost__DocumentsButton"
        drawing="Document"
        name={ADD_FILES}
        onPress={host.handleDocumentProp ?? post.handleDocument}
      />
      {!post.route.params?.hidePoll && (
        <Choice
          testID="CreatePost__PollButton"
          drawing="Poll"
          name={ADD_POLL}
          onPress={host.handlePollProp ?? post.handlePoll}
        />
      )}
    </View>
  );
}

interface ChoiceProps {
  testID: string;
  drawing: IconName;
  name: string;
  /**
   * Called without the press event. This matters for documents and polls, whose handlers are
   * passed in directly.
   */
  onPress(): void;
}

const Choice = ({ testID, drawing, name, onPress }: ChoiceProps) => (
  <TouchArea
    accessibilityRole="button"
    testID={testID}
    onPress={() => onPress()}
    style={({ pressed }) => [looks.row, { borderColor: themeColors().separator }, pressed && pressedLook]}
  >
    <CXIcon drawing={drawing} width={22} height={22} color={themeColors().primary} />
    <CXText selectable={false} textStyle={looks.name}>
      {name}
    </CXText>
  </TouchArea>
);
