export { Pressable as TouchArea } from 'react-native';
