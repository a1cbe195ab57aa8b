import isEmptyValue from 'lodash-es/isEmpty';

/** A record counts as empty when none of its values is a non-empty text, list or record. */
export function isEmpty(value: object | null | undefined): boolean {
  return !value || Object.values(value).every(isEmptyValue);
}
