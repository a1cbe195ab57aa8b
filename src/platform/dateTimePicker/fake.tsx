import { View } from 'react-native';
import type { DateTimePicker as Picker } from './types';

export const picksDateAndTimeTogether = false;

/** Tests choose with `fireEvent(screen.getByTestId('DateTimePicker'), 'change', date)`. */
export const DateTimePicker: Picker = (props) => <View testID="DateTimePicker" {...props} />;
