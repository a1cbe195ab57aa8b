import type { ComponentType } from 'react';

export interface DateTimePickerProps {
  /** For screen readers, where the picker is a field; dialogs name themselves. */
  label: string;
  mode: 'date' | 'time' | 'datetime';
  value: Date;
  minimumDate?: Date;
  /** Gives nothing when the viewer cancels. */
  onChange: (date?: Date) => void;
}

/** The system's picker. Date and time come either from one control or from two dialogs, one after the other. */
export type DateTimePicker = ComponentType<DateTimePickerProps>;
