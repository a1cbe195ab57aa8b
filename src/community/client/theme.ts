/*
 * Holds one shared table of looks, STYLES, and the two ways a host changes it. setTheme lays the
 * given colours, fonts and mode over the present values through overlay; the setters made by
 * setterOf swap a whole group of styles for a copy of what the host passes. Both are plain
 * assignments that notify no component, so a change is seen at the next drawing that reads STYLES.
 * themeColors picks the light or the dark side of the tables at each call.
 */
import { os } from '@/platform/os';
import type { HostStyles } from './hostStyles';

interface FontFamilies {
  fontFamilyLight?: string;
  fontFamilyMedium?: string;
  fontFamilySemiBold?: string;
  fontFamilyBold?: string;
  fontFamilyBlack?: string;
}

/** What is absent or null stays as it is. */
export interface CXFeedThemeOptions {
  hue?: number | null;
  isDarkTheme?: boolean | null;
  primaryColor?: string | null;
  secondaryColor?: string | null;
  fontColor?: string | null;
  fontTypes?: FontFamilies | null;
  primaryLightTextColor?: string | null;
  secondaryLightTextColor?: string | null;
  primaryDarkTextColor?: string | null;
  secondaryDarkTextColor?: string | null;
  lightThemeBackgroundColor?: string | null;
  darkThemeBackgroundColor?: string | null;
  darkTransparentBackgroundColor?: string | null;
  lightThemeSeparatorColor?: string | null;
  darkThemeSeparatorColor?: string | null;
}

/**
 * Read once as the module loads, so the font entries all start as the same system font until
 * setTheme names another.
 */
const systemFont = os() === 'ios' ? 'Helvetica' : 'Roboto';

/** The feed's look. Read it at each drawing, because the host changes it while the app runs. */
class CXFeedTheme implements HostStyles {
  $IS_DARK_THEME = false;
  /**
   * Stored by itself: a new hue from setTheme leaves the hsl() colours in $COLORS as they are.
   */
  $HUE = 244;
  $CXLoaderSizeiOS = 10;
  $CXLoaderSizeAndroid = 25;

  $COLORS = {
    PRIMARY: 'hsl(244, 75%, 59%)',
    SECONDARY: 'hsl(240, 64%, 91%)',
    TERTIARY: '#ffffff',
    MSG: '#777e8e',
    FONT_PRIMARY: 'hsl(244, 75%, 59%)',
    WHITE: '#ffffff',
    BLACK: '#000000',
    TEXT_COLOR: '#484F67',
    LIGHT_GREY: '#e0e0e0',
    RED: '#ff0000',
    REPORT_RED: '#FB1609',
    WHITE_TEXT_COLOR: '#ffffff',
  };
  $TEXT_COLOR = {
    PRIMARY_TEXT_LIGHT: '#000000',
    SECONDARY_TEXT_LIGHT: 'grey',
    PRIMARY_TEXT_DARK: '#ffffff',
    SECONDARY_TEXT_DARK: 'grey',
  };
  /**
   * The last two digits of DARK_TRANSPARENT are its opacity: hex 88 is 136 of 255, about 53 per
   * cent.
   */
  $BACKGROUND_COLORS = { LIGHT: '#ffffff', DARK: '#000000', DARK_TRANSPARENT: '#00000088' };
  $SEPARATOR_COLORS = { LIGHT: '#f3f5fa', DARK: '#121212' };

  $FONT_TYPES = {
    LIGHT: systemFont,
    MEDIUM: systemFont,
    SEMI_BOLD: systemFont,
    BOLD: systemFont,
    BLACK: systemFont,
  };
  $FONT_SIZES = { XS: 10, SMALL: 12, REGULAR: 13, MEDIUM: 14, LARGE: 16, XL: 18, XXL: 20 };
  /**
   * Without "as const" the weights would widen to string, which React Native's fontWeight type
   * doesn't accept.
   */
  $FONT_WEIGHT = { LIGHT: '300', REGULAR: '400', MEDIUM: '500', BOLD: 'bold', BOLDER: '800' } as const;
  $MARGINS = { XS: 5, SMALL: 10, MEDIUM: 15, LARGE: 20, XL: 25 };
  $PADDINGS = { XS: 5, SMALL: 10, MEDIUM: 15, LARGE: 20, XL: 25 };
  $AVATAR = { WIDTH: 50, HEIGHT: 50, BORDER_RADIUS: 25 };
  $TEXTVIEW_WIDTH = { REGULAR: 240 };
  $ALIGN_ROW = { display: 'flex', flexDirection: 'row', alignItems: 'center' } as const;
  $SHADOWS = {
    LIGHT: '0 5px 10px rgba(0, 0, 0, 0.1)',
    MEDIUM: '0 8px 30px rgba(0, 0, 0, 0.3)',
    HEAVY: '0 30px 60px rgba(0, 0, 0, 0.6)',
  };
  $STATUS_BAR_STYLE = {
    default: 'default',
    'dark-content': 'dark-content',
    'light-content': 'light-content',
  } as const;

  /**
   * Empty objects and not undefined, so a reader can look into a group or spread it before the
   * host has set anything.
   */
  $POLL_STYLE: HostStyles['$POLL_STYLE'] = {};
  $UNIVERSAL_FEED_STYLE: HostStyles['$UNIVERSAL_FEED_STYLE'] = {};
  $POST_LIST_STYLE: HostStyles['$POST_LIST_STYLE'] = {};
  $LOADER_STYLE: HostStyles['$LOADER_STYLE'] = {};
  $POST_DETAIL_STYLE: HostStyles['$POST_DETAIL_STYLE'] = {};
  $CREATE_POST_STYLE: HostStyles['$CREATE_POST_STYLE'] = {};
  $POST_LIKES_LIST_STYLE: HostStyles['$POST_LIKES_LIST_STYLE'] = {};
  $NOTIFICATION_FEED_STYLE: HostStyles['$NOTIFICATION_FEED_STYLE'] = {};
  $TOPICS_STYLE: HostStyles['$TOPICS_STYLE'] = {};
  $CAROUSEL_SCREEN_STYLE: HostStyles['$CAROUSEL_SCREEN_STYLE'] = {};
  $CREATE_POLL_STYLE: HostStyles['$CREATE_POLL_STYLE'] = {};
  $USER_ONBOARDING_SCREEN_STYLES: HostStyles['$USER_ONBOARDING_SCREEN_STYLES'] = {};
  $SEARCH_FEED_STYLES: HostStyles['$SEARCH_FEED_STYLES'] = {};
  $UPLOADING_HEADER_STYLES: HostStyles['$UPLOADING_HEADER_STYLES'] = {};

  /**
   * The setters are fields that hold arrow functions, so a host can pass one on by itself and it
   * still writes to this object.
   */
  setPollStyle = this.setterOf('$POLL_STYLE');
  setUniversalFeedStyles = this.setterOf('$UNIVERSAL_FEED_STYLE');
  setPostListStyles = this.setterOf('$POST_LIST_STYLE');
  setLoaderStyles = this.setterOf('$LOADER_STYLE');
  setPostDetailStyles = this.setterOf('$POST_DETAIL_STYLE');
  setCreatePostStyles = this.setterOf('$CREATE_POST_STYLE');
  setPostLikesListStyles = this.setterOf('$POST_LIKES_LIST_STYLE');
  setNotificationFeedStyles = this.setterOf('$NOTIFICATION_FEED_STYLE');
  setTopicsStyles = this.setterOf('$TOPICS_STYLE');
  setCarouselScreenStyles = this.setterOf('$CAROUSEL_SCREEN_STYLE');
  setCreatePollStyles = this.setterOf('$CREATE_POLL_STYLE');
  setOnBoardingScreenStyles = this.setterOf('$USER_ONBOARDING_SCREEN_STYLES');
  setSearchFeedStyles = this.setterOf('$SEARCH_FEED_STYLES');
  setUploadingHeaderStyles = this.setterOf('$UPLOADING_HEADER_STYLES');

  private setterOf<Group extends keyof HostStyles>(group: Group) {
    return (styles: HostStyles[Group]) => {
      // The old group goes as a whole: a style set before and not named now is gone. The copy is
      // one level deep, so nested style objects stay shared with the host.
      Object.assign(this, { [group]: { ...styles } });
    };
  }

  setTheme(options: CXFeedThemeOptions) {
    const fonts = options.fontTypes;
    // The table is replaced by a new object and not changed in place, so one taken out of STYLES
    // earlier keeps the old colours. FONT_PRIMARY doesn't follow PRIMARY: it needs fontColor.
    this.$COLORS = overlay(this.$COLORS, {
      PRIMARY: options.primaryColor,
      SECONDARY: options.secondaryColor,
      FONT_PRIMARY: options.fontColor,
    });
    this.$FONT_TYPES = overlay(this.$FONT_TYPES, {
      LIGHT: fonts?.fontFamilyLight,
      MEDIUM: fonts?.fontFamilyMedium,
      SEMI_BOLD: fonts?.fontFamilySemiBold,
      BOLD: fonts?.fontFamilyBold,
      BLACK: fonts?.fontFamilyBlack,
    });
    // With ?? only null and undefined keep the old value: false switches the dark mode off, and
    // hue 0 is taken as a hue.
    this.$IS_DARK_THEME = options.isDarkTheme ?? this.$IS_DARK_THEME;
    this.$HUE = options.hue ?? this.$HUE;
    this.$TEXT_COLOR = overlay(this.$TEXT_COLOR, {
      PRIMARY_TEXT_LIGHT: options.primaryLightTextColor,
      SECONDARY_TEXT_LIGHT: options.secondaryLightTextColor,
      PRIMARY_TEXT_DARK: options.primaryDarkTextColor,
      SECONDARY_TEXT_DARK: options.secondaryDarkTextColor,
    });
    this.$BACKGROUND_COLORS = overlay(this.$BACKGROUND_COLORS, {
      LIGHT: options.lightThemeBackgroundColor,
      DARK: options.darkThemeBackgroundColor,
      DARK_TRANSPARENT: options.darkTransparentBackgroundColor,
    });
    this.$SEPARATOR_COLORS = overlay(this.$SEPARATOR_COLORS, {
      LIGHT: options.lightThemeSeparatorColor,
      DARK: options.darkThemeSeparatorColor,
    });
  }
}

/**
 * A table { LIGHT: 'a', DARK: 'b' } with the changes { LIGHT: undefined, DARK: 'c' } gives {
 * LIGHT: 'a', DARK: 'c' }.
 */
function overlay<Table extends Record<string, string>>(
  table: Table,
  changes: { [Name in keyof Table]?: string | null },
): Table {
  // undefined has to go before the spread, since a key present with undefined would wipe the old
  // value. An empty string counts as given and replaces it.
  const given = Object.entries(changes).filter(([, value]) => value !== null && value !== undefined);
  return { ...table, ...Object.fromEntries(given) };
}

export const STYLES = new CXFeedTheme();

/** The colours of the mode in force. */
export function themeColors() {
  const { $IS_DARK_THEME: isDark, $COLORS, $TEXT_COLOR, $BACKGROUND_COLORS, $SEPARATOR_COLORS } = STYLES;
  return {
    primary: $COLORS.PRIMARY,
    text: isDark ? $TEXT_COLOR.PRIMARY_TEXT_DARK : $TEXT_COLOR.PRIMARY_TEXT_LIGHT,
    secondaryText: isDark ? $TEXT_COLOR.SECONDARY_TEXT_DARK : $TEXT_COLOR.SECONDARY_TEXT_LIGHT,
    background: isDark ? $BACKGROUND_COLORS.DARK : $BACKGROUND_COLORS.LIGHT,
    separator: isDark ? $SEPARATOR_COLORS.DARK : $SEPARATOR_COLORS.LIGHT,
  };
}
