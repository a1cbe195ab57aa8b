/** The service writes its keys in snake case, at every depth; values stay as they are. */

const toSnakeCase = (key: string) => key.replace(/[A-Z]/g, (letter) => `_${letter.toLowerCase()}`);

function toCamelCase(key: string) {
  if (key === '_id') return 'id';
  if (key === '_cx_meta') return 'cxMeta';
  return key.replace(/_([a-z])/g, (_, letter) => letter.toUpperCase());
}

function convert(value: unknown, rename: (key: string) => string): unknown {
  if (Array.isArray(value)) return value.map((item) => convert(item, rename));
  if (typeof value !== 'object' || value === null) return value;
  return Object.fromEntries(Object.entries(value).map(([key, item]) => [rename(key), convert(item, rename)]));
}

export const requestBodyGenerator = (body: unknown) => convert(body, toSnakeCase);
export const responseBodyParser = (payload: unknown) => convert(payload, toCamelCase);
