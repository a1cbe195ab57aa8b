/*
 * Tells the viewer how the sending of a new post stands. While it runs, the bar shows a text with
 * a loader or a ring; once it has stopped and the temporary post is still held, it offers to retry
 * or to cancel; otherwise nothing is drawn. The percentage comes through a subscription of its
 * own, so a step forward needs to redraw only the ring. Handlers from the host replace the feed's.
 */
import { useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAnnouncement } from '@/platform/announce';
import { os } from '@/platform/os';
import { CircularProgress } from '@/ui/common/CircularProgress';
import { POST_UPLOAD_RETRY, POST_UPLOADING } from '../../client/constants';
import { STYLES } from '../../client/theme';
import { useUniversalFeedCustomisableMethodsContext } from '../../views/hostContexts';
import { CXButton } from '../../views/kit/CXButton';
import { CXLoader } from '../../views/kit/CXLoader';
import { CXText } from '../../views/kit/CXText';
import { styledIcon } from '../../views/kit/styledIcon';
import { useUniversalFeed } from './UniversalFeedContext';

// The bar is light in every theme.
const RED = '#d21f14';
const looks = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    // Large texts take two lines.
    flexWrap: 'wrap',
    alignContent: 'center',
    gap: 8,
    minHeight: 52,
    paddingHorizontal: 16,
    paddingVertical: 6,
    backgroundColor: '#ffffff',
  },
  text: { color: '#000000', fontSize: 16 },
  buttons: { flexDirection: 'row', gap: 10 },
  button: { minHeight: 36, gap: 6, paddingHorizontal: 14, borderWidth: 0, borderRadius: 18 },
  retry: { backgroundColor: '#fde4e2' },
  cancel: { backgroundColor: '#e6e6e6' },
  retryText: { color: RED, fontSize: 14 },
  cancelText: { color: '#404040', fontSize: 14 },
});

/** Above the posts while a new one is on its way, and after it didn't arrive. */
export function CXPostUploadIndicator() {
  const { temporaryPost, postUploading } = useUniversalFeed();
  // An upload on its way wins over a held post, so a retry brings the first text back. With
  // neither, the value is falsy and the bar is left out.
  const text = postUploading ? POST_UPLOADING : temporaryPost && POST_UPLOAD_RETRY;
  // It stands before the early return because hooks have to run in the same order on every render;
  // so it is also called when there is no text.
  const announced = useAnnouncement(text);
  if (!text) return null;
  return (
    <View {...announced} style={looks.bar}>
      <CXText selectable={false} textStyle={[looks.text, STYLES.$UPLOADING_HEADER_STYLES.uploadingTextStyle]}>
        {text}
      </CXText>
      {postUploading ? <Progress /> : <RetryButtons />}
    </View>
  );
}

function Progress() {
  const { uploadProgress } = useUniversalFeed();
  // Both functions are passed on their own, so they have to work without their object as this.
  // React compares what current returns, which must stay the same until something has changed.
  const progress = useSyncExternalStore(uploadProgress.subscribe, uploadProgress.current);
  const { $COLORS, $CXLoaderSizeiOS, $CXLoaderSizeAndroid, $UPLOADING_HEADER_STYLES } = STYLES;
  // At zero, or without a value, a ring would look as if nothing happened, so the loader turns
  // until there is something to measure.
  if (!progress) return <CXLoader size={os() === 'ios' ? $CXLoaderSizeiOS : $CXLoaderSizeAndroid} />;
  // The ring takes a fraction of one: 42.4 per cent is rounded to 42 and drawn as 0.42.
  return (
    <CircularProgress
      size={26}
      strokeWidth={3}
      color={$COLORS.PRIMARY}
      progress={Math.round(progress) / 100}
      {...$UPLOADING_HEADER_STYLES.progressBarStyle}
    />
  );
}

/**
 * Both handlers are called without arguments, so the press event doesn't reach them, whether they
 * are the host's or the feed's.
 */
function RetryButtons() {
  const { onRetryPress, onCancelPress } = useUniversalFeed();
  const { onRetryPressProp, onCancelPressProp } = useUniversalFeedCustomisableMethodsContext();
  const { retryButtonStyle, cancelButtonStyle } = STYLES.$UPLOADING_HEADER_STYLES;
  return (
    <View style={looks.buttons}>
      <CXButton
        testID="Feed__RetryUploadButton"
        hitSlop={4}
        onTap={() => (onRetryPressProp ?? onRetryPress)()}
        icon={styledIcon(
          { drawing: 'Replay', width: 16, height: 16, color: RED },
          retryButtonStyle?.iconStyle,
        )}
        text={{ children: 'Retry', textStyle: [looks.retryText, retryButtonStyle?.textStyle] }}
        buttonStyle={[looks.button, looks.retry, retryButtonStyle?.buttonStyle]}
      />
      <CXButton
        testID="Feed__CancelUploadButton"
        hitSlop={4}
        onTap={() => (onCancelPressProp ?? onCancelPress)()}
        text={{ children: 'Cancel', textStyle: [looks.cancelText, cancelButtonStyle?.textStyle] }}
        buttonStyle={[looks.button, looks.cancel, cancelButtonStyle?.buttonStyle]}
      />
    </View>
  );
}
