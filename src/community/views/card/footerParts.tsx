/*
 * Holds what both post footers share: base looks, the choice of a button's picture, the press
 * handlers and the save and share buttons. Host settings come from STYLES and the screen's
 * handlers from the post context, and useFooterPresses merges the two into one set of functions.
 * In stateIcon the state switches just the asset path; size, colour and the rest come from the
 * host's icon record in both states.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { CXFeedAnalytics, Events } from '../../client/analytics';
import { STYLES, themeColors } from '../../client/theme';
import { communityWord, WordAction } from '../../client/words';
import { CXButton } from '../kit/CXButton';
import type { CXIconProps } from '../kit/props';
import { useCXPostContext } from './CXPostContext';
import { cardIcon } from './cardIcon';

// What the footers of both feeds have in common.

export const footerLooks = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  group: { flexDirection: 'row', alignItems: 'center' },
  // High enough for a thumb; the buttons stand side by side, so none reaches beyond itself.
  button: { minHeight: 44, padding: 8, borderWidth: 0 },
  count: { fontSize: 14.5, fontWeight: '400' },
});

/** The host's picture for a button's state, else the drawing. */
export const stateIcon = (
  own: CXIconProps,
  { icon, activeIcon }: { icon?: CXIconProps; activeIcon?: CXIconProps } = {},
) => cardIcon(own, { ...icon, assetPath: (own.isFilled ? activeIcon : icon)?.assetPath });

/** What the buttons call: the screen's handlers, and the host's before, after or in place of them. */
export function useFooterPresses() {
  const { post, footerProps } = useCXPostContext();
  const host = STYLES.$POST_LIST_STYLE.footer ?? {};
  // The host's handler takes the place of the screen's, and with neither a press does nothing. The
  // lookup runs at the press, on the records read by the last render.
  const press = (name: 'commentButton' | 'saveButton' | 'shareButton') => () =>
    (host[name]?.onTap ?? footerProps?.[name]?.onTap)?.();
  return {
    // Here both handlers run, the host's first, and the report follows last; an exception thrown
    // by either handler would keep the report from being sent.
    like() {
      host.likeIconButton?.onTap?.();
      footerProps?.likeIconButton?.onTap?.();
      CXFeedAnalytics.track(Events.POST_LIKED, { post_id: post.id });
    },
    showLikes() {
      // The screen's handler is the condition for both: without it, or with zero likes, the host's
      // isn't called either.
      if (!footerProps?.likeTextButton?.onTap || !post.likesCount) return;
      // The reverse order of like: the screen acts first and the host is told afterwards.
      footerProps.likeTextButton.onTap();
      host.likeTextButton?.onTap?.();
    },
    comment: press('commentButton'),
    save: press('saveButton'),
    share: press('shareButton'),
  };
}

/**
 * The size serves as both width and height of the two icons. The buttonStyle lies between the
 * shared look and the host's own style, so the host has the last word.
 */
interface SaveAndShareProps {
  iconSize?: number;
  buttonStyle?: StyleProp<ViewStyle>;
}

export function SaveAndShare({ iconSize = 20, buttonStyle }: SaveAndShareProps) {
  const { isSaved } = useCXPostContext().post;
  const { save, share } = useFooterPresses();
  const { secondaryText: color } = themeColors();
  // Shown unless the host says false, which removes the whole button and not just its icon.
  const { showBookMarkIcon, showShareIcon, saveButton, shareButton } = STYLES.$POST_LIST_STYLE.footer ?? {};
  const postWord = communityWord('post', WordAction.allSmallSingular);
  // Passed with the built-in drawing, so a width or height in the host's icon record still
  // overrides it.
  const size = { width: iconSize, height: iconSize };
  return (
    <>
      {(showBookMarkIcon ?? true) && (
        <CXButton
          accessibilityLabel={`Save ${postWord}`}
          accessibilityState={{ selected: isSaved }}
          testID="Post__SaveButton"
          hitSlop={0}
          onTap={save}
          text={saveButton?.text}
          icon={stateIcon({ drawing: 'Bookmark', isFilled: isSaved, color, ...size }, saveButton)}
          placement={saveButton?.placement}
          isClickable={saveButton?.isClickable}
          buttonStyle={[footerLooks.button, buttonStyle, saveButton?.buttonStyle]}
        />
      )}
      {(showShareIcon ?? true) && (
        <CXButton
          accessibilityLabel={`Share ${postWord}`}
          testID="Post__ShareButton"
          hitSlop={0}
          onTap={share}
          text={shareButton?.text}
          icon={cardIcon({ drawing: 'Share', color, ...size }, shareButton?.icon)}
          placement={shareButton?.placement}
          isClickable={shareButton?.isClickable}
          buttonStyle={[footerLooks.button, buttonStyle, shareButton?.buttonStyle]}
        />
      )}
    </>
  );
}
