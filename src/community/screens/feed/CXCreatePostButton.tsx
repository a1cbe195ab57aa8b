/*
 * Draws the button that starts a new post, pinned to the lower right. A press runs the host's
 * handler or else the feed's own, then tracks the start and clears the topics selected for the new
 * post. The host's styles come last in the style lists and so win over those here.
 */
import { StyleSheet, useWindowDimensions } from 'react-native';
import { useGetPageExtraPaddingWhenChromecastActive } from '@/ui/frames/castPadding';
import { CXFeedAnalytics, Events } from '../../client/analytics';
import { READABLE_WIDTH } from '../../client/layout';
import { STYLES } from '../../client/theme';
import { communityWord, WordAction } from '../../client/words';
import { useAppDispatch } from '../../store/ContextProvider';
import { useUniversalFeedCustomisableMethodsContext } from '../../views/hostContexts';
import { CXButton } from '../../views/kit/CXButton';
import { styledIcon } from '../../views/kit/styledIcon';
import { useUniversalFeed } from './UniversalFeedContext';

const EDGE = 16;

const looks = StyleSheet.create({
  // It comes before the list, to whose end the keyboard would hardly get, and yet lies over it.
  button: {
    position: 'absolute',
    zIndex: 1,
    minHeight: 48,
    gap: 8,
    paddingHorizontal: 20,
    borderWidth: 0,
    borderRadius: 24,
    // The feed's own colour, whatever the theme's is.
    backgroundColor: 'hsl(244, 75%, 59%)',
    boxShadow: STYLES.$SHADOWS.MEDIUM,
  },
  text: { color: '#ffffff', fontSize: 14 },
});

/** Floats over the end of the list. Members without the right to write learn why when they press it. */
export function CXCreatePostButton({ customText }: { customText?: string }) {
  const dispatch = useAppDispatch();
  // Without showCreatePost the button is only dimmed to 0.8, not disabled, so the press still gets
  // through.
  const { showCreatePost, newPostButtonClick } = useUniversalFeed();
  const { newPostButtonClickProps } = useUniversalFeedCustomisableMethodsContext();
  // The button keeps to the edge of the readable column, not of the window. Were READABLE_WIDTH
  // 600, a window of 1000 would put it (1000 - 600) / 2 + 16 = 216 from the right, and one of 400
  // just 16.
  const { width } = useWindowDimensions();
  const castPadding = useGetPageExtraPaddingWhenChromecastActive();
  const host = STYLES.$UNIVERSAL_FEED_STYLE;
  return (
    <CXButton
      testID="Feed__CreatePostButton"
      onTap={() => {
        // The host's handler takes the place of the feed's; the tracking and the clearing below
        // follow in both cases.
        if (newPostButtonClickProps) newPostButtonClickProps();
        else newPostButtonClick();
        CXFeedAnalytics.track(Events.POST_CREATION_STARTED);
        dispatch({ type: 'CLEAR_SELECTED_TOPICS_FOR_CREATE_POST_SCREEN' });
      }}
      icon={styledIcon({ drawing: 'Edit', width: 20, height: 20, color: '#ffffff' }, host.newPostIcon)}
      text={{
        children: customText ?? `NEW ${communityWord('post', WordAction.allCapitalSingular)}`,
        textStyle: [looks.text, { fontFamily: STYLES.$FONT_TYPES.BOLD }, host.newPostButtonText],
      }}
      buttonStyle={[
        looks.button,
        {
          right: Math.max(0, (width - READABLE_WIDTH) / 2) + EDGE,
          bottom: EDGE + castPadding,
          opacity: showCreatePost ? 1 : 0.8,
        },
        host.newPostButtonStyle,
      ]}
    />
  );
}
