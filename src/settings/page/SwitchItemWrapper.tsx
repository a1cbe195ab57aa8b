/*
 * Puts a vertical margin of 12 around whatever it wraps.
 */
import type { ReactNode } from 'react';
import { Margin } from '@/ui/common/Margin';

export const SwitchItemWrapper = ({ children }: { children?: ReactNode }) => (
  <Margin vertical={12}>{children}</Margin>
);
