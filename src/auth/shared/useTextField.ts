import { useRef, useState } from 'react';
import type { TextInput } from 'react-native';

type Validate = (text: string) => string | undefined;

export type TextField = ReturnType<typeof useTextField>;

/** A text of a form. It is checked when the form is sent, and from then on at every change. */
export function useTextField(validate: Validate, given = '') {
  const [value, setValue] = useState(given);
  const [isChecked, setIsChecked] = useState(false);
  const input = useRef<TextInput>(null);

  return {
    input,
    value,
    setValue,
    /** What is wrong with it, as a translation key. */
    error: isChecked ? validate(value) : undefined,
    /** Whether the text may be sent. */
    check() {
      setIsChecked(true);
      return !validate(value);
    },
  };
}

/** Whether a form may be sent. If not, its first wrong text is the next to be typed. */
export function checkForm(...fields: Pick<TextField, 'check' | 'input'>[]) {
  const [wrong] = fields.filter(({ check }) => !check());
  wrong?.input.current?.focus();
  return !wrong;
}
