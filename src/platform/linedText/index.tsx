// A .tsx like the browser's side, because Metro prefers any index.ts to an index.web.tsx.
import { Text } from 'react-native';
import type { LinedTextProps } from './types';

export const LinedText = (props: LinedTextProps) => <Text {...props} />;
