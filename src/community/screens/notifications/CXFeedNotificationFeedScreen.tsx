/*
 * Draws the notification feed: a header and, below it, a loading or retry view, a word that there
 * is nothing yet, or the list. What to show and what to do on scroll, refresh and tap come from
 * NotificationFeedContext, so its provider must stand above. Methods that the host passes as props
 * go through a second context and take precedence over the feed's own, and its styles and
 * replacements are read from STYLES.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { PullToRefresh } from '@/platform/refresh';
import { FlatListRef } from '@/ui/common/FlatListRef';
import { READABLE_WIDTH } from '../../client/layout';
import { STYLES, themeColors } from '../../client/theme';
import { CXHeader } from '../../views/header/CXHeader';
import {
  type NotificationFeedCustomisableMethodsContext,
  NotificationFeedCustomisableMethodsContextProvider,
  useNotificationFeedCustomisableMethodsContext,
} from '../../views/hostContexts';
import { CXIcon } from '../../views/kit/CXIcon';
import { CXText } from '../../views/kit/CXText';
import { styledIcon } from '../../views/kit/styledIcon';
import { NoContent } from '../NoContent';
import { CXNotificationFeedItem } from './CXNotificationFeedItem';
import { useNotificationFeedContext } from './NotificationFeedContext';

const looks = StyleSheet.create({
  centred: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 10, padding: 24 },
  list: { width: '100%', maxWidth: READABLE_WIDTH, alignSelf: 'center', paddingBottom: 24 },
  empty: { fontSize: 16, lineHeight: 24, textAlign: 'center' },
});

/**
 * Provides the host's methods one level above NotificationFeed, which reads them by hook and
 * couldn't do so from a context it provided itself.
 */
export const CXFeedNotificationFeedScreen = (methods: NotificationFeedCustomisableMethodsContext) => (
  <NotificationFeedCustomisableMethodsContextProvider {...methods}>
    <NotificationFeed />
  </NotificationFeedCustomisableMethodsContextProvider>
);

function NotificationFeed() {
  const { top } = useSafeAreaInsets();
  const { handleScreenBackPress } = useNotificationFeedContext();
  const { handleScreenBackPressProp } = useNotificationFeedCustomisableMethodsContext();
  // A custom header replaces the whole CXHeader, and neither back handler is passed to it.
  // `screenHeader` only adjusts the standard one: it can change the heading or hide the arrow, but
  // not the back press, which is set after it.
  const { customScreenHeader, screenHeader } = STYLES.$NOTIFICATION_FEED_STYLE;
  return (
    <View style={{ flex: 1, paddingTop: top, backgroundColor: themeColors().background }}>
      {customScreenHeader ?? (
        <CXHeader
          heading="Notifications"
          showBackArrow
          {...screenHeader}
          onBackPress={handleScreenBackPressProp ?? handleScreenBackPress}
        />
      )}
      <CXFeedNotificationFeedListView />
    </View>
  );
}

export function CXFeedNotificationFeedListView() {
  const feed = useNotificationFeedContext();
  const { onNotificationItemClickedProp } = useNotificationFeedCustomisableMethodsContext();
  // Comes before the check for an empty list, because a list that hasn't been answered is empty
  // too and would be taken for "no notifications". Until an answer arrives this shows loading, or,
  // once the load has failed, the way to try again.
  if (!feed.isAnswered) return <NoContent isLoading={!feed.isMissing} onRetry={feed.loadFirstPage} />;
  if (!feed.notifications.length) return <NoNotifications />;
  // Further pages are asked for when the end is within 0.3 of the visible height, before the
  // reader gets there. Scroll events are thinned out to 100 milliseconds, so onScroll sees samples
  // and not every position.
  return (
    <FlatListRef
      testID="Notifications__List"
      data={feed.notifications}
      keyExtractor={({ id }) => id}
      renderItem={({ item }) => (
        <CXNotificationFeedItem
          activity={item}
          onTap={onNotificationItemClickedProp ?? feed.handleActivityOnTap}
        />
      )}
      contentContainerStyle={looks.list}
      refreshControl={<PullToRefresh refreshing={feed.refreshing} onRefresh={feed.onRefresh} />}
      onEndReached={feed.handleLoadMore}
      onEndReachedThreshold={0.3}
      onScroll={feed.onScroll}
      scrollEventThrottle={100}
      ListFooterComponent={feed.renderLoader()}
    />
  );
}

/**
 * An image from the host replaces the bell altogether, whereas its image style is only combined
 * with the bell's defaults. The text style stands last in its list and so wins over the size and
 * font given here.
 */
function NoNotifications() {
  const { $NOTIFICATION_FEED_STYLE: host, $FONT_TYPES } = STYLES;
  return (
    <View style={looks.centred}>
      {host.noActivityViewImage ?? (
        <CXIcon
          {...styledIcon(
            { drawing: 'Bell', width: 72, height: 72, iconStyle: { opacity: 0.6 } },
            host.noActivityViewImageStyle,
          )}
        />
      )}
      <CXText textStyle={[looks.empty, { fontFamily: $FONT_TYPES.LIGHT }, host.noActivityViewTextStyle]}>
        {host.noActivityViewText ?? "Oops! You don't have any notifications yet."}
      </CXText>
    </View>
  );
}
