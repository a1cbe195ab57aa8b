/** Between the edges of the screen and all that the details of a title say. */
export const DETAILS_MARGIN = 26;
