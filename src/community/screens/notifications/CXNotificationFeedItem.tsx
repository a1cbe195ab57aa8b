/*
 * Draws one row of the notification list: the picture of the member behind the activity with a
 * badge for its attachment, the activity's words with their age, and a dot while it is unread. The
 * row keeps no state of its own; a press hands the whole activity to `onTap`, and a new `activity`
 * with `isRead` set changes the background and takes the dot away. Host styles are read from
 * `STYLES` while rendering and laid over the defaults, and a host's `activityTextComponent`
 * replaces `Words` altogether.
 */
import { memo } from 'react';
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { TouchArea } from '@/platform/touchArea';
import {
  DOCUMENT_ATTACHMENT_TYPE,
  IMAGE_ATTACHMENT_TYPE,
  VIDEO_ATTACHMENT_TYPE,
} from '../../client/constants';
import { nameInitials } from '../../client/text';
import { STYLES, themeColors } from '../../client/theme';
import type { CXActivityViewData } from '../../store/records';
import { pressedLook } from '../../views/kit/CXButton';
import { CXIcon } from '../../views/kit/CXIcon';
import { CXProfilePicture } from '../../views/kit/CXProfilePicture';
import { CXText } from '../../views/kit/CXText';
import { Age } from '../../views/text/Age';
import { activityRuns } from './activityRuns';

/**
 * The badge in `looks` is placed for this size: 29 + 26 = 55, so it hangs 5 over the right and
 * bottom edges. Change them together.
 */
const AVATAR = 50;

const looks = StyleSheet.create({
  row: { flexDirection: 'row', gap: 14, padding: 16 },
  badge: {
    position: 'absolute',
    top: 29,
    left: 29,
    width: 26,
    height: 26,
    borderRadius: 13,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#3a3a3a',
  },
  // The two backgrounds alone are hard to tell apart.
  dot: { alignSelf: 'center', width: 9, height: 9, borderRadius: 4.5 },
  content: { flex: 1, justifyContent: 'center' },
  text: { fontSize: 15, lineHeight: 21 },
  time: { marginTop: 5, fontSize: 13, lineHeight: 18, color: '#9b9b9b' },
});

/**
 * A type without an entry gives `undefined`, and the row then draws no badge.
 */
const badges: Record<number, 'Camera' | 'Document' | undefined> = {
  [IMAGE_ATTACHMENT_TYPE]: 'Camera',
  [VIDEO_ATTACHMENT_TYPE]: 'Camera',
  [DOCUMENT_ATTACHMENT_TYPE]: 'Document',
};

interface ItemProps {
  activity: CXActivityViewData;
  onTap(activity: CXActivityViewData): void;
}

/**
 * `memo` compares both props by identity, so the caller has to pass a stable `onTap`, or every row
 * renders along with the list.
 */
export const CXNotificationFeedItem = memo(function CXNotificationFeedItem({ activity, onTap }: ItemProps) {
  const { $NOTIFICATION_FEED_STYLE: host, $IS_DARK_THEME, $COLORS } = STYLES;
  const { isRead, activityByUser: user, activityEntityData: entity } = activity;
  const readColor = host.backgroundColor ?? ($IS_DARK_THEME ? '#171717' : $COLORS.WHITE);
  const unreadColor = host.unreadBackgroundColor ?? themeColors().separator;
  // Spread into the icon as a whole, which is why `boxStyle` is set again after it: otherwise a
  // host's box would replace `looks.badge` and its position instead of adding to them.
  const { activityAttachmentImageStyle: badgeStyle } = host;
  // Only the first attachment counts: an image followed by a document gives 'Camera'.
  const badge = badges[entity?.attachments?.[0]?.attachmentType ?? 0];
  return (
    <TouchArea
      accessibilityRole="button"
      testID="Notifications__Item"
      onPress={() => onTap(activity)}
      style={({ pressed }) => [
        looks.row,
        { backgroundColor: isRead ? readColor : unreadColor },
        pressed && pressedLook,
      ]}
    >
      <View>
        <CXProfilePicture
          size={AVATAR}
          imageUrl={user.imageUrl}
          fallbackText={{
            children: nameInitials(user.name),
            textStyle: host.userImageStyles?.fallbackTextStyle,
          }}
          {...host.userImageStyles}
        />
        {badge && (
          <CXIcon
            drawing={badge}
            color="white"
            width={15}
            height={15}
            {...badgeStyle}
            boxStyle={[looks.badge, badgeStyle?.boxStyle]}
          />
        )}
      </View>
      <View style={looks.content}>
        {host.activityTextComponent ? host.activityTextComponent(activity) : <Words activity={activity} />}
      </View>
      {!isRead && (
        <View accessibilityLabel="Unread" style={[looks.dot, { backgroundColor: $COLORS.PRIMARY }]} />
      )}
    </TouchArea>
  );
});

function Words({ activity }: { activity: CXActivityViewData }) {
  // The number of lines follows the system's font size: scale 1 gives 2 lines, 1.3 gives 3 (2.6
  // rounded), 2 gives 4.
  const { fontScale } = useWindowDimensions();
  const { $NOTIFICATION_FEED_STYLE: host, $FONT_TYPES } = STYLES;
  return (
    <>
      <CXText
        selectable={false}
        // Larger texts need more to get to the point.
        maxLines={Math.round(2 * fontScale)}
        textStyle={[looks.text, host.activityTextStyles]}
      >
        {activityRuns(activity.activityText).map((run, index) => (
          <Text key={index} style={run.isBold && { fontFamily: $FONT_TYPES.BOLD }}>
            {run.text}
          </Text>
        ))}
      </CXText>
      <Age isSentence time={activity.updatedAt} textStyle={[looks.time, host.timestampTextStyles]} />
    </>
  );
}
