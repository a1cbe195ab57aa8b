import type { GestureResponderEvent, StyleProp, TextStyle } from 'react-native';
import type { CXCommentViewData } from '../../store/records';
import type { CXButtonProps, CXIconProps, CXTextProps } from '../kit/props';

interface ShownText {
  children?: CXTextProps['children'];
  textStyle?: StyleProp<TextStyle>;
}

/** A row reads its replies from `comment`, and never the context that holds the typed text. */
export interface CXCommentItemProps {
  comment: CXCommentViewData;
  commentMaxLines?: number;
  /** The replies are open: the row asks for them while it has none. */
  isRepliesVisible?: boolean;
  /** Opens or closes the replies. */
  onTapReplies?(commentId: string): void;
  /** Asks for the next replies. */
  onTapViewMore?(commentId: string): Promise<unknown>;
  onCommentOverflowMenuClick?(event: GestureResponderEvent, comment: CXCommentViewData): void;
  likeIconButton?: { onTap?(commentId: string): void; icon?: CXIconProps; activeIcon?: CXIconProps };
  likeTextButton?: { onTap?(commentId: string): void };
  menuIcon?: { onTap?(): void; icon?: CXIconProps };
  replyTextProps?: CXButtonProps;
  viewMoreRepliesProps?: ShownText;
  showMoreProps?: ShownText;
  commentContentProps?: CXTextProps;
  commentUserNameStyle?: StyleProp<TextStyle>;
  repliesCountTextStyle?: StyleProp<TextStyle>;
  timeStampStyle?: StyleProp<TextStyle>;
  hideThreeDotsMenu?: boolean;
}
