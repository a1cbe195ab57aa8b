import type { ReactNode } from 'react';
import { StatusBar } from 'react-native';
import { KeyboardRoom } from '@/platform/keyboard';
import { keyboardService } from '@/platform/keyboard/keyboardService';
import { ScrollViewRef } from '@/ui/common/ScrollViewRef';
import { CornerBackButton } from '@/ui/frames/CornerBackButton';
import { SafeAreaInset } from '@/ui/theme/SafeAreaInset';

const looks = {
  screen: { flex: 1 },
  content: {
    flexGrow: 1,
    justifyContent: 'center',
    alignSelf: 'center',
    width: '100%',
    maxWidth: 448,
    padding: 24,
  },
  arrow: { top: 20 },
} as const;

/** A column in the middle of a dark page. */
export const AuthPage = ({ children, backTestID }: { children: ReactNode; backTestID?: string }) => (
  <SafeAreaInset active>
    <StatusBar barStyle="light-content" />
    <KeyboardRoom behavior={keyboardService.keyboardBehavior} style={looks.screen}>
      <ScrollViewRef keyboardShouldPersistTaps="handled" contentContainerStyle={looks.content}>
        {children}
      </ScrollViewRef>
    </KeyboardRoom>
    <CornerBackButton style={looks.arrow} testID={backTestID} />
  </SafeAreaInset>
);
