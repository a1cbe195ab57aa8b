import { useRef, useState } from 'react';
import { ActivityIndicator, View } from 'react-native';
import type { CanShowPage, WebViewProps } from './types';

/** PDF files of this device. */
export const showsDocuments = true;

/** Most other sites refuse to be part of a page, and a browser doesn't tell. */
export const canShowPage: CanShowPage = (url) => new URL(url).origin === window.location.origin;

const fill = { position: 'absolute', top: 0, left: 0, width: '100%', height: '100%' } as const;

/** Nothing for a page of another site, and for the one that a browser shows when nothing came. */
function addressOf(frame: HTMLIFrameElement) {
  try {
    return frame.contentWindow?.location.href;
  } catch {
    return undefined;
  }
}

export function WebView({ url, title, onAddress, onError, testID }: WebViewProps) {
  const [isLoading, setIsLoading] = useState(true);
  const hasLoaded = useRef(false);

  const follow = (frame: HTMLIFrameElement) => {
    setIsLoading(false);
    const address = addressOf(frame);
    const isOurs = new URL(url, window.location.href).origin === window.location.origin;
    if (address) onAddress?.(address);
    else if (isOurs && !hasLoaded.current) onError?.(new Error('The page could not be loaded'));
    hasLoaded.current = true;
  };

  return (
    <View style={{ flex: 1 }} testID={testID}>
      <iframe
        src={url}
        title={title}
        onLoad={({ currentTarget }) => follow(currentTarget)}
        style={{ ...fill, border: 0 }}
      />
      {isLoading && (
        <View style={[fill, { justifyContent: 'center' }]} pointerEvents="none">
          <ActivityIndicator accessibilityLabel={title} size="large" color="white" />
        </View>
      )}
    </View>
  );
}
