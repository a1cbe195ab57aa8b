/*
 * Joins the runs into one plain value, and leaves their styles out.
 */
import { TextInput } from 'react-native';
import type { StyledInput as StyledInputType } from './types';

export const StyledInput: StyledInputType = ({ runs, ...props }) => (
  <TextInput {...props} value={runs.map(({ text }) => text).join('')} />
);
