import type { Route, Routes } from './types.ts';

interface Entry {
  segments: string[];
  route: Route;
  isPublic: boolean;
}

export interface Area {
  routes?: Routes;
  publicRoutes?: Routes;
}

const split = (path: string) => path.split('/').filter(Boolean);

/** The decoded ":name" parts when a path has the pattern's form, else nothing. */
function matchSegments(pattern: string[], path: string[]) {
  if (pattern.length !== path.length) return undefined;
  const params: Record<string, string> = {};
  for (const [index, part] of pattern.entries()) {
    const value = path[index] ?? '';
    if (part.startsWith(':')) params[part.slice(1)] = decodeURIComponent(value);
    else if (part !== value) return undefined;
  }
  return params;
}

export function matchesCall(call: string, method: string, path: string) {
  const [wantedMethod, pattern = ''] = call.split(' ');
  return wantedMethod === method && matchSegments(split(pattern), split(path)) !== undefined;
}

/** Finds what answers a call; where two patterns fit, the one with the earlier written part wins. */
export function createRouteTable(areas: Area[]) {
  const rank = (call: string) => call.replace(/:\w+/g, '\uffff');
  const calls = areas.flatMap(({ routes = {}, publicRoutes = {} }) => [
    ...Object.entries(routes).map(([call, route]) => ({ call, route, isPublic: false })),
    ...Object.entries(publicRoutes).map(([call, route]) => ({ call, route, isPublic: true })),
  ]);
  calls.sort((a, b) => (rank(a.call) < rank(b.call) ? -1 : 1));

  const byMethod = new Map<string, Entry[]>();
  for (const [index, { call, ...target }] of calls.entries()) {
    const next = calls[index + 1];
    if (next && rank(next.call) === rank(call)) throw new Error(`Two routes answer ${call}`);
    const [method = '', pattern = ''] = call.split(' ');
    const entries = byMethod.get(method) ?? [];
    byMethod.set(method, [...entries, { segments: split(pattern), ...target }]);
  }

  return (method: string, path: string) => {
    const segments = split(path);
    for (const { segments: pattern, route, isPublic } of byMethod.get(method) ?? []) {
      const params = matchSegments(pattern, segments);
      if (params) return { route, isPublic, params };
    }
    return undefined;
  };
}
