import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

interface StopSignProps {
  /** Across; a dashed circle is drawn when given. */
  circle?: number;
  /** A ring around the sign. */
  children?: ReactNode;
}

const looks = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center' },
  dashed: { borderWidth: 1, borderStyle: 'dashed', borderColor: 'white' },
  square: { position: 'absolute', width: 7, height: 7, backgroundColor: 'white' },
});

/** What is under way and can be stopped. */
export const StopSign = ({ circle, children }: StopSignProps) => (
  <View
    style={[
      looks.box,
      !!circle && [looks.dashed, { width: circle, height: circle, borderRadius: circle / 2 }],
    ]}
  >
    {children}
    <View style={looks.square} />
  </View>
);
