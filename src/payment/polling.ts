/** Milliseconds between two questions whether the backend knows of a payment. */
export const POLLING_INTERVAL = 5000;
/** How long it is asked, in seconds. */
export const MAX_CALLS_TIME = 180;
/** The same in answers. */
export const maxCallsCount = (MAX_CALLS_TIME * 1000) / POLLING_INTERVAL;
/** How much of that is counted down before the viewer's eyes. */
export const MAX_TIMER_TIME = 60;
