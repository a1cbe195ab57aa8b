import { useState } from 'react';

type Validate = (text: string) => string | undefined;

export type TextField = ReturnType<typeof useTextField>;

/** A text of a form. It is checked when the form is sent, and from then on at every change. */
export function useTextField(validate: Validate) {
  const [value, setValue] = useState('');
  const [isChecked, setIsChecked] = useState(false);

  return {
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
