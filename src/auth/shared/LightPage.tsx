import type { ReactNode } from 'react';
import { StatusBar, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { KeyboardRoom } from '@/platform/keyboard';
import { keyboardService } from '@/platform/keyboard/keyboardService';
import { ScrollViewRef } from '@/ui/common/ScrollViewRef';
import { CornerBackButton } from '@/ui/frames/CornerBackButton';
import { SafeAreaInset } from '@/ui/theme/SafeAreaInset';

const looks = {
  page: { flex: 1, backgroundColor: 'white' },
  fill: { flex: 1 },
  content: { alignSelf: 'center', width: '100%', maxWidth: 450, padding: 25 },
} as const;

interface LightPageProps {
  backButtonTestID?: string;
  children?: ReactNode;
}

export function LightPage({ backButtonTestID, children }: LightPageProps) {
  const { top } = useSafeAreaInsets();
  return (
    <View style={looks.page}>
      <SafeAreaInset active>
        <StatusBar barStyle="dark-content" />
        <CornerBackButton
          color="black"
          pressedColor="#787878"
          style={{ top: top + 20 }}
          testID={backButtonTestID}
        />
        <KeyboardRoom behavior={keyboardService.keyboardBehavior} style={looks.fill}>
          <ScrollViewRef keyboardShouldPersistTaps="handled" contentContainerStyle={looks.content}>
            {children}
          </ScrollViewRef>
        </KeyboardRoom>
      </SafeAreaInset>
    </View>
  );
}
