/** All that lies over the picture ends in one line at either side. */
export const SIDE_MARGIN = 40;
