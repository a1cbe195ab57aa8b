import type { Ref } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  type ScrollViewProps,
} from 'react-native';

/** In the browser it takes the focus when a modal opens around it, and would be framed. */
const unframed = { outlineStyle: 'solid', outlineWidth: 0 } as const;

export const ScrollViewRef = ({ style, onScroll, ...props }: ScrollViewProps & { ref?: Ref<ScrollView> }) => (
  <ScrollView
    showsHorizontalScrollIndicator={false}
    showsVerticalScrollIndicator={false}
    // Else the first press beside a field only closes a phone's keyboard, also in a modal that was opened from here.
    keyboardShouldPersistTaps="handled"
    {...props}
    // Browsers tell of a scroll's end a moment late: under another screen the view has no height, and stands at 0.
    onScroll={(event: NativeSyntheticEvent<NativeScrollEvent>) => {
      if (event.nativeEvent.layoutMeasurement.height) onScroll?.(event);
    }}
    style={[unframed, style]}
  />
);
