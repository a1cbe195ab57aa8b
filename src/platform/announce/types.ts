import type { ViewProps } from 'react-native';

/**
 * Lets screen readers speak a text that comes up by itself, such as an error, whenever it changes. Gives what the view
 * that shows it needs.
 */
export type UseAnnouncement = (text: string | undefined) => Pick<ViewProps, 'accessibilityLiveRegion'>;

/** Speaks the title of each page that opens, where it would else open in silence. */
export type UseSpokenTitle = (title: string | undefined) => void;
