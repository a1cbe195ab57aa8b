/*
 * Draws one row: an optional back arrow, the heading over an optional `subHeading`, and at the
 * right whatever element the caller hands in. The layout comes from a fixed sheet, while the
 * colours are read from the theme at each render. The caller's styles stand last in their lists,
 * so they win over both. `memo` compares properties by identity, so a `rightComponent` written
 * inline by the parent makes the bar render again with it.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { TouchArea } from '@/platform/touchArea';
import { FONT_SCALE_LIMIT } from '@/ui/theme/fixedStyles';
import { STYLES, themeColors } from '../../client/theme';
import { pressedLook } from '../kit/CXButton';
import { CXIcon } from '../kit/CXIcon';
import { CXText } from '../kit/CXText';
import type { CXHeaderProps } from '../kit/props';

/**
 * A least height, not a fixed one: one heading line and one `subHeading` line need 26 + 18 + 2 * 8
 * = 60, but a heading of two lines needs 52 + 16 = 68 and has to push the bar open.
 */
const looks = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 16,
    minHeight: 60,
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderBottomWidth: StyleSheet.hairlineWidth,
  },
  texts: { flex: 1 },
});

/** Keeps the room for a `subHeading` that isn't known yet, so that the heading stays where it is. */
export const EMPTY_LINE = '\u00a0';

/** The title bar of the feed's screens. */
export const CXHeader = memo(function CXHeader({
  heading,
  subHeading,
  showBackArrow,
  onBackPress,
  backIcon,
  rightComponent,
  headingViewStyle,
  headingTextStyle,
  subHeadingTextStyle,
}: CXHeaderProps) {
  const { text, primary, background, separator } = themeColors();
  // An empty or absent `subHeading` draws no second line, whereas `EMPTY_LINE` is truthy and so
  // takes up its line.
  return (
    <View style={[looks.bar, { backgroundColor: background, borderColor: separator }, headingViewStyle]}>
      {showBackArrow && (
        <TouchArea
          accessibilityRole="button"
          accessibilityLabel="Go back"
          testID="Header__BackButton"
          hitSlop={10}
          onPress={() => onBackPress?.()}
          style={({ pressed }) => pressed && pressedLook}
        >
          <CXIcon {...(backIcon ?? { drawing: 'BackArrow' })} />
        </TouchArea>
      )}
      <View style={looks.texts}>
        <CXText
          accessibilityRole="header"
          selectable={false}
          maxLines={2}
          maxFontSizeMultiplier={FONT_SCALE_LIMIT}
          textStyle={[
            {
              color: text,
              fontSize: 20,
              lineHeight: 26,
              fontFamily: STYLES.$FONT_TYPES.BOLD,
              fontWeight: 'bold',
            },
            headingTextStyle,
          ]}
        >
          {heading}
        </CXText>
        {!!subHeading && (
          <CXText
            selectable={false}
            textStyle={[{ color: primary, fontSize: 13, lineHeight: 18 }, subHeadingTextStyle]}
          >
            {subHeading}
          </CXText>
        )}
      </View>
      {rightComponent}
    </View>
  );
});
