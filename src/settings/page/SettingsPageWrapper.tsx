/*
 * Gives the settings pages their common frame: a gradient, safe-area insets and a scroll view with
 * a centred column at most 720 wide.
 */
import type { ReactNode } from 'react';
import { ScrollViewRef } from '@/ui/common/ScrollViewRef';
import { LinearGradientWrapper } from '@/ui/frames/LinearGradientWrapper';
import { SafeAreaInset } from '@/ui/theme/SafeAreaInset';

/**
 * Because of flexGrow, short content still fills the screen's height, and children can grow into
 * it.
 */
const frame = {
  flexGrow: 1,
  alignSelf: 'center',
  width: '100%',
  maxWidth: 720,
  paddingHorizontal: 25,
  paddingVertical: 10,
} as const;

interface SettingsPageWrapperProps {
  /** More room below the content. */
  paddingBottom?: number;
  children?: ReactNode;
}

/**
 * paddingBottom overrides paddingVertical, so the base of 10 is added back in: an extra 60 gives
 * 70.
 */
export const SettingsPageWrapper = ({ paddingBottom = 0, children }: SettingsPageWrapperProps) => (
  <LinearGradientWrapper>
    <SafeAreaInset active>
      <ScrollViewRef
        contentContainerStyle={[frame, { paddingBottom: frame.paddingVertical + paddingBottom }]}
      >
        {children}
      </ScrollViewRef>
    </SafeAreaInset>
  </LinearGradientWrapper>
);
