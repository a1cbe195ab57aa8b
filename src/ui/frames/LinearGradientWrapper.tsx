/*
 * Lays a faint white sheen behind its children, fading out from the top left corner to the bottom
 * right.
 */
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';

export const LinearGradientWrapper = ({ children }: { children?: ReactNode }) => (
  <LinearGradient
    colors={['rgba(255, 255, 255, 0.08)', 'rgba(0, 0, 0, 0)']}
    start={{ x: 0, y: 0 }}
    end={{ x: 1, y: 1 }}
    style={{ flex: 1 }}
  >
    {children}
  </LinearGradient>
);
