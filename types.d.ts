/// <reference types="expo/types" />
import 'react-native';

declare module 'react-native' {
  interface PressableProps {
    /** An area, two underscores and what it is there: "Watchlist__AssetItem". */
    testID: string;
  }
}
