/*
 * Holds which comment the overflow menu was pressed for, where the menu is to stand, and which of
 * three overlays are shown. A press stores the comment, leaves it to takePressPoint to set the
 * position from the event, and shows the action list. The delete and report flags are switched on
 * their own, and closing an overlay leaves the comment in place.
 */
import { useCallback, useState } from 'react';
import type { GestureResponderEvent } from 'react-native';
import type { CXCommentViewData } from '../../store/records';
import type { MenuPosition } from '../../views/menus/props';
import { takePressPoint } from '../../views/menus/takePressPoint';

export interface CommentMenu {
  /** The comment or reply for which the menu was opened last. */
  commentOnFocus?: CXCommentViewData;
  modalPositionComment: MenuPosition;
  showCommentActionListModal: boolean;
  showCommentDeleteModal: boolean;
  showCommentReportModal: boolean;
  onCommentOverflowMenuClick(event: GestureResponderEvent, comment: CXCommentViewData): void;
  closeCommentActionListModal(): void;
  handleDeleteComment(visible: boolean): void;
  handleReportComment(visible: boolean): void;
}

/** The menu of a comment, and the cards that it opens. */
export function useCommentMenu(): CommentMenu {
  const [commentOnFocus, setCommentOnFocus] = useState<CXCommentViewData>();
  const [modalPositionComment, setModalPositionComment] = useState({ x: 0, y: 0 });
  const [showCommentActionListModal, setShowCommentActionListModal] = useState(false);
  // The setter itself is handed out, so it stays the same function across renders.
  const [showCommentDeleteModal, handleDeleteComment] = useState(false);
  const [showCommentReportModal, handleReportComment] = useState(false);

  return {
    commentOnFocus,
    modalPositionComment,
    showCommentActionListModal,
    showCommentDeleteModal,
    showCommentReportModal,
    onCommentOverflowMenuClick: useCallback((event, comment) => {
      // The object is kept as it was handed over; nothing here follows the store afterwards.
      setCommentOnFocus(comment);
      takePressPoint(event, setModalPositionComment);
      setShowCommentActionListModal(true);
    }, []),
    closeCommentActionListModal: () => setShowCommentActionListModal(false),
    handleDeleteComment,
    handleReportComment,
  };
}
