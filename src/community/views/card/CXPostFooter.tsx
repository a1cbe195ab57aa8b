import { StyleSheet, View } from 'react-native';
import { CXFeedAnalytics, Events } from '../../client/analytics';
import { clipString } from '../../client/text';
import { STYLES, themeColors } from '../../client/theme';
import { communityWord, countedWord, WordAction } from '../../client/words';
import { CXButton } from '../kit/CXButton';
import type { CXIconProps } from '../kit/props';
import { useCXPostContext } from './CXPostContext';
import { cardIcon } from './cardIcon';

const LIKED = '#f4364c';

const looks = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 3,
    paddingVertical: 2,
  },
  group: { flexDirection: 'row', alignItems: 'center' },
  // High enough for a thumb; the buttons stand side by side, so none reaches beyond itself.
  button: { minHeight: 44, padding: 8, borderWidth: 0 },
  like: { paddingLeft: 12 },
  action: { paddingHorizontal: 12 },
  likes: { maxWidth: 100, marginLeft: 0, paddingHorizontal: 0 },
  comments: { maxWidth: 180, marginLeft: 5 },
  count: { fontSize: 14.5, fontWeight: '400' },
  besideIcon: { marginLeft: 8 },
});

/** The host's picture for a button's state, else the drawing. */
const stateIcon = (
  own: CXIconProps,
  { icon, activeIcon }: { icon?: CXIconProps; activeIcon?: CXIconProps } = {},
) => cardIcon(own, { ...icon, assetPath: (own.isFilled ? activeIcon : icon)?.assetPath });

export function CXPostFooter() {
  const { post, footerProps } = useCXPostContext();
  const { id, isLiked, likesCount, commentsCount, isSaved } = post;
  const { secondaryText } = themeColors();
  const host = STYLES.$POST_LIST_STYLE.footer ?? {};
  const { likeIconButton, likeTextButton, commentButton, saveButton, shareButton } = host;
  const count = { ...looks.count, color: secondaryText, fontFamily: STYLES.$FONT_TYPES.MEDIUM };
  const postWord = communityWord('post', WordAction.allSmallSingular);

  const like = () => {
    likeIconButton?.onTap?.();
    footerProps?.likeIconButton?.onTap?.();
    CXFeedAnalytics.track(Events.POST_LIKED, { post_id: id });
  };
  const showLikes = () => {
    if (!footerProps?.likeTextButton?.onTap || !likesCount) return;
    footerProps.likeTextButton.onTap();
    likeTextButton?.onTap?.();
  };
  const press = (name: 'commentButton' | 'saveButton' | 'shareButton') => () =>
    (host[name]?.onTap ?? footerProps?.[name]?.onTap)?.();

  return (
    <View style={[looks.row, host.footerBoxStyle]}>
      <View style={looks.group}>
        <CXButton
          accessibilityLabel={`${communityWord('like', WordAction.firstLetterCapitalSingular)} ${postWord}`}
          accessibilityState={{ selected: isLiked }}
          hitSlop={0}
          onTap={like}
          icon={stateIcon(
            { drawing: 'Heart', isFilled: isLiked, color: isLiked ? LIKED : secondaryText },
            likeIconButton,
          )}
          isClickable={likeIconButton?.isClickable}
          buttonStyle={[looks.button, looks.like, likeIconButton?.buttonStyle]}
        />
        <CXButton
          hitSlop={0}
          onTap={showLikes}
          text={{
            children: clipString(`${likesCount || ''} ${countedWord('like', likesCount)}`.trim()),
            textStyle: likeTextButton?.text ?? count,
          }}
          isClickable={likeTextButton?.isClickable}
          buttonStyle={[likeTextButton?.buttonStyle, looks.button, looks.likes]}
        />
        <CXButton
          hitSlop={0}
          onTap={press('commentButton')}
          text={{
            children: clipString(`${commentsCount || 'Add'} ${countedWord('comment', commentsCount)}`, 12),
            textStyle: commentButton?.text ?? [count, looks.besideIcon],
          }}
          icon={cardIcon({ drawing: 'Comment', color: secondaryText }, commentButton?.icon)}
          placement={commentButton?.placement}
          isClickable={commentButton?.isClickable}
          buttonStyle={[looks.button, looks.comments, commentButton?.buttonStyle]}
        />
      </View>
      <View style={looks.group}>
        {(host.showBookMarkIcon ?? true) && (
          <CXButton
            accessibilityLabel={`Save ${postWord}`}
            accessibilityState={{ selected: isSaved }}
            hitSlop={0}
            onTap={press('saveButton')}
            text={saveButton?.text}
            icon={stateIcon({ drawing: 'Bookmark', isFilled: isSaved, color: secondaryText }, saveButton)}
            placement={saveButton?.placement}
            isClickable={saveButton?.isClickable}
            buttonStyle={[looks.button, looks.action, saveButton?.buttonStyle]}
          />
        )}
        {(host.showShareIcon ?? true) && (
          <CXButton
            accessibilityLabel={`Share ${postWord}`}
            hitSlop={0}
            onTap={press('shareButton')}
            text={shareButton?.text}
            icon={cardIcon({ drawing: 'Share', color: secondaryText }, shareButton?.icon)}
            placement={shareButton?.placement}
            isClickable={shareButton?.isClickable}
            buttonStyle={[looks.button, looks.action, shareButton?.buttonStyle]}
          />
        )}
      </View>
    </View>
  );
}
