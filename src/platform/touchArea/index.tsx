// A .tsx like the browser's side, because Metro prefers any index.ts to an index.web.tsx.
export { Pressable as TouchArea } from 'react-native';
