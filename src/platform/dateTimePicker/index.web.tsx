import type { DateTimePicker as Picker } from './types';

export const picksDateAndTimeTogether = true;

const types = { date: 'date', time: 'time', datetime: 'datetime-local' };

const look = {
  padding: 12,
  border: '1px solid rgba(255, 255, 255, 0.2)',
  borderRadius: 8,
  background: 'transparent',
  color: 'inherit',
  colorScheme: 'dark',
  font: '16px system-ui, sans-serif',
};

/** A press has brought the field: it takes the focus of what it replaces, and needs no second press. */
function openAtOnce(field: HTMLInputElement | null) {
  field?.focus();
  try {
    field?.showPicker?.();
  } catch {
    // It opens when it is pressed.
  }
}

/** As such fields have it: the local time, without seconds. */
function toField(date: Date) {
  const local = new Date(date.getTime() - date.getTimezoneOffset() * 60_000);
  return local.toISOString().slice(0, 16);
}

export const DateTimePicker: Picker = ({ label, mode, value, minimumDate, onChange }) => (
  <input
    ref={openAtOnce}
    aria-label={label}
    type={types[mode]}
    defaultValue={toField(value)}
    min={minimumDate && toField(minimumDate)}
    style={look}
    onChange={({ target }) => target.value && onChange(new Date(target.value))}
  />
);
