/** Gives a value from outside in the shape that its readers expect, and nothing when it has another one. */
export type Shape<Value> = (value: unknown) => Value | undefined;

/** A film may be called 1917, and people write that down as a number. */
export const text = <Text extends string>(value: unknown) =>
  typeof value === 'string' || typeof value === 'number' ? (String(value) as Text) : undefined;

export function number(value: unknown) {
  const isWritten = typeof value === 'string' && value.trim() !== '';
  const read = isWritten ? Number(value) : value;
  return typeof read === 'number' && Number.isFinite(read) ? read : undefined;
}

/** Databases write 1 for what is set, and forms write "true". */
export function flag(value: unknown) {
  const written = typeof value === 'boolean' ? String(value) : text(value);
  if (written === 'true' || written === '1') return true;
  return written === 'false' || written === '0' ? false : undefined;
}

/**
 * A date-time text or milliseconds. Only who shows it asks whether it is a date: others compare it with its former self.
 */
export const moment = <Moment extends string | number>(value: unknown) =>
  typeof value === 'number' ? (value as Moment) : text<Moment & string>(value);

/** For what is only handed on, or read elsewhere. */
export const anything = <Value>(value: unknown) => value as Value | undefined;

/** Without the items that have another shape. */
export const list =
  <Item>(item: Shape<Item>): Shape<Item[]> =>
  (value) =>
    Array.isArray(value)
      ? value.map(item).filter((shaped): shaped is NonNullable<typeof shaped> => shaped !== undefined)
      : undefined;

export type Members<Fields extends object> = { [Name in keyof Fields]-?: Shape<Fields[Name]> };

/**
 * Without the members that have another shape; those that the type doesn't know stay as they are. A record that lacks
 * one of the needed members is none.
 */
export const record =
  <Fields extends object>(members: Members<Fields>, ...needed: (keyof Fields)[]): Shape<Fields> =>
  (value) => {
    if (typeof value !== 'object' || value === null || Array.isArray(value)) return undefined;
    const shaped = { ...value } as Fields;
    for (const name in members) {
      const member = members[name](shaped[name]);
      if (member !== undefined) shaped[name] = member;
      else if (name in shaped) delete shaped[name];
    }
    return needed.every((name) => name in shaped) ? shaped : undefined;
  };
