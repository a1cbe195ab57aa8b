/*
 * Draws the top of a post card: the author's picture, name, title and time on the left, the pin
 * and the menu button on the right. CXPostHeader chooses whether the author block can be pressed
 * and wraps it accordingly, and Author fills in the texts from the same post context. The host's
 * header record supplies styles, icons and the author's press handler, while a press on the menu
 * goes to the screen's headerProps.
 */
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { TouchArea } from '@/platform/touchArea';
import { nameInitials } from '../../client/text';
import { STYLES, themeColors } from '../../client/theme';
import { pressedLook } from '../kit/CXButton';
import { CXIcon } from '../kit/CXIcon';
import { CXProfilePicture } from '../kit/CXProfilePicture';
import { CXText } from '../kit/CXText';
import { nameMenu } from '../menus/nameMenu';
import { Age } from '../text/Age';
import { useCXPostContext } from './CXPostContext';
import { cardIcon } from './cardIcon';

/**
 * Counts only together with the post's isAnonymous flag; a post with just one of the two signs
 * keeps a pressable author.
 */
const ANONYMOUS = 'cx-anonymous-user';
const EDITED = 'Edited';

const looks = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingHorizontal: 15 },
  author: { flexDirection: 'row', alignItems: 'center', flex: 0.9 },
  texts: { flex: 1, marginLeft: 12, gap: 2 },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', rowGap: 4 },
  name: { fontSize: 16.5, lineHeight: 20, fontWeight: '800' },
  label: { paddingHorizontal: 8, paddingVertical: 2, borderRadius: 2 },
  dot: { width: 4, height: 4, marginHorizontal: 6, borderRadius: 2 },
  actions: { flexDirection: 'row', alignItems: 'center', gap: 3 },
  menu: { minWidth: 20, minHeight: 20 },
});

/** Name, title and time. */
function Author() {
  // The age and the edited mark share one style list below, so a host's createdAt style changes
  // both alike.
  const { user, createdAt, isEdited } = useCXPostContext().post;
  const { text, secondaryText, primary } = themeColors();
  const { $POST_LIST_STYLE, $TEXT_COLOR, $FONT_TYPES, $COLORS } = STYLES;
  const host = $POST_LIST_STYLE.header ?? {};
  const time: StyleProp<TextStyle> = [
    { color: $TEXT_COLOR.SECONDARY_TEXT_DARK, fontFamily: $FONT_TYPES.MEDIUM, fontWeight: '400' },
    host.createdAt,
  ];
  // The right margin comes after the host's titleText, so a host can't take away the gap between
  // name and label. The label needs a title and shows unless showMemberStateLabel is false; the
  // double negation turns an empty title into false, since React Native accepts no bare string
  // inside a View.
  return (
    <View style={looks.texts}>
      <View style={looks.line}>
        <CXText
          selectable={false}
          maxLines={2}
          textStyle={[
            looks.name,
            { color: text, fontFamily: $FONT_TYPES.BOLD },
            host.titleText,
            { marginRight: 10 },
          ]}
        >
          {user.name}
        </CXText>
        {!!user.customTitle && (host.showMemberStateLabel ?? true) && (
          <View style={[looks.label, { backgroundColor: primary }, host.memberStateViewStyle]}>
            <CXText
              selectable={false}
              textStyle={[
                { color: $COLORS.WHITE, fontFamily: $FONT_TYPES.MEDIUM, fontWeight: '500' },
                host.memberStateTextStyle,
              ]}
            >
              {user.customTitle}
            </CXText>
          </View>
        )}
      </View>
      <View style={looks.line}>
        <Age time={createdAt} textStyle={time} />
        {isEdited && (
          <>
            <View style={[looks.dot, { backgroundColor: secondaryText }]} />
            <CXText selectable={false} textStyle={time}>
              {EDITED}
            </CXText>
          </>
        )}
      </View>
    </View>
  );
}

export function CXPostHeader() {
  const { post, headerProps } = useCXPostContext();
  const { user } = post;
  const { text } = themeColors();
  // The handler and the picture's record are taken out by name because they are treated specially
  // for an anonymous author; what is left in host serves the styles and icons.
  const { onTap, profilePicture, ...host } = STYLES.$POST_LIST_STYLE.header ?? {};
  // Nobody stands behind such a post, so neither the block nor the picture may lead to a profile.
  const isNobody = post.isAnonymous && post.uuid === ANONYMOUS;

  // Built once and placed in either wrapper below. The host's picture record is spread first, so
  // the image, the press handler and the initials set here win over it. The picture has a handler
  // of its own, which must be dropped for an anonymous author too, or a press on the picture would
  // still reach the host.
  const author = (
    <>
      <CXProfilePicture
        {...profilePicture}
        imageUrl={user.imageUrl}
        onTap={isNobody ? undefined : profilePicture?.onTap}
        fallbackText={{ children: nameInitials(user.name), textStyle: profilePicture?.fallbackTextStyle }}
      />
      <Author />
    </>
  );
  // Without a host handler the author stays a plain View, so screen readers announce no button
  // that does nothing. Setting showMenuIcon to false removes just the drawing: the touch area
  // remains and keeps its minimum of 20 by 20 points, which the hitSlop of 12 on each side extends
  // to 44 by 44.
  return (
    <View style={[looks.row, host.postHeaderViewStyle]}>
      {onTap && !isNobody ? (
        <TouchArea
          accessibilityRole="button"
          accessibilityLabel={user.name}
          testID="Post__AuthorButton"
          onPress={() => onTap(user)}
          style={({ pressed }) => [looks.author, pressed && pressedLook]}
        >
          {author}
        </TouchArea>
      ) : (
        <View style={looks.author}>{author}</View>
      )}
      <View style={looks.actions}>
        {post.isPinned && <CXIcon {...cardIcon({ drawing: 'Pin', color: text }, host.pinIcon)} />}
        <TouchArea
          accessibilityRole="button"
          accessibilityLabel={nameMenu(user.name)}
          testID="Post__MenuButton"
          hitSlop={12}
          onPress={(event) => headerProps?.onOverlayMenuClick?.(event)}
          style={({ pressed }) => [looks.menu, pressed && pressedLook]}
        >
          {(host.showMenuIcon ?? true) && (
            <CXIcon
              {...cardIcon(
                {
                  drawing: 'MoreVertical',
                  color: STYLES.$IS_DARK_THEME ? text : STYLES.$COLORS.TEXT_COLOR,
                },
                host.menuIcon,
              )}
            />
          )}
        </TouchArea>
      </View>
    </View>
  );
}
