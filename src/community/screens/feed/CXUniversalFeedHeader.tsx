/*
 * Draws the feed's heading with a search button and a notification bell. The count and the
 * fallback handlers come from the feed's context, while handlers from the host go first. The
 * host's header props are spread last and can replace even the heading or the buttons. The unread
 * count is told twice: capped in a badge that is hidden from screen readers, and in full in the
 * bell's label.
 */
import { StyleSheet, View } from 'react-native';
import { STYLES } from '../../client/theme';
import { CXHeader } from '../../views/header/CXHeader';
import { useUniversalFeedCustomisableMethodsContext } from '../../views/hostContexts';
import { CXButton } from '../../views/kit/CXButton';
import { CXText } from '../../views/kit/CXText';
import { useUniversalFeed } from './UniversalFeedContext';

/**
 * A count of 99 is shown as it is and 100 as 99+, which keeps the badge narrow; the label still
 * says 100.
 */
const MOST = 99;

/**
 * The badge has a fixed height of 18, which is why its text doesn't scale with the system's font
 * size.
 */
const looks = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: 4, marginRight: -10 },
  button: { width: 44, height: 44, borderWidth: 0, backgroundColor: 'transparent' },
  count: {
    position: 'absolute',
    top: 3,
    left: 22,
    minWidth: 18,
    height: 18,
    paddingHorizontal: 4,
    borderRadius: 9,
    alignItems: 'center',
    justifyContent: 'center',
  },
});

export function CXUniversalFeedHeader() {
  // Below, the count is compared with 0 instead of being tested itself: a bare 0 inside a View
  // would be rendered as text, which React Native doesn't allow there.
  const { unreadNotificationCount: count, ...own } = useUniversalFeed();
  const { onSearchIconClickProp, onTapNotificationBellProp } = useUniversalFeedCustomisableMethodsContext();
  const { $COLORS, $FONT_TYPES, $UNIVERSAL_FEED_STYLE } = STYLES;
  return (
    <CXHeader
      heading="Community"
      rightComponent={
        <View style={looks.buttons}>
          <CXButton
            accessibilityLabel="Search"
            testID="Feed__SearchButton"
            icon={{ drawing: 'Search' }}
            onTap={onSearchIconClickProp ?? own.onSearchIconClick}
            hitSlop={0}
            buttonStyle={looks.button}
          />
          <View>
            <CXButton
              accessibilityLabel={count ? `Notifications, ${count} unread` : 'Notifications'}
              testID="Feed__NotificationsButton"
              icon={{ drawing: 'Bell' }}
              onTap={onTapNotificationBellProp ?? own.onTapNotificationBell}
              hitSlop={0}
              buttonStyle={looks.button}
            />
            {count > 0 && (
              <View
                aria-hidden
                pointerEvents="none"
                style={[looks.count, { backgroundColor: $COLORS.REPORT_RED }]}
              >
                <CXText
                  allowFontScaling={false}
                  selectable={false}
                  textStyle={{ color: $COLORS.WHITE, fontSize: 11, fontFamily: $FONT_TYPES.BOLD }}
                >
                  {count > MOST ? `${MOST}+` : count}
                </CXText>
              </View>
            )}
          </View>
        </View>
      }
      {...$UNIVERSAL_FEED_STYLE.screenHeader}
    />
  );
}
