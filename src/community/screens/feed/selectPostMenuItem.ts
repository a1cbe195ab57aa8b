/*
 * Turns the id of a chosen menu item into an action on the post. For each item the host's handler
 * replaces the list's own one and gets the same arguments. Pinning and editing are also reported
 * to analytics here, whichever handler ran; an unknown id does nothing.
 */
import { CXFeedAnalytics, Events, getPostType } from '../../client/analytics';
import {
  DELETE_POST_MENU_ITEM,
  EDIT_POST_MENU_ITEM,
  HIDE_POST_MENU_ITEM,
  PIN_POST_MENU_ITEM,
  REPORT_POST_MENU_ITEM,
  UNHIDE_POST_MENU_ITEM,
  UNPIN_POST_MENU_ITEM,
} from '../../client/constants';
import type { CXPostViewData } from '../../store/records';
import type { PostMethods } from '../../views/hostContexts';
import { afterMenu } from '../../views/menus/afterMenu';
import type { PostActions, PostMenu } from './postActions';

/** Does what an item of a post's menu says; what the host has set goes first. */
export function selectPostMenuItem(
  post: CXPostViewData,
  itemId: number,
  own: PostActions & PostMenu,
  host: PostMethods = {},
) {
  // Read before a handler runs, so isPinned is the state before the press: false is tracked as
  // POST_PINNED.
  const { id, isPinned, user, attachments } = post;
  const track = (event: (typeof Events)[keyof typeof Events]) =>
    CXFeedAnalytics.track(event, {
      uuid: user.sdkClientInfo.uuid,
      post_id: id,
      post_type: getPostType(attachments),
    });

  switch (itemId) {
    case PIN_POST_MENU_ITEM:
    case UNPIN_POST_MENU_ITEM:
      (host.selectPinPostProp ?? own.handlePinPost)(id, isPinned);
      return track(isPinned ? Events.POST_UNPINNED : Events.POST_PINNED);
    case REPORT_POST_MENU_ITEM:
      return afterMenu(() => (host.handleReportPostProps ?? own.handleReportPost)(id));
    case DELETE_POST_MENU_ITEM:
      // The first argument opens the card. The list's own handler uses just that, while a host
      // also gets the id.
      return afterMenu(() => (host.handleDeletePostProps ?? own.handleDeletePost)(true, id));
    case HIDE_POST_MENU_ITEM:
    case UNHIDE_POST_MENU_ITEM:
      (host.handleHidePostProp ?? own.handleHidePost)(id);
      return;
    case EDIT_POST_MENU_ITEM:
      (host.selectEditPostProp ?? own.handleEditPost)(id, post);
      track(Events.POST_EDITED);
  }
}
