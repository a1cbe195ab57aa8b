import type { ReactNode } from 'react';
import { StatusBar } from 'react-native';
import { KeyboardRoom } from '@/platform/keyboard';
import { keyboardService } from '@/platform/keyboard/keyboardService';
import { ScrollViewRef } from '@/ui/common/ScrollViewRef';
import { PageBackButton } from '@/ui/frames/PageBackButton';
import { SafeAreaInset } from '@/ui/theme/SafeAreaInset';

const looks = {
  screen: { flex: 1 },
  content: {
    flexGrow: 1,
    justifyContent: 'center',
    alignSelf: 'center',
    width: '100%',
    maxWidth: 448,
    paddingHorizontal: 24,
    // Below the arrow, also where the column fills the page.
    paddingVertical: 56,
  },
} as const;

/** A column in the middle of a dark page. */
export const AuthPage = ({ children, backTestID }: { children: ReactNode; backTestID?: string }) => (
  <SafeAreaInset active>
    <StatusBar barStyle="light-content" />
    <PageBackButton testID={backTestID} />
    <KeyboardRoom behavior={keyboardService.keyboardBehavior} style={looks.screen}>
      <ScrollViewRef contentContainerStyle={looks.content}>{children}</ScrollViewRef>
    </KeyboardRoom>
  </SafeAreaInset>
);
