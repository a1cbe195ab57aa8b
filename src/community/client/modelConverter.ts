/** The service writes its keys in snake case, at every depth; values stay as they are. */

const toSnakeCase = (key: string) => key.replace(/[A-Z]/g, (letter) => `_${letter.toLowerCase()}`);

function toCamelCase(key: string) {
  if (key === '_id') return 'id';
  if (key === '_cx_meta') return 'cxMeta';
  return key.replace(/_([a-z])/g, (_, letter) => letter.toUpperCase());
}

/** Members can nest what they attach without end, which would cost everybody the whole page of posts. */
const DEEPEST = 50;

function convert(value: unknown, rename: (key: string) => string, depth = 0): unknown {
  if (typeof value !== 'object' || value === null) return value;
  if (depth === DEEPEST) return null;
  const convertItem = (item: unknown) => convert(item, rename, depth + 1);
  if (Array.isArray(value)) return value.map(convertItem);
  return Object.fromEntries(Object.entries(value).map(([key, item]) => [rename(key), convertItem(item)]));
}

export const requestBodyGenerator = (body: unknown) => convert(body, toSnakeCase);
export const responseBodyParser = (payload: unknown) => convert(payload, toCamelCase);
