import type { ReactElement } from 'react';
import type { GestureResponderEvent } from 'react-native';
import type { CXPostViewData } from '../../store/records';
import { createPropsContext } from '../createFeedContext';

export interface CXPostHeaderProps {
  onOverlayMenuClick?(event: GestureResponderEvent): void;
}

interface Pressable {
  onTap?(): void;
}

export interface CXPostFooterProps {
  likeIconButton?: Pressable;
  likeTextButton?: Pressable;
  commentButton?: Pressable;
  saveButton?: Pressable;
  shareButton?: Pressable;
}

export interface CXPostMediaProps {
  /** `autoPlay` is true when absent; a `videoInFeed` of false wins over all else. */
  videoProps?: { autoPlay?: boolean | null; videoInFeed?: boolean };
}

export interface CXPostProps {
  post: CXPostViewData;
  /** The search text to mark. */
  highlight?: string;
  headerProps?: CXPostHeaderProps;
  mediaProps?: CXPostMediaProps;
  footerProps?: CXPostFooterProps;
  isHeadingEnabled?: boolean;
  isTopResponse?: boolean;
  customFooter?: ReactElement;
  hideTopicsView?: boolean;
  /** Shown in place of a post whose attachments are all custom ones. */
  customWidgetPostView?: ReactElement;
}
export type CXPostContextValues = CXPostProps;

export const [CXPostContextProvider, useCXPostContext] = createPropsContext<CXPostContextValues>(
  'useCXPostContext must be used within an CXPostContextProvider',
  { highlight: '', isHeadingEnabled: false, isTopResponse: false, hideTopicsView: false },
);
