/*
 * Shows the system's picker and boils its events down to a date, or to nothing when the type is
 * anything but `set`.
 */
import SystemPicker from '@react-native-community/datetimepicker';
import { Platform } from 'react-native';
import type { DateTimePicker as Picker } from './types';

export const picksDateAndTimeTogether = Platform.OS === 'ios';

export const DateTimePicker: Picker = ({ label: _, onChange, ...props }) => (
  <SystemPicker
    {...props}
    themeVariant="dark"
    onChange={({ type }, date) => onChange(type === 'set' ? date : undefined)}
  />
);
