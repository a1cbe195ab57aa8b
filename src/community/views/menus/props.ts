import type { ColorValue, StyleProp, TextStyle, ViewStyle } from 'react-native';
import type { EntityKind } from '../../client/constants';
import type { CXCommentViewData, CXPostViewData } from '../../store/records';

/** On the page, as a press reports it. */
export interface MenuPosition {
  x: number;
  y: number;
}

export interface PostOverflowMenuProps {
  /** The record for which the menu was opened. */
  post: CXPostViewData | CXCommentViewData;
  onSelected(entityId: string, itemId: number, isPinned?: boolean): void;
  modalVisible: boolean;
  onCloseModal(): void;
  modalPosition: MenuPosition;
  menuItemTextStyle?: StyleProp<TextStyle>;
  menuViewStyle?: StyleProp<ViewStyle>;
  backdropColor?: ColorValue;
}

/** Mounted only while shown. */
export interface DeleteModalProps {
  visible: boolean;
  displayModal(visible: boolean): void;
  deleteType: EntityKind;
  postDetail: CXPostViewData;
  /** The comment or reply to delete; a reply names its comment in `parentId`. */
  commentDetail?: CXCommentViewData;
  modalBackdropColor?: ColorValue;
}

/** Mounted only while shown. */
export interface ReportModalProps {
  visible: boolean;
  closeModal(): void;
  reportType: EntityKind;
  postDetail: CXPostViewData;
  commentDetail?: CXCommentViewData;
}

export interface ActionAlertModalProps {
  optionsList?: string[];
  actionAlertModalVisible: boolean;
  onSelect(index: number): void;
  hideActionModal(): void;
}
