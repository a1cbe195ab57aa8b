// A .tsx like the browser's side, because Metro prefers any index.ts to an index.web.tsx.
import { WebView as NativeWebView } from 'react-native-webview';
import type { CanShowPage, WebViewProps } from './types';

export const canShowPage: CanShowPage = () => true;

export const WebView = ({ url, title, onAddress, onError, ...props }: WebViewProps) => (
  <NativeWebView
    {...props}
    source={{ uri: url }}
    accessibilityLabel={title}
    onNavigationStateChange={(page) => onAddress?.(page.url)}
    onError={({ nativeEvent }) => onError?.(new Error(nativeEvent.description))}
    startInLoadingState
    setSupportMultipleWindows={false}
    allowsBackForwardNavigationGestures
    automaticallyAdjustsScrollIndicatorInsets
    automaticallyAdjustContentInsets
  />
);
