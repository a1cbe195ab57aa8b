/*
 * Shows what can lie over a list of posts: the overflow menu of the chosen post, and the cards to
 * delete or report it. All three need the one post that own.getPostDetail() gives at render, and
 * the flags in own decide which is visible. A chosen menu item goes to selectPostMenuItem together
 * with the list's actions and the host's.
 */
import { POST_TYPE } from '../../client/constants';
import type { STYLES } from '../../client/theme';
import { autoPlayPostVideo } from '../../store/actions';
import { useFeedStore } from '../../store/ContextProvider';
import type { PostMethods } from '../../views/hostContexts';
import { DeleteModal } from '../../views/menus/DeleteModal';
import { FadeOut } from '../../views/menus/FadeOut';
import { PostOverflowMenu } from '../../views/menus/PostOverflowMenu';
import { ReportModal } from '../../views/menus/ReportModal';
import type { PostActions, PostMenu } from './postActions';
import { selectPostMenuItem } from './selectPostMenuItem';

interface PostMenusProps {
  own: PostActions & PostMenu;
  host: PostMethods;
  /**
   * Spread last onto the menu, so a prop set here wins over one of the same name given by
   * PostMenus.
   */
  postMenu?: NonNullable<typeof STYLES.$POST_LIST_STYLE.header>['postMenu'];
}

/** Over a list of posts: the menu of the one that was chosen, and the cards that it opens. */
export function PostMenus({ own, host, postMenu }: PostMenusProps) {
  const { dispatch, getState } = useFeedStore();
  const post = own.getPostDetail();
  return (
    <>
      {post && (
        <PostOverflowMenu
          post={post}
          modalVisible={own.showActionListModal}
          modalPosition={own.modalPosition}
          onSelected={(_, itemId) => selectPostMenuItem(post, itemId, own, host)}
          onCloseModal={own.closePostActionListModal}
          {...postMenu}
        />
      )}
      <FadeOut>
        {post && own.showDeleteModal && (
          <DeleteModal visible displayModal={own.handleDeletePost} deleteType={POST_TYPE} postDetail={post} />
        )}
      </FadeOut>
      <FadeOut>
        {post && own.showReportModal && (
          <ReportModal
            visible
            reportType={POST_TYPE}
            postDetail={post}
            closeModal={() => {
              // Read from the store when the card closes, not at render, so that the video which
              // is current by then is the one set to play.
              dispatch(autoPlayPostVideo(getState().feed.currentIdOfVideo));
              own.setShowReportModal(false);
            }}
          />
        )}
      </FadeOut>
    </>
  );
}
