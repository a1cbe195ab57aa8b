/*
 * Decides what a member may do with a post or a comment, and builds the menus that offer it. The
 * menus use the same `mayDelete…` checks that they export, so a route that calls them agrees with
 * what the menu showed.
 */
import type { Comment, Member, Post } from './records.ts';

/** The numbers are the wire's. */
const postItems = {
  delete: { id: 1, title: 'Delete post' },
  pin: { id: 2, title: 'Pin this post' },
  unpin: { id: 3, title: 'Unpin this post' },
  report: { id: 4, title: 'Report post' },
  edit: { id: 5, title: 'Edit post' },
  hide: { id: 12, title: 'Hide This Post' },
  unhide: { id: 13, title: 'Unhide This Post' },
};

const commentItems = {
  delete: { id: 6, title: 'Delete' },
  report: { id: 7, title: 'Report' },
  edit: { id: 8, title: 'Edit' },
};

export const mayDeletePost = (post: Post, { uuid, isManager }: Member) => post.uuid === uuid || isManager;

/**
 * The author of a post may also delete the comments of others under it, and so may a manager.
 */
export const mayDeleteComment = (comment: Comment, post: Post, member: Member) =>
  comment.uuid === member.uuid || mayDeletePost(post, member);

export function postMenu(post: Post, member: Member) {
  const { edit, report, pin, unpin, hide, unhide } = postItems;
  // A manager looking at another's visible, unpinned post gets report, pin, hide and delete; an
  // author who is no manager gets edit and delete.
  return [
    post.uuid === member.uuid ? edit : report,
    ...(member.isManager ? [post.isPinned ? unpin : pin, post.isHidden ? unhide : hide] : []),
    ...(mayDeletePost(post, member) ? [postItems.delete] : []),
  ];
}

export function commentMenu(comment: Comment, post: Post, member: Member) {
  return [
    comment.uuid === member.uuid ? commentItems.edit : commentItems.report,
    ...(mayDeleteComment(comment, post, member) ? [commentItems.delete] : []),
  ];
}
