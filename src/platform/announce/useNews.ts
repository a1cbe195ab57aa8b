import { NavigationContext } from '@react-navigation/native';
import { type EffectCallback, use, useEffect } from 'react';

/** Speaks each new text, unless its screen lies behind another one. `speak` may give what takes the text back. */
export function useNews(text: string | undefined, speak: (text: string) => ReturnType<EffectCallback>) {
  const navigation = use(NavigationContext);
  useEffect(() => {
    if (text && navigation?.isFocused() !== false) return speak(text);
  }, [text, speak, navigation]);
}
