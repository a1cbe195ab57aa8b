/*
 * Shows the members that `useUserTagging` offers for the mention being typed, and nothing while
 * there are none. Scrolling towards the end asks the hook for a further page, which it appends to
 * `allTags`. A tap lets `tagUser` write the member into the text, and the new text goes on to
 * `onTagged`. The component keeps no state: `tagUser` also empties `allTags`, and that is what
 * closes the list.
 */
import { StyleSheet, View } from 'react-native';
import { TouchArea } from '@/platform/touchArea';
import { FlatListRef } from '@/ui/common/FlatListRef';
import { nameInitials } from '../../client/text';
import { STYLES, themeColors } from '../../client/theme';
import { pressedLook } from '../kit/CXButton';
import { CXLoader } from '../kit/CXLoader';
import { CXProfilePicture } from '../kit/CXProfilePicture';
import { CXText } from '../kit/CXText';
import type { UserTagging } from './useUserTagging';

interface UserTaggingListProps {
  /**
   * Must come from the same hook call that serves the text field, because `tagUser` replaces the
   * word in the text that call was given.
   */
  tagging: UserTagging;
  /** After a choice, with the new text. */
  onTagged(text: string): void;
}

const looks = StyleSheet.create({
  // As high as its members, but the text field keeps its place.
  list: {
    flexShrink: 1,
    maxHeight: 300,
    borderTopWidth: 0.5,
    borderTopLeftRadius: 10,
    borderTopRightRadius: 10,
    overflow: 'hidden',
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    minHeight: 56,
    paddingHorizontal: 15,
    borderBottomWidth: 1,
  },
  initials: { fontSize: 16 },
  name: { flex: 1, fontSize: 14 },
  loader: { paddingVertical: 20 },
});

/** The members to choose from, above the text field. */
export function UserTaggingList({ tagging, onTagged }: UserTaggingListProps) {
  const { allTags, isLoading, handleLoadMore, tagUser } = tagging;
  // The first page thus loads without a sign: `isLoading` is set only for further pages, and its
  // loader is the footer of a list that already has members.
  if (!allTags.length) return null;

  const { text, secondaryText, separator, background } = themeColors();
  // The empty object keeps the destructuring from throwing when the header or its picture style is
  // not set. A missing or zero `size` becomes 40 below, and the initials are used only where
  // `fallbackText` has no children of its own.
  const { fallbackText, fallbackTextStyle, fallbackTextBoxStyle, size } =
    STYLES.$POST_LIST_STYLE.header?.profilePicture ?? {};
  // These entries follow the theme's in each array and so override them; only `pressedLook` comes
  // later still, so that a press stays visible on a restyled row.
  const host = STYLES.$POST_DETAIL_STYLE.userTaggingListStyle;
  // With a threshold of 1, the next page is asked for when the end is within one list height.
  // Repeated calls do no harm: `handleLoadMore` returns while a page is loading or after one with
  // fewer than 10 members. If 10 are shown and 7 more come, the list stops at 17.
  return (
    <View
      style={[looks.list, { borderColor: secondaryText, backgroundColor: background }, host?.taggingListView]}
    >
      <FlatListRef
        data={allTags}
        keyExtractor={({ id }) => String(id)}
        nestedScrollEnabled
        bounces={false}
        onEndReached={handleLoadMore}
        onEndReachedThreshold={1}
        ListFooterComponent={isLoading ? <CXLoader size={15} style={looks.loader} /> : null}
        renderItem={({ item }) => (
          <TouchArea
            accessibilityRole="button"
            accessibilityLabel={item.name}
            testID="Member__TagItem"
            onPress={() => onTagged(tagUser(item))}
            style={({ pressed }) => [
              looks.row,
              { borderColor: separator },
              host?.userTagView,
              pressed && pressedLook,
            ]}
          >
            <CXProfilePicture
              size={size || 40}
              fallbackText={{
                ...fallbackText,
                children: fallbackText?.children ?? nameInitials(item.name),
                textStyle: [looks.initials, fallbackTextStyle, fallbackText?.textStyle],
              }}
              fallbackTextBoxStyle={fallbackTextBoxStyle}
            />
            <CXText
              selectable={false}
              maxLines={1}
              textStyle={[
                looks.name,
                { color: text, fontFamily: STYLES.$FONT_TYPES.MEDIUM },
                host?.userTagNameStyle,
              ]}
            >
              {item.name}
            </CXText>
          </TouchArea>
        )}
      />
    </View>
  );
}
