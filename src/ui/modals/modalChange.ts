/**
 * Milliseconds that a phone takes to close a modal. Meanwhile it opens no other one, and of two that close together an
 * iPhone leaves the lower one as a dead picture.
 */
export const MODAL_CHANGE = 500;
