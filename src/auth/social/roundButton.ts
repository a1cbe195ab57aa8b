const SIZE = 57;

/** A way to sign in, shown by its sign alone. */
export const roundButton = {
  alignItems: 'center',
  justifyContent: 'center',
  overflow: 'hidden',
  width: SIZE,
  height: SIZE,
  borderRadius: SIZE / 2,
} as const;
