import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CornerBackButton } from '@/ui/frames/CornerBackButton';

/** Keeps its distance from the top where there is nothing above the page too. */
export function DetailsBackButton({ testID }: { testID?: string }) {
  const { top } = useSafeAreaInsets();
  return <CornerBackButton testID={testID} style={{ top: top + 20 }} />;
}
