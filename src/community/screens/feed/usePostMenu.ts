/*
 * Keeps which post's menu is open, where it stands and which of its cards is showing. A press on
 * the menu button stores the post and the press point and opens the menu; the items then open the
 * report or delete card or go to the editor. Those cards find their post through getPostDetail.
 */
import { useCallback, useState } from 'react';
import type { GestureResponderEvent } from 'react-native';
import { FeedScreenNames } from '../../client/screenNames';
import { autoPlayPostVideo } from '../../store/actions';
import { useFeedStore } from '../../store/ContextProvider';
import type { CXPostViewData } from '../../store/records';
import { takePressPoint } from '../../views/menus/takePressPoint';
import type { FeedNavigation } from '../routes';
import { findPost } from './findPost';
import type { PostMenu } from './postActions';

/** The menu of a post, and the cards that it opens. `selectPostMenuItem` does what its items say. */
export function usePostMenu(navigation: FeedNavigation): PostMenu {
  const { dispatch, getState } = useFeedStore();
  const [modalPosition, setModalPosition] = useState({ x: 0, y: 0 });
  const [showActionListModal, setShowActionListModal] = useState(false);
  const [selectedMenuItemPostId, setSelectedMenuItemPostId] = useState('');
  const [selectedPost, setSelectedPost] = useState<CXPostViewData>();
  const [showDeleteModal, setDeleteModal] = useState(false);
  const [showReportModal, setShowReportModal] = useState(false);

  // Rows receive onOverlayMenuClick, so that one is kept between renders; functions written inline
  // here are new each time.
  return {
    modalPosition,
    setModalPosition,
    showActionListModal,
    setShowActionListModal,
    selectedMenuItemPostId,
    setSelectedMenuItemPostId,
    showDeleteModal,
    setDeleteModal,
    showReportModal,
    setShowReportModal,
    // Looks in the store at the moment of the call, so it gives the current record. The ids are
    // compared because the selected id also has a setter of its own, which leaves selectedPost as
    // it was.
    getPostDetail: () =>
      findPost(getState(), selectedMenuItemPostId) ??
      // The list may have lost it meanwhile.
      (selectedPost?.id === selectedMenuItemPostId ? selectedPost : undefined),
    onOverlayMenuClick: useCallback(
      (event: GestureResponderEvent, postId: string) => {
        setSelectedMenuItemPostId(postId);
        setSelectedPost(findPost(getState(), postId));
        takePressPoint(event, setModalPosition);
        setShowActionListModal(true);
      },
      [getState],
    ),
    // The selected id stays, since a card opened from the menu still needs it.
    closePostActionListModal: () => setShowActionListModal(false),
    handleReportPost() {
      dispatch(autoPlayPostVideo(''));
      setShowReportModal(true);
    },
    handleDeletePost: setDeleteModal,
    handleEditPost(postId, post) {
      dispatch(autoPlayPostVideo(''));
      navigation.navigate(FeedScreenNames.CREATE_POST, { postId, post });
    },
  };
}
