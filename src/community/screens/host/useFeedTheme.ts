/*
 * Translates the app's theme into the feed's STYLES, a holder shared by the feed's components. The
 * setters run during the render and not in an effect, because what is drawn afterwards reads
 * STYLES directly and would otherwise show the former values first. The fonts are prepared once,
 * as the module loads.
 */
import { prepareFace } from '@/platform/fonts';
import { useTheme } from '@/ui/theme/useTheme';
import { STYLES } from '../../client/theme';
import { hexToHue } from './hexToHue';

// They come with the feed's code: later its texts would jump.
for (const face of ['Montserrat-Light', 'Montserrat-Medium', 'Montserrat-Bold']) prepareFace(face);

const ORANGE = '#FFA500';
const NO_ACCENT = '#000000';

/** Dresses the feed in the service's colours, before it draws with them. */
export function useFeedTheme() {
  const colors = useTheme()?.colors;
  // Without a theme nothing is set, and STYLES stays as it was.
  if (!colors) return;
  // A theme without an accent counts as black, which has hue 0. As an example of a colour,
  // '#FFA500' gives (165/255) * 60 = 38.8, rounded to 39.
  STYLES.setTheme({
    hue: hexToHue(colors.accent ?? NO_ACCENT),
    isDarkTheme: true,
    primaryColor: ORANGE,
    fontTypes: {
      fontFamilyLight: 'Montserrat-Light',
      fontFamilyMedium: 'Montserrat-Medium',
      fontFamilyBold: 'Montserrat-Bold',
    },
  });
  // Read after setTheme, as are the fonts below, so that values which follow from the theme are
  // the current ones.
  const text = STYLES.$TEXT_COLOR.PRIMARY_TEXT_DARK;
  STYLES.setPollStyle({
    pollOptionOtherColor: 'grey',
    votesCountStyles: { color: text },
    pollOptionAddedByTextStyles: { color: text },
  });
  STYLES.setPostListStyles({
    header: { memberStateViewStyle: { backgroundColor: 'grey' } },
    footer: { showBookMarkIcon: false, showShareIcon: false },
    postContent: {
      postTopicStyle: {
        text: { color: 'white', fontFamily: STYLES.$FONT_TYPES.BOLD },
        box: { backgroundColor: 'grey', borderRadius: 5, borderColor: 'white', borderWidth: 1 },
      },
    },
  });
  const { background } = colors;
  STYLES.setUniversalFeedStyles({
    screenHeader: { heading: 'Community-Beta' },
    newPostButtonStyle: { backgroundColor: '#ffffff' },
    newPostButtonText: { color: background },
    newPostIcon: { tintColor: background },
  });
  STYLES.setOnBoardingScreenStyles({
    ctaButtonTextStyle: { color: ORANGE },
    disableCtaButtonTextStyle: { color: ORANGE },
  });
}
