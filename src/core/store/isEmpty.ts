/** A record counts as empty when none of its values is a non-empty text, list or record. */
export function isEmpty(record: object | null | undefined): boolean {
  return Object.values(record ?? {}).every(
    (value) =>
      !(typeof value === 'string' ? value : value && typeof value === 'object' && Object.keys(value).length),
  );
}
