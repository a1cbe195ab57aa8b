/** A list in the middle of the screen that scrolls clear of the modal's close button. */
export const modalList = {
  list: { alignSelf: 'stretch' },
  content: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingTop: 64,
    paddingBottom: 140,
  },
} as const;
