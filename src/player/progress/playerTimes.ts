/** Milliseconds that the player has to recover before an error is acted on. */
export const PLAYER_RECOVER_TIMEOUT = 5000;

/**
 * Seconds before the end from which a title counts as watched. Where a title starts anew has a margin of its own:
 * TIME_BREAK_TILL_VIDEO_END of the app's constants.
 */
export const TIME_BREAK_TILL_FINISHED = 15;
