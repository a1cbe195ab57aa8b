/** For lists of posts. A card is a lot to draw: one at a time, in quick turns, and none that is far away. */
export const pace = {
  initialNumToRender: 5,
  maxToRenderPerBatch: 1,
  updateCellsBatchingPeriod: 16,
  windowSize: 5,
  /** A post counts as seen when all of it is, or most of the list is its own. */
  viewabilityConfig: { viewAreaCoveragePercentThreshold: 60 },
};
