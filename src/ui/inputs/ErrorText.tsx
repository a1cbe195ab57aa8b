/*
 * Small text in the error colour, with room kept for one line.
 */
import type { ComponentProps } from 'react';
import { colors } from '@/ui/theme/fixedStyles';
import { SpokenText } from '@/ui/theme/SpokenText';

const LINE_HEIGHT = 16;
const look = {
  minHeight: LINE_HEIGHT,
  marginVertical: 4,
  fontSize: 12,
  lineHeight: LINE_HEIGHT,
  color: colors.error,
};

/**
 * The caller's style comes last and wins, which lets the code input centre the text and recolour
 * it.
 */
export const ErrorText = ({ style, ...props }: ComponentProps<typeof SpokenText>) => (
  <SpokenText {...props} style={[look, style]} />
);
