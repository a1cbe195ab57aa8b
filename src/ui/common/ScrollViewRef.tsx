import type { Ref } from 'react';
import { ScrollView, type ScrollViewProps } from 'react-native';

export const ScrollViewRef = (props: ScrollViewProps & { ref?: Ref<ScrollView> }) => (
  <ScrollView showsHorizontalScrollIndicator={false} showsVerticalScrollIndicator={false} {...props} />
);
