import type { Dispatch, SetStateAction } from 'react';

/** A screen's state, with a setter for each member. */
export type WithSetters<State> = State & {
  [Name in keyof State & string as `set${Capitalize<Name>}`]-?: Dispatch<SetStateAction<State[Name]>>;
};
