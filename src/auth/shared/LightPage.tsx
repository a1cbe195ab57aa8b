import type { ReactNode } from 'react';
import { StatusBar, View } from 'react-native';
import { KeyboardRoom } from '@/platform/keyboard';
import { keyboardService } from '@/platform/keyboard/keyboardService';
import { ScrollViewRef } from '@/ui/common/ScrollViewRef';
import { CornerBackButton } from '@/ui/frames/CornerBackButton';
import { SafeAreaInset } from '@/ui/theme/SafeAreaInset';

const looks = {
  page: { flex: 1, backgroundColor: 'white' },
  fill: { flex: 1 },
  content: { alignSelf: 'center', width: '100%', maxWidth: 450, padding: 25 },
  arrow: { top: 20 },
} as const;

interface LightPageProps {
  backButtonTestID?: string;
  children?: ReactNode;
}

export const LightPage = ({ backButtonTestID, children }: LightPageProps) => (
  <View style={looks.page}>
    <SafeAreaInset active>
      <StatusBar barStyle="dark-content" />
      <KeyboardRoom behavior={keyboardService.keyboardBehavior} style={looks.fill}>
        <ScrollViewRef keyboardShouldPersistTaps="handled" contentContainerStyle={looks.content}>
          {children}
        </ScrollViewRef>
      </KeyboardRoom>
      <CornerBackButton color="black" pressedColor="#787878" style={looks.arrow} testID={backButtonTestID} />
    </SafeAreaInset>
  </View>
);
