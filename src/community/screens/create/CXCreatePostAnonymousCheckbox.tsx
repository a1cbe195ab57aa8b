/*
 * Offers the choice to publish a new post anonymously, as a box with a label. The outer component
 * takes the value and the default handler from the post context, while the host decides whether
 * the choice is there and may replace its label and handler. CXCheckbox keeps no state, so the
 * tick moves only when anonymousPost changes.
 */
import { StyleSheet, View } from 'react-native';
import { TouchArea } from '@/platform/touchArea';
import { Layout } from '../../client/layout';
import { STYLES, themeColors } from '../../client/theme';
import { communityWord, WordAction } from '../../client/words';
import { useCreatePostCustomisableMethodsContext } from '../../views/hostContexts';
import { pressedLook } from '../../views/kit/CXButton';
import { CXIcon } from '../../views/kit/CXIcon';
import { CXText } from '../../views/kit/CXText';
import { useCreatePostContext } from './CreatePostContext';

const GREY = '#D0D5DD';

const looks = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    minHeight: 44,
    paddingHorizontal: 16,
  },
  box: {
    width: 18,
    height: 18,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 3,
  },
});

/** Lets a new post go without its author's name. */
export function CXCreatePostAnonymousCheckbox() {
  const { postToEdit, anonymousPost, handleOnAnonymousPostClicked } = useCreatePostContext();
  // A host's handler replaces the screen's own instead of running beside it, so the tick follows
  // only if that handler leads to a new anonymousPost. An empty hint counts as none and gives way
  // to the default label.
  const { isAnonymousPostAllowed, hintTextForAnonymous, handleOnAnonymousPostClickedProp } =
    useCreatePostCustomisableMethodsContext();
  // An existing post gets no box, even where the host allows anonymous posts.
  if (!isAnonymousPostAllowed || postToEdit) return null;
  return (
    <CXCheckbox
      isChecked={anonymousPost}
      onPress={handleOnAnonymousPostClickedProp ?? handleOnAnonymousPostClicked}
      label={
        hintTextForAnonymous ||
        `Share this as an anonymous ${communityWord('post', WordAction.allSmallSingular)}`
      }
    />
  );
}

interface CXCheckboxProps {
  isChecked: boolean;
  /**
   * Takes no argument: CXCheckbox drops the press event, so a handler with an optional parameter
   * isn't handed one by accident.
   */
  onPress(): void;
  label: string;
}

export function CXCheckbox({ isChecked, onPress, label }: CXCheckboxProps) {
  const { PRIMARY, WHITE } = STYLES.$COLORS;
  return (
    <TouchArea
      accessibilityRole="checkbox"
      accessibilityState={{ checked: isChecked }}
      testID="CreatePost__AnonymousCheckbox"
      onPress={() => onPress()}
      style={({ pressed }) => [looks.row, pressed && pressedLook]}
    >
      <View
        style={[
          looks.box,
          { borderColor: isChecked ? PRIMARY : GREY, backgroundColor: isChecked ? GREY : WHITE },
        ]}
      >
        {isChecked && <CXIcon drawing="Check" width={16} height={16} color={PRIMARY} />}
      </View>
      <CXText
        selectable={false}
        maxLines={2}
        textStyle={{ flexShrink: 1, maxWidth: Layout.normalize(320), color: themeColors().text }}
      >
        {label}
      </CXText>
    </TouchArea>
  );
}
