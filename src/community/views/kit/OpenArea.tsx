import { StyleSheet } from 'react-native';
import { TouchArea } from '@/platform/touchArea';
import type { OpenProps } from './props';

/** Lies over a picture or film and below its buttons: a button can't hold others. */
export const OpenArea = ({ onOpen, openLabel }: OpenProps) =>
  onOpen && (
    <TouchArea
      accessibilityRole="button"
      accessibilityLabel={openLabel}
      testID="Post__MediaArea"
      onPress={onOpen}
      style={StyleSheet.absoluteFill}
    />
  );
