import { type ReactNode, useRef } from 'react';
import { type LayoutChangeEvent, ScrollView, StyleSheet, View } from 'react-native';
import { READABLE_WIDTH } from '../../client/layout';
import { STYLES } from '../../client/theme';
import { CXText } from '../../views/kit/CXText';
import { deletedPost } from '../deletedPost';
import { NoContent } from '../NoContent';
import { useCreatePostContext } from './CreatePostContext';

const looks = StyleSheet.create({
  page: { flex: 1 },
  content: {
    alignSelf: 'center',
    width: '100%',
    maxWidth: READABLE_WIDTH,
    paddingVertical: 16,
    gap: 16,
  },
});

/** What the viewer writes scrolls. A post to edit has to be there first. */
export function CXCreatePostUIRender({ children }: { children: ReactNode }) {
  const { postToEdit, postDetail, isSending, ...post } = useCreatePostContext();
  const scroller = useRef<ScrollView>(null);
  const content = useRef<View>(null);

  /** The list of members takes room from the text, but not from the "@" at its end. */
  function keepMentionInSight({ nativeEvent: { layout } }: LayoutChangeEvent) {
    const isTagging = post.allTags.length > 0 && /@\S*$/.test(post.postContentText);
    if (!isTagging || !content.current) return;
    post.myRef.current?.measureLayout(content.current, (_x, y, _width, height) =>
      scroller.current?.scrollTo({ y: Math.max(0, y + height - layout.height), animated: false }),
    );
  }

  if (postToEdit && !postDetail) {
    return (
      <NoContent isLoading={!post.hasBroken} onRetry={post.getPostData}>
        {post.isPostGone && <CXText textStyle={{ fontSize: 16 }}>{deletedPost()}</CXText>}
      </NoContent>
    );
  }
  return (
    // What is on its way can't be changed any more.
    <View pointerEvents={isSending ? 'none' : 'auto'} style={looks.page}>
      <ScrollView
        ref={scroller}
        onLayout={keepMentionInSight}
        keyboardShouldPersistTaps="handled"
        indicatorStyle={STYLES.$IS_DARK_THEME ? 'white' : 'black'}
      >
        <View ref={content} style={looks.content}>
          {children}
        </View>
      </ScrollView>
    </View>
  );
}
