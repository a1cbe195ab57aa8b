/*
 * Draws the field for a post's heading with a line and a letter count beneath it, but only where
 * the host enables headings. The text lives in the post context, which gets each change through
 * handleHeadingInputChange.
 */
import { StyleSheet, View } from 'react-native';
import { QnA_FEED_CREATE_POST_HEADING_PLACEHOLDER_TEXT } from '../../client/constants';
import { themeColors } from '../../client/theme';
import { useCreatePostCustomisableMethodsContext } from '../../views/hostContexts';
import { CXInputText } from '../../views/kit/CXInputText';
import { CXText } from '../../views/kit/CXText';
import { useCreatePostContext } from './CreatePostContext';

/**
 * Serves both as the field's limit and in the counter. The count is of UTF-16 units, so a simple
 * emoji adds 2 and not 1.
 */
const MOST_LETTERS = 200;

/**
 * The text's maxHeight of 120 is five lines of 24, so a long heading can't push the rest of the
 * screen away.
 */
const looks = StyleSheet.create({
  field: { marginHorizontal: 16, marginVertical: 0 },
  text: { maxHeight: 120, fontSize: 18, lineHeight: 24 },
  line: { height: 1, marginHorizontal: 16 },
  count: { marginTop: 6, marginRight: 16, fontSize: 12, textAlign: 'right' },
});

/** The question, where posts have headings. */
export function CXCreatePostHeading() {
  const { heading, handleHeadingInputChange } = useCreatePostContext();
  const { isHeadingEnabled } = useCreatePostCustomisableMethodsContext();
  if (!isHeadingEnabled) return null;

  const { separator, secondaryText } = themeColors();
  return (
    <View>
      <CXInputText
        multilineField
        autoCapitalize="sentences"
        testID="CreatePost__HeadingInput"
        inputText={heading}
        onType={handleHeadingInputChange}
        maxLength={MOST_LETTERS}
        placeholderText={QnA_FEED_CREATE_POST_HEADING_PLACEHOLDER_TEXT}
        placeholderTextColor="grey"
        inputTextStyle={looks.field}
        textValueStyle={looks.text}
      />
      <View style={[looks.line, { backgroundColor: separator }]} />
      <CXText selectable={false} textStyle={[looks.count, { color: secondaryText }]}>
        {`${heading.length}/${MOST_LETTERS}`}
      </CXText>
    </View>
  );
}
