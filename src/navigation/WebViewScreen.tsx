/*
 * Shows a web address from the route's parameters under a header with the app's name and the host.
 * The address is used in two forms: shortened for the header and the page's title, and completed
 * with a scheme for the web view. Without an address only an error text is drawn, with no header.
 */
import { useRoute } from '@react-navigation/native';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useAppSettings } from '@/core/settings/useAppSettings';
import { WebView } from '@/platform/webView';
import { CornerBackButton } from '@/ui/frames/CornerBackButton';
import { Icon } from '@/ui/icons/Icon';
import { ErrorText } from '@/ui/inputs/ErrorText';
import type { AppTheme } from '@/ui/theme/AppTheme';
import { StyledText } from '@/ui/theme/StyledText';
import { createStyles, useThemedStyles } from '@/ui/theme/useTheme';

/**
 * Without a theme the page falls back to white on black. The colour of the host is also read for
 * the lock, so both stay alike.
 */
const styles = (theme: AppTheme | undefined) =>
  createStyles({
    page: { flex: 1, backgroundColor: theme?.colors.background ?? 'black' },
    header: { flexDirection: 'row', alignItems: 'center', gap: 16, height: 60, paddingHorizontal: 16 },
    arrow: { position: 'relative', top: 0, left: 0 },
    titles: { flex: 1 },
    appName: { fontSize: 16, lineHeight: 21 },
    place: { flexDirection: 'row', alignItems: 'center', gap: 4 },
    host: { flexShrink: 1, fontSize: 13, lineHeight: 18, color: theme?.colors.white60 ?? 'white' },
    invalid: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  });

const INVALID_URL = 'Invalid URL';

/**
 * Only the first letter after the start or a space changes: "late show" becomes "Late Show".
 */
const capitalizeWords = (text: string) => text.replace(/(^|\s)\S/g, (start) => start.toUpperCase());

const getHost = (url: string) => url.replace(/https?:\/\/(?:www\.)?([^/]+).*/, '$1');

/** An address typed without its scheme is a web page all the same; any other scheme could run a script. */
const toWebAddress = (url: string) => (/^https?:\/\//i.test(url) ? url : `https://${url}`);

/** A page of the web inside the app, which the viewer leaves by the arrow. */
export function WebViewScreen() {
  // The route may have no parameters at all, and the cast checks nothing.
  const { url } = (useRoute().params ?? {}) as { url?: string };
  const { settings } = useAppSettings();
  const { top } = useSafeAreaInsets();
  const looks = useThemedStyles(styles);

  // An empty address counts as none. This return has to stay below the hooks, which React needs in
  // the same order at each rendering.
  if (!url) {
    return (
      <View style={looks.invalid}>
        <ErrorText>{INVALID_URL}</ErrorText>
      </View>
    );
  }
  // Until the settings are there, the name is an empty text.
  const appName = capitalizeWords(settings?.appName ?? '');
  return (
    <View style={[looks.page, { paddingTop: top }]}>
      <View style={looks.header}>
        <CornerBackButton style={looks.arrow} />
        <View style={looks.titles}>
          <StyledText weight="bold" numberOfLines={1} style={looks.appName}>
            {appName}
          </StyledText>
          <View style={looks.place}>
            {url.startsWith('https://') && <Icon name="Lock" width={13} color={looks.host.color} />}
            <StyledText numberOfLines={1} style={looks.host}>
              {getHost(url)}
            </StyledText>
          </View>
        </View>
      </View>
      <WebView url={toWebAddress(url)} title={getHost(url)} testID="WebView__Page" />
    </View>
  );
}
