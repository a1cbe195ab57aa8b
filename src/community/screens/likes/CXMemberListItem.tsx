/*
 * Draws one row of the likes list: picture, name and, where the member has one, a dot and a custom
 * title. The host's styles come last in each style list, so they win over the row's own. The row
 * is memoised, so it renders again only when a prop is a different value or object.
 */
import { memo } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { TouchArea } from '@/platform/touchArea';
import { nameInitials } from '../../client/text';
import { STYLES, themeColors } from '../../client/theme';
import type { CXLikeViewData, CXUserViewData } from '../../store/records';
import { pressedLook } from '../../views/kit/CXButton';
import { CXProfilePicture } from '../../views/kit/CXProfilePicture';
import { CXText } from '../../views/kit/CXText';
import type { CXProfilePictureProps } from '../../views/kit/props';

interface CXMemberListItemProps {
  /**
   * One like, in spite of the plural; the row reads nothing but its user.
   */
  likes: CXLikeViewData;
  /**
   * `size` can be changed here, but the image and the initials are set after these props and come
   * from the user. `fallbackTextStyle` is for the initials, which stand in for the picture.
   */
  profilePictureProps?: CXProfilePictureProps & { fallbackTextStyle?: StyleProp<TextStyle> };
  nameProps?: { textStyle?: StyleProp<TextStyle> };
  customTitleProps?: { textStyle?: StyleProp<TextStyle> };
  boxStyle?: StyleProp<ViewStyle>;
  /**
   * Without it the row is disabled and isn't announced as a button, so that a screen reader
   * doesn't promise an action that isn't there.
   */
  onTap?(user: CXUserViewData): void;
}

/**
 * Name and title may both shrink, and each has one line, so long ones are cut and don't widen the
 * row. The name stops at 80% of the width, which leaves some room for the title.
 */
const looks = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 66,
    paddingVertical: 8,
    paddingHorizontal: 16,
  },
  name: { flexShrink: 1, maxWidth: '80%', marginLeft: 10, fontSize: 16, fontWeight: '500' },
  dot: { width: 6, height: 6, marginHorizontal: 5, borderRadius: 3 },
  title: { flexShrink: 1, fontSize: 14, fontWeight: '400' },
});

/** A member who likes it. */
export const CXMemberListItem = memo(function CXMemberListItem({
  likes: { user },
  profilePictureProps,
  nameProps,
  customTitleProps,
  boxStyle,
  onTap,
}: CXMemberListItemProps) {
  // Read at render, since the colours belong to the theme; that is why they aren't in the style
  // sheet above, which is made once.
  const { text, secondaryText, primary } = themeColors();
  return (
    <TouchArea
      accessibilityRole={onTap && 'button'}
      testID="Likes__Item"
      disabled={!onTap}
      onPress={() => onTap?.(user)}
      style={({ pressed }) => [looks.row, boxStyle, pressed && pressedLook]}
    >
      <CXProfilePicture
        size={50}
        {...profilePictureProps}
        imageUrl={user.imageUrl}
        fallbackText={{
          children: nameInitials(user.name),
          textStyle: profilePictureProps?.fallbackTextStyle,
        }}
      />
      <CXText
        selectable={false}
        maxLines={1}
        textStyle={[looks.name, { color: text, fontFamily: STYLES.$FONT_TYPES.MEDIUM }, nameProps?.textStyle]}
      >
        {user.name}
      </CXText>
      {!!user.customTitle && (
        <>
          <View style={[looks.dot, { backgroundColor: secondaryText }]} />
          <CXText
            selectable={false}
            maxLines={1}
            textStyle={[looks.title, { color: primary }, customTitleProps?.textStyle]}
          >
            {user.customTitle}
          </CXText>
        </>
      )}
    </TouchArea>
  );
});
