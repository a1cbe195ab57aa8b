import { list, type Shape } from '@/common/shapes';
import { HttpError, type HttpResponse } from './http';

// A proxy or the sign-in page of a public network answers 200 too: taken for data, it would replace what the
// app holds.

const asItIs = <Value>(value: unknown) => value as Value;

export function recordOf<Body extends object>(
  response: HttpResponse<Body>,
  shape: Shape<Body> = asItIs,
): Body {
  const { data } = response;
  const isRecord = typeof data === 'object' && data !== null && !Array.isArray(data);
  return (isRecord && shape(withoutNulls(data))) || refuse(response);
}

export function listOf<Item>(response: HttpResponse<Item[]>, item: Shape<Item> = asItIs): Item[] {
  return list(item)(withoutNulls(response.data)) ?? refuse(response);
}

/** Screens expect what they don't find to be absent, and no holes in lists. */
function withoutNulls<Value>(value: Value): Value {
  if (Array.isArray(value)) return value.filter((item) => item !== null).map(withoutNulls) as Value;
  if (typeof value !== 'object' || value === null) return value;
  const entries = Object.entries(value).filter(([, member]) => member !== null);
  return Object.fromEntries(entries.map(([name, member]) => [name, withoutNulls(member)])) as Value;
}

function refuse(response: HttpResponse): never {
  throw new HttpError('Unexpected answer', response.request, response);
}
