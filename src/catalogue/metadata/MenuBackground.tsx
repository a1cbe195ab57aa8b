import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';

interface MenuBackgroundProps {
  /** Lies over the top of its parent. */
  stickedToTop?: boolean;
  children?: ReactNode;
}

const looks = {
  backdrop: { width: '100%', minHeight: 160, pointerEvents: 'box-none' },
  sticked: { position: 'absolute', top: 0, left: 0 },
} as const;

export const MenuBackground = ({ stickedToTop, children }: MenuBackgroundProps) => (
  <LinearGradient
    colors={[
      'rgba(16, 16, 16, 0.75)',
      'rgba(16, 16, 16, 0.5)',
      'rgba(16, 16, 16, 0.4)',
      'rgba(16, 16, 16, 0.2)',
      'rgba(16, 16, 16, 0.05)',
      'rgba(0, 0, 0, 0)',
    ]}
    // It ends slowly, or its end would be a line on light pictures.
    locations={[0, 0.25, 0.4, 0.64, 0.85, 1]}
    style={[looks.backdrop, stickedToTop && looks.sticked]}
  >
    {children}
  </LinearGradient>
);
