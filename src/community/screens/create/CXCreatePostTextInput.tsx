/*
 * Draws the main text field of a post, bound to the text and change handler of the post context,
 * with the host's styling laid over the defaults. The order of the props matters: those before the
 * host's can be overridden by it, while those after are either fixed or already take its value
 * into account.
 */
import { StyleSheet } from 'react-native';
import {
  QnA_FEED_CREATE_POST_PLACEHOLDER_TEXT,
  SOCIAL_FEED_CREATE_POST_PLACEHOLDER_TEXT,
} from '../../client/constants';
import { STYLES, themeColors } from '../../client/theme';
import { useCreatePostCustomisableMethodsContext } from '../../views/hostContexts';
import { CXInputText, linkColor } from '../../views/kit/CXInputText';
import { useCreatePostContext } from './CreatePostContext';

/**
 * These come first in the style arrays below, so a host's value for the same property wins.
 */
const looks = StyleSheet.create({
  field: { alignItems: 'flex-start', marginHorizontal: 16, marginVertical: 0, paddingVertical: 0 },
  // Room to press into while it is still empty.
  text: { minHeight: 70, fontSize: 16, lineHeight: 23 },
});

/** The post's text; the screen scrolls with it. */
export function CXCreatePostTextInput() {
  const { postToEdit, postContentText, handleInputChange, myRef } = useCreatePostContext();
  const { isHeadingEnabled } = useCreatePostCustomisableMethodsContext();
  // Taken out of the rest because it styles only the "@" parts, through partTypes, and isn't a
  // prop for the field as a whole.
  const { mentionTextStyle, ...host } = STYLES.$CREATE_POST_STYLE.createPostTextInputStyle ?? {};
  return (
    <CXInputText
      scrollEnabled={false}
      autoCapitalize="sentences"
      {...host}
      testID="CreatePost__TextInput"
      placeholderText={
        host.placeholderText ||
        (isHeadingEnabled ? QnA_FEED_CREATE_POST_PLACEHOLDER_TEXT : SOCIAL_FEED_CREATE_POST_PLACEHOLDER_TEXT)
      }
      placeholderTextColor={host.placeholderTextColor ?? themeColors().secondaryText}
      inputTextStyle={[looks.field, host.inputTextStyle]}
      multilineField={host.multilineField ?? true}
      inputRef={myRef}
      inputText={postContentText}
      onType={handleInputChange}
      autoFocus={!!postToEdit}
      textValueStyle={[looks.text, host.textValueStyle]}
      partTypes={[{ trigger: '@', textStyle: [{ color: linkColor() }, mentionTextStyle] }]}
    />
  );
}
