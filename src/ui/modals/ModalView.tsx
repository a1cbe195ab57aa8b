/*
 * Lays out the whole area of a modal on the fixed background colour, centred and padded unless the
 * caller turns that off.
 */
import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { colors, dimensions } from '@/ui/theme/fixedStyles';

interface ModalViewProps {
  center?: boolean;
  removePadding?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

const looks = {
  body: { flex: 1, minWidth: '100%', backgroundColor: colors.backgroundColor },
  centered: { alignItems: 'center', justifyContent: 'center' },
  padded: { padding: dimensions.gap },
} as const;

/**
 * The caller's style comes last, so it wins over the centring and the padding too.
 */
export const ModalView = ({ center = true, removePadding, style, children }: ModalViewProps) => (
  <View style={[looks.body, center && looks.centered, !removePadding && looks.padded, style]}>
    {children}
  </View>
);
