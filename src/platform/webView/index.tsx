// A .tsx like the browser's side, because Metro prefers any index.ts to an index.web.tsx.
import { useReducer, useRef } from 'react';
import { ActivityIndicator, Linking, Platform, View } from 'react-native';
import { WebView as NativeWebView } from 'react-native-webview';
import type { CanShowPage, WebViewProps } from './types';

export const canShowPage: CanShowPage = () => true;
/** PDF files of this device: Android's view shows none. */
export const showsDocuments = Platform.OS === 'ios';

/** What has no background yet is white, in an app that is dark. */
const cover = {
  position: 'absolute',
  width: '100%',
  height: '100%',
  justifyContent: 'center',
  backgroundColor: 'black',
} as const;

/** Pages for Android may wrap another app's address: "intent://pay?…#Intent;scheme=upi;…;end". */
const unwrap = (url: string) => url.replace(/^intent:(.*)#Intent;.*?scheme=([^;]+).*/i, '$2:$1');

/**
 * Apps that pay, mail or phone open from a page as well. The library asks first whether there is one, and Android
 * knows of none that the manifest doesn't name.
 */
function staysInView({ url }: { url: string }) {
  if (/^(https?|about|blob|data|file):/i.test(url)) return true;
  Linking.openURL(unwrap(url)).catch(() => {});
  return false;
}

export function WebView({ url, title, onAddress, onError, ...props }: WebViewProps) {
  // While the app is left the system may end what draws the page. An iPhone's view loads it again when asked to;
  // Android's is of no more use.
  const view = useRef<NativeWebView>(null);
  const [life, replaceView] = useReducer((count: number) => count + 1, 0);
  return (
    <NativeWebView
      {...props}
      key={life}
      ref={view}
      onContentProcessDidTerminate={() => view.current?.reload()}
      onRenderProcessGone={replaceView}
      source={{ uri: url }}
      originWhitelist={['*']}
      onShouldStartLoadWithRequest={staysInView}
      accessibilityLabel={title}
      onNavigationStateChange={(page) => onAddress?.(page.url)}
      onError={({ nativeEvent }) => onError?.(new Error(nativeEvent.description))}
      startInLoadingState
      renderLoading={() => (
        <View style={cover}>
          <ActivityIndicator accessibilityLabel={title} size="large" color="white" />
        </View>
      )}
      setSupportMultipleWindows={false}
      allowsBackForwardNavigationGestures
      automaticallyAdjustsScrollIndicatorInsets
      automaticallyAdjustContentInsets
    />
  );
}
