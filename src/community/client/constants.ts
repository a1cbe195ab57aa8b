/**
 * Holds the fixed values of the community feed: numbers for kinds of attachments, menu items,
 * reports and roles, limits for files and lines, and English texts. All are plain values except a
 * union type drawn from three of the strings and two functions that put a word into a sentence.
 * The groups reuse the same numbers, so a value has meaning only within its group: 5 is a custom
 * attachment, the edit item for a post and the report of a post. Some limits are repeated in the
 * wording of messages and have to be changed in both places.
 */
export const IMAGE_ATTACHMENT_TYPE = 1;
export const VIDEO_ATTACHMENT_TYPE = 2;
export const DOCUMENT_ATTACHMENT_TYPE = 3;
export const LINK_ATTACHMENT_TYPE = 4;
export const CUSTOM_ATTACHMENT_TYPE = 5;
export const POLL_ATTACHMENT_TYPE = 6;

/**
 * Items for posts and comments share one series without duplicates, so the number alone tells them
 * apart. It jumps from 8 to 12; a new item needs a number not yet taken.
 */
export const DELETE_POST_MENU_ITEM = 1;
export const PIN_POST_MENU_ITEM = 2;
export const UNPIN_POST_MENU_ITEM = 3;
export const REPORT_POST_MENU_ITEM = 4;
export const EDIT_POST_MENU_ITEM = 5;
export const DELETE_COMMENT_MENU_ITEM = 6;
export const REPORT_COMMENT_MENU_ITEM = 7;
export const EDIT_COMMENT_MENU_ITEM = 8;
export const HIDE_POST_MENU_ITEM = 12;
export const UNHIDE_POST_MENU_ITEM = 13;

/**
 * A reply has its own number here, apart from a comment.
 */
export const POST_REPORT_ENTITY_TYPE = 5;
export const COMMENT_REPORT_ENTITY_TYPE = 6;
export const REPLY_REPORT_ENTITY_TYPE = 7;
export const POST_TYPE = 'post';
export const COMMENT_TYPE = 'comment';
export const REPLY_TYPE = 'reply';
/**
 * Follows the three constants through `typeof`, so it is 'post' | 'comment' | 'reply' and changes
 * along with them.
 */
export type EntityKind = typeof POST_TYPE | typeof COMMENT_TYPE | typeof REPLY_TYPE;
/**
 * Zero is a real kind, so test for `undefined` and not for truth.
 */
export const DELETE_TAGS_TYPE = 0;
export const REPORT_TAGS_TYPE = 3;

export const STATE_ADMIN = 1;
export const STATE_MEMBER = 4;
export const RIGHT_CREATE_POST = 9;
export const RIGHT_COMMENT = 10;

/** Bytes, as all file sizes. */
export const MAX_IMAGE_FILE_SIZE = 5_242_880;
/**
 * 100 × 1024 × 1024 bytes, where the image limit is 5 × 1024 × 1024.
 */
export const MAX_VIDEO_FILE_SIZE = 104_857_600;
/**
 * Counted in thousands, unlike the upper limits: a file of 100,000 bytes reaches it, though that
 * is less than 100 × 1024.
 */
export const MIN_FILE_SIZE = 100_000;
/**
 * Equal to the video limit but not tied to it; changing one leaves the other.
 * `FILE_UPLOAD_SIZE_VALIDATION` names this limit and the lower one in words.
 */
export const MAX_FILE_SIZE = 104_857_600;
export const MIN_DOCUMENT_ITEM = 2;
/**
 * `POLLS_OPTIONS_LIMIT_WARNING` has the same 10 written into its text.
 */
export const MOST_POLL_OPTIONS = 10;
export const MAX_DEFAULT_POST_CONTENT_LINES = 3;
export const MAX_DEFAULT_COMMENT_LINES = 3;
/**
 * The top level is zero, which a check for truth would take for no level at all.
 */
export const PARENT_LEVEL_COMMENT = 0;
export const CHILD_LEVEL_COMMENT = 1;
/**
 * Zero again stands for a choice that was made, not for a missing one.
 */
export const POLL_MULTIPLE_STATE_EXACTLY = 0;
export const POLL_MULTIPLE_STATE_MAX = 1;
export const POLL_MULTIPLE_STATE_LEAST = 2;

export const SELECT_IMAGE = 'photo';
export const SELECT_VIDEO = 'video';
export const SELECT_BOTH = 'mixed';
export const DATE_TEXT = 'date';
export const TIME_TEXT = 'time';
export const DATE_TIME_TEXT = 'datetime';

export const SOMETHING_WENT_WRONG = 'Something Went Wrong';
export const NO_CONNECTION = 'Please check your internet connection';
export const REPORT_PROBLEM = 'Please specify the problem to continue';
export const REPORT_REASON_VALIDATION = 'Please enter a reason';
export const DELETION_REASON = 'Reason for deletion';
export const DELETE_REASON_SELECTION = 'Please select a reason for deletion';
/**
 * The word is inserted as it is, without article or capital: 'post' gives "delete this post".
 */
export const CONFIRM_DELETE = (word: string) =>
  `Are you sure you want to delete this ${word}. This action cannot be reversed.`;
export const REPORT_INSTRUSTION = (word: string) =>
  `You would be able to report this ${word} after selecting a problem`;

export const SOCIAL_FEED_CREATE_POST_PLACEHOLDER_TEXT = 'Write something here...';
export const QnA_FEED_CREATE_POST_PLACEHOLDER_TEXT = 'Add description';
export const QnA_FEED_CREATE_POST_HEADING_PLACEHOLDER_TEXT = 'Add your question here *';
export const ADD_POST_TEXT = 'CREATE';
export const SAVE_POST_TEXT = 'SAVE';
export const POST_TITLE = 'POST';
export const ADD_MORE_MEDIA = 'Add More';
export const ADD_IMAGES = 'Add Photo';
export const ADD_VIDEOS = 'Add Video';
export const ADD_FILES = 'Attach Files';
export const ADD_POLL = 'Add Poll';
export const POST_UPLOADING = 'Posting';
export const POST_UPLOAD_RETRY = 'Upload failed';
/**
 * The 10 is part of the text and follows no constant.
 */
export const MEDIA_UPLOAD_COUNT_VALIDATION = 'You can select upto 10 items!';
export const FILE_UPLOAD_SIZE_VALIDATION = 'Files below 100 KB and above 100MB are not allowed';
/** The create-post logic puts the limit in place of "<x>". */
export const FILE_UPLOAD_IMAGE_SIZE_VALIDATION = 'Max file size allowed: <x>Mb';
export const FILE_UPLOAD_VIDEO_SIZE_VALIDATION = 'Max file size allowed: <x>Mb';

/**
 * Singular and plural are separate texts, so the caller has to choose by the count.
 */
export const PHOTO_TEXT = 'photo';
export const PHOTOS_TEXT = 'photos';
export const VIDEO_TEXT = 'video';
export const VIDEOS_TEXT = 'videos';
export const MEDIA_FETCH_ERROR = 'An error occured while fetching the media';
export const ICON_PATH_VALIDATION_ERROR = 'Property iconUrl and assetPath can not exist together.';
export const VIEW_MORE_TEXT = 'View more replies';

export const PLACEHOLDER_VALUE = 'Ask a question';
export const OPTION_TEXT = 'Option';
export const DATE_PLACEHOLDER = 'DD-MM-YYYY hh:mm';
export const ANONYMOUS_POLL_TEXT = 'Anonymous Poll';
export const LIVE_RESULT_TEXT = "Don't show live results";
export const USER_CAN_VOTE_FOR = 'User can vote for';
export const SELECT_OPTION = 'Select option';
export const QUESTION_WARNING = 'Question Field cannot be empty';
export const EXPIRY_TIME_WARNING = 'Please select expiry time';
export const FUTURE_TIME_WARNING = 'Please select a time in the future.';
export const EMPTY_OPTIONS_WARNING = 'Empty options are not allowed';
export const POLLS_OPTIONS_WARNING = "Poll options can't be the same";
export const POLLS_OPTIONS_LIMIT_WARNING = "Poll options can't be more than 10";
export const ADD_OPTION_TEXT = '+ Add an option';
export const SUBMIT_VOTE_TITLE = 'Submit Vote';
export const EDIT_POLL_TEXT = 'Edit Vote';
export const POLL_ENDED_WARNING = 'Poll ended. Vote cannot be submitted now';
export const POLL_SUBMITTED_SUCCESSFULLY = 'Your vote is submitted succesfully';
export const ADD_NEW_POLL_OPTION = 'Add new poll option';
export const NEW_POLL_OPTION_TEXT =
  'Enter an option that you think is missing in this poll. This can not be undone.';
export const SUBMIT_TEXT = 'SUBMIT';
export const ANONYMOUS_POLL_TITLE = 'Anonymous poll';
export const ANONYMOUS_POLL_SUB_TITLE =
  'This being an anonymous poll, the names of the voters can not be disclosed';
export const OKAY = 'Okay';
export const POLL_RESULT_TEXT = 'Poll Results';
export const NO_RESPONSES = 'No Response';
