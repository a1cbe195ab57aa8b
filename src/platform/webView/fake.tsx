import { View } from 'react-native';
import type { CanShowPage, WebViewProps } from './types';

export const canShowPage: CanShowPage = () => true;
export const showsDocuments = true;

let shown: WebViewProps | undefined;

export function WebView(props: WebViewProps) {
  shown = props;
  return <View testID={props.testID} accessibilityLabel={props.title} />;
}

export const fakeWebView = {
  /** What the newest web view was given. */
  current: () => shown,
  /** The page moves to another address. */
  goTo: (url: string) => shown?.onAddress?.(url),
  fail: (error: unknown) => shown?.onError?.(error),
};
