import type { Ref } from 'react';
import { ScrollView, type ScrollViewProps } from 'react-native';

/** In the browser it takes the focus when a modal opens around it, and would be framed. */
const unframed = { outlineStyle: 'solid', outlineWidth: 0 } as const;

export const ScrollViewRef = ({ style, ...props }: ScrollViewProps & { ref?: Ref<ScrollView> }) => (
  <ScrollView
    showsHorizontalScrollIndicator={false}
    showsVerticalScrollIndicator={false}
    {...props}
    style={[unframed, style]}
  />
);
