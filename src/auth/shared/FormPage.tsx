/*
 * Lays out a scrolling form page: the safe area outermost, then the room beside the keyboard, then
 * a scroll view with the back arrow and the given column. Pages differ by the status bar style,
 * arrow props and column style they pass in.
 */
import type { ReactNode } from 'react';
import { StatusBar, type StatusBarStyle, View, type ViewStyle } from 'react-native';
import { KeyboardRoom } from '@/platform/keyboard';
import { keyboardService } from '@/platform/keyboard/keyboardService';
import { ScrollViewRef } from '@/ui/common/ScrollViewRef';
import { CornerBackButton, type CornerBackButtonProps } from '@/ui/frames/CornerBackButton';
import { SafeAreaInset } from '@/ui/theme/SafeAreaInset';

interface FormPageProps {
  barStyle: StatusBarStyle;
  arrow: Pick<CornerBackButtonProps, 'color' | 'pressedColor' | 'testID'>;
  column: ViewStyle;
  children?: ReactNode;
}

/**
 * `flexGrow` rather than `flex` on the content lets it fill a tall screen, yet grow past a short
 * one and scroll.
 */
const looks = {
  room: { flex: 1 },
  content: { flexGrow: 1 },
  arrow: { top: 20 },
} as const;

/** A column that scrolls above the keyboard. So does the arrow, which would else lie over the fields. */
export const FormPage = ({ barStyle, arrow, column, children }: FormPageProps) => (
  <SafeAreaInset active>
    <StatusBar barStyle={barStyle} />
    <KeyboardRoom behavior={keyboardService.keyboardBehavior} style={looks.room}>
      <ScrollViewRef contentContainerStyle={looks.content}>
        <CornerBackButton {...arrow} style={looks.arrow} />
        <View style={column}>{children}</View>
      </ScrollViewRef>
    </KeyboardRoom>
  </SafeAreaInset>
);
