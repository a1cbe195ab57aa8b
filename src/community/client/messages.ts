/*
 * Holds the texts that name a post, a comment or a like, in one shared object. It starts with
 * default words, and updateVariables writes the community's own words over them in place, so
 * importers keep the same object.
 */
import { communityWord, WordAction } from './words';

/**
 * Both the defaults and the reworded texts come from here, so their keys always match. With
 * "Question" and "question" the first two post texts read "Question Reported!" and "Enter the
 * reason for reporting this question".
 */
const wording = (Post: string, post: string, Comment: string, likes: string) => ({
  REPORTED_SUCCESSFULLY: `${Post} Reported!`,
  COMMENT_REPORTED_SUCCESSFULLY: `${Comment} Reported!`,
  REASON_FOR_REPORTING_PLACEHOLDER: `Enter the reason for reporting this ${post}`,
  REASON_FOR_DELETION_PLACEHOLDER: `Enter the reason for deleting this ${post}`,
  ENTER_REASON_FOR_DELETION: `Please enter a specific reason for deleting this ${post}`,
  PIN_THIS_POST: `Pin this ${post}`,
  UNPIN_THIS_POST: `Unpin this ${post}`,
  POST_HIDDEN: `${Post} is hidden`,
  POST_UNHIDDEN: `${Post} is visible`,
  POST_DELETE: `${Post} Deleted!`,
  POST_GONE: `This ${post} no longer exists`,
  COMMENT_DELETE: `${Comment} Deleted!`,
  POST_UPLOADED: `Your ${post} was shared`,
  POST_UPLOADED_ANONYMOUSLY: `Your ${post} was shared anonymously`,
  POST_PIN_SUCCESS: `${Post} pinned to top!`,
  POST_UNPIN_SUCCESS: `${Post} unpinned!`,
  POST_UPLOAD_INPROGRESS: `A ${post} is already uploading!`,
  CREATE_POST_PERMISSION: `You do not have permission to create a ${post}.`,
  POST_SAVED_SUCCESS: `${Post} saved!`,
  POST_UNSAVED_SUCCESS: `${Post} unsaved!`,
  POST_LIKES: `${Post} ${likes}`,
  COMMENT_LIKES: `${Comment} ${likes}`,
});

/** Texts that name a post, a comment or a like. Read them when they are shown: they change after the start-up. */
export const messages = {
  ...wording('Post', 'post', 'Comment', 'likes'),
  PIN_THIS_POST: 'Pin this Post',
  UNPIN_THIS_POST: 'Unpin this Post',
};

/** Puts the community's own words into the messages, once its configuration is known. */
export function updateVariables() {
  // The order has to be that of wording's parameters: all four are strings, so the type check
  // wouldn't notice a swap.
  const reworded = wording(
    communityWord('post', WordAction.firstLetterCapitalSingular),
    communityWord('post', WordAction.allSmallSingular),
    communityWord('comment', WordAction.firstLetterCapitalSingular),
    communityWord('like', WordAction.allSmallPlural),
  );
  // This also replaces the two pin texts set apart in messages: "Pin this Post" becomes "Pin this"
  // with the small word.
  Object.assign(messages, reworded);
}
