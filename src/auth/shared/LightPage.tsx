import type { ReactNode } from 'react';
import { StatusBar, View } from 'react-native';
import { KeyboardRoom } from '@/platform/keyboard';
import { keyboardService } from '@/platform/keyboard/keyboardService';
import { ScrollViewRef } from '@/ui/common/ScrollViewRef';
import { PageBackButton } from '@/ui/frames/PageBackButton';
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

export const LightPage = ({ backButtonTestID, children }: LightPageProps) => (
  <View style={looks.page}>
    <SafeAreaInset active>
      <StatusBar barStyle="dark-content" />
      <PageBackButton color="black" pressedColor="#787878" testID={backButtonTestID} />
      <KeyboardRoom behavior={keyboardService.keyboardBehavior} style={looks.fill}>
        <ScrollViewRef contentContainerStyle={looks.content}>{children}</ScrollViewRef>
      </KeyboardRoom>
    </SafeAreaInset>
  </View>
);
