/*
 * Turns the viewer's actions on a post into functions that change it, and reconciles such changes
 * with posts served later. findPostChange wraps the matching change so that it stamps the post
 * with changedAt, the number of the action. renewPost compares that stamp with the number at which
 * an answer was asked for, and so decides whose values count. The feed and the open post both use
 * the two functions, which keeps their copies alike.
 */
import {
  HIDE_POST_MENU_ITEM,
  PIN_POST_MENU_ITEM,
  UNHIDE_POST_MENU_ITEM,
  UNPIN_POST_MENU_ITEM,
} from '../client/constants';
import { messages } from '../client/messages';
import type { CXPostViewData } from './records';
import type { StoredAction } from './storedAction';
import type { Numbered } from './taken';

type Change = (post: CXPostViewData) => CXPostViewData;

/**
 * Toggles, and moves the count with the flag: an unliked post with 4 likes becomes liked with 5,
 * and the next call returns it to 4.
 */
const like: Change = (post) => ({
  ...post,
  isLiked: !post.isLiked,
  likesCount: post.likesCount + (post.isLiked ? -1 : 1),
});

const save: Change = (post) => ({ ...post, isSaved: !post.isSaved });

function pin(post: CXPostViewData): CXPostViewData {
  const isPinned = !post.isPinned;
  // The menu offers the opposite of the new state, so a post that has just been pinned gets the
  // unpin item.
  const item = isPinned
    ? { id: UNPIN_POST_MENU_ITEM, title: messages.UNPIN_THIS_POST }
    : { id: PIN_POST_MENU_ITEM, title: messages.PIN_THIS_POST };
  const isPinItem = ({ id }: { id: number }) => id === PIN_POST_MENU_ITEM || id === UNPIN_POST_MENU_ITEM;
  // Replacing in place keeps the menu's order. A menu without a pin item gains none.
  return { ...post, isPinned, menuItems: post.menuItems.map((old) => (isPinItem(old) ? item : old)) };
}

const otherHideItem: Record<number, number> = {
  [HIDE_POST_MENU_ITEM]: UNHIDE_POST_MENU_ITEM,
  [UNHIDE_POST_MENU_ITEM]: HIDE_POST_MENU_ITEM,
};

const hide =
  (title: string): Change =>
  (post) => ({
    ...post,
    isHidden: !post.isHidden,
    menuItems: post.menuItems.map((item) => {
      // Items other than the two in the table give undefined here and are kept. The new title
      // comes with the action.
      const id = otherHideItem[item.id];
      return id ? { id, title } : item;
    }),
  });

type Flag = 'isLiked' | 'isSaved' | 'isPinned' | 'isHidden';

function findChange(action: StoredAction): [id: string, flag: Flag, change: Change] | undefined {
  if (action.type === 'LIKE_POST_STATE') return [action.body, 'isLiked', like];
  if (action.type === 'SAVE_POST_STATE') return [action.body, 'isSaved', save];
  if (action.type === 'PIN_POST_STATE') return [action.body, 'isPinned', pin];
  if (action.type === 'HIDE_POST_STATE') return [action.body.postId, 'isHidden', hide(action.body.title)];
  return undefined;
}

/** What an action changes at once, before the service has answered, and of which post. */
export function findPostChange(action: StoredAction): [id: string, change: Change] | undefined {
  const [id, flag, change] = findChange(action) ?? [];
  if (!id || !flag || !change) return undefined;
  const { isOn, at: changedAt } = action;
  // With isOn the action names the wanted value, and a post that has it already stays the same
  // object. Without isOn the flag is toggled. The test is made for each copy, as two lists may
  // differ.
  const isDone = (post: CXPostViewData) => isOn !== undefined && isOn === post[flag];
  return [id, (post) => (isDone(post) ? post : { ...change(post), changedAt })];
}

/** The post as the service has it now, with what the viewer has changed since it was asked. */
export function renewPost(
  held: CXPostViewData | undefined,
  served: CXPostViewData,
  { asked = 0 }: Numbered,
): CXPostViewData {
  // A post changed at 7 keeps the viewer's values against an answer asked for at 5, but takes one
  // asked for at 9 unaltered. On equal numbers the held values stay.
  if (!held?.changedAt || held.changedAt < asked) return served;
  const { isLiked, likesCount, isSaved, isPinned, isHidden, menuItems, commentsCount, changedAt } = held;
  // One stamp covers all these fields, so after a like the held commentsCount is kept as well.
  return {
    ...served,
    isLiked,
    likesCount,
    isSaved,
    isPinned,
    isHidden,
    menuItems,
    commentsCount,
    changedAt,
  };
}
