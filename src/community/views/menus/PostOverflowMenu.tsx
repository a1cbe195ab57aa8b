/*
 * Draws the menu of a post or comment near the height of the press that opened it. An invisible
 * spacer above the card sets where it begins, and the card sits at the right edge of the readable
 * column. A press on a row reports the choice and then closes the menu.
 */
import { memo } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { os } from '@/platform/os';
import { TouchArea } from '@/platform/touchArea';
import { READABLE_WIDTH } from '../../client/layout';
import { themeColors } from '../../client/theme';
import { pressedLook } from '../kit/CXButton';
import { CXText } from '../kit/CXText';
import { cardLook, MenuModal } from './MenuModal';
import type { PostOverflowMenuProps } from './props';

const EDGE = 15;
const WIDEST_MINIMUM = 280;

const looks = StyleSheet.create({
  // The press is measured from the window's upper edge.
  screen: { paddingTop: 0 },
  // Gives way, so that the menu stays inside the window.
  above: { flexShrink: 1 },
  card: { alignSelf: 'flex-end', maxWidth: '90%', overflow: 'hidden' },
  row: { paddingHorizontal: 16, paddingVertical: 12 },
});

/** How far the card begins above the press. */
function findRise(isLowerHalf: boolean, itemCount: number) {
  // With y 600 in a window 800 high, the press is in the lower half. On iOS with three items the
  // rise is 110, so the spacer is 490 high; with one item it is 65 and the spacer 535.
  if (!isLowerHalf) return 10;
  if (os() !== 'ios') return 15;
  return itemCount > 1 ? 110 : 65;
}

/** What can be done with a post or a comment, beside the button that opened it. */
export const PostOverflowMenu = memo(function PostOverflowMenu({
  post,
  onSelected,
  modalVisible,
  onCloseModal,
  modalPosition: { y },
  menuItemTextStyle,
  menuViewStyle,
  backdropColor = 'transparent',
}: PostOverflowMenuProps) {
  const { width, height } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  // Stands below the hooks, since React needs them to run in the same order on each render.
  if (!modalVisible) return null;

  const { id, menuItems = [] } = post;
  // At a width of 400, if READABLE_WIDTH is no smaller, the card is at least 220 wide and 15 from
  // the right. On wider windows half of the spare width is added to that margin.
  const column = Math.min(width, READABLE_WIDTH);
  return (
    <MenuModal label="More options" onClose={onCloseModal} backdropColor={backdropColor} style={looks.screen}>
      <View
        pointerEvents="none"
        style={[looks.above, { height: y - findRise(y > height / 2, menuItems.length) }]}
      />
      <View
        accessibilityRole="menu"
        style={[
          looks.card,
          cardLook(),
          {
            minWidth: Math.min(column * 0.55, WIDEST_MINIMUM),
            marginRight: (width - column) / 2 + EDGE,
            marginBottom: bottom,
          },
          menuViewStyle,
        ]}
      >
        {menuItems.map(({ id: itemId, title }) => (
          <TouchArea
            key={itemId}
            accessibilityRole="menuitem"
            testID="Post__MenuItem"
            onPress={() => {
              // Comment data without an isPinned field passes undefined here, so false still means
              // a post that is not pinned.
              onSelected(id, itemId, 'isPinned' in post ? post.isPinned : undefined);
              onCloseModal();
            }}
            style={({ pressed }) => [looks.row, pressed && pressedLook]}
          >
            <CXText
              selectable={false}
              textStyle={[{ color: themeColors().text, fontSize: 16, fontWeight: '400' }, menuItemTextStyle]}
            >
              {title}
            </CXText>
          </TouchArea>
        ))}
      </View>
    </MenuModal>
  );
});
