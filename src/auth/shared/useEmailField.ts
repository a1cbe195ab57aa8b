/*
 * Makes a text field that reports empty text as required and other invalid text with
 * `wrongMessage`.
 */
import { isEmail } from '../validators/validators';
import { useTextField } from './useTextField';

export const useEmailField = (wrongMessage = 'common.validations.wrongEmail') =>
  useTextField((text) => {
    if (!text) return 'common.validations.required';
    return isEmail(text) ? undefined : wrongMessage;
  });
