import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CornerBackButton, type CornerBackButtonProps } from './CornerBackButton';

/** Keeps its distance from the top where there is nothing above the page too. */
export function PageBackButton(props: Omit<CornerBackButtonProps, 'style'>) {
  const { top } = useSafeAreaInsets();
  return <CornerBackButton {...props} style={{ top: top + 20 }} />;
}
