import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { RetryMessage } from '@/ui/shell/RetryMessage';
import { READABLE_WIDTH } from '../../client/layout';
import { STYLES } from '../../client/theme';
import { CXLoader } from '../../views/kit/CXLoader';
import { useCreatePostContext } from './CreatePostContext';

const looks = StyleSheet.create({
  page: { flex: 1 },
  content: {
    flexGrow: 1,
    alignSelf: 'center',
    width: '100%',
    maxWidth: READABLE_WIDTH,
    paddingVertical: 16,
    gap: 16,
  },
  centred: { flex: 1, justifyContent: 'center' },
});

/** What the viewer writes scrolls. A post to edit has to be there first. */
export function CXCreatePostUIRender({ children }: { children: ReactNode }) {
  const { postToEdit, postDetail, hasBroken, getPostData, isSending } = useCreatePostContext();
  if (postToEdit && !postDetail) {
    return (
      <View style={looks.centred}>{hasBroken ? <RetryMessage onRetry={getPostData} /> : <CXLoader />}</View>
    );
  }
  return (
    // What is on its way can't be changed any more.
    <View pointerEvents={isSending ? 'none' : 'auto'} style={looks.page}>
      <ScrollView
        keyboardShouldPersistTaps="handled"
        indicatorStyle={STYLES.$IS_DARK_THEME ? 'white' : 'black'}
        contentContainerStyle={looks.content}
      >
        {children}
      </ScrollView>
    </View>
  );
}
