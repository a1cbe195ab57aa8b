import type { FindViewer, Route, Routes } from './types.ts';

export interface Area {
  routes?: Routes;
  publicRoutes?: Routes;
  /** Public too. They carry a file: the body stays bytes, and isn't recorded. */
  uploadRoutes?: Routes;
  /** For an area with tokens of its own. */
  findViewer?: FindViewer;
}

interface Target {
  route: Route;
  isPublic: boolean;
  takesFile: boolean;
  findViewer?: FindViewer;
}

interface Entry extends Target {
  segments: string[];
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

/** In a call for failures "*" is any method, and at the end all that follows: "* /community/*". */
export function matchesCall(call: string, method: string, path: string) {
  const [wantedMethod, pattern = ''] = call.split(' ');
  if (wantedMethod !== method && wantedMethod !== '*') return false;
  const wanted = split(pattern);
  const segments = split(path);
  if (wanted.at(-1) !== '*') return matchSegments(wanted, segments) !== undefined;
  const start = wanted.slice(0, -1);
  return matchSegments(start, segments.slice(0, start.length)) !== undefined;
}

const withTraits = (routes: Routes = {}, traits: Omit<Target, 'route'>) =>
  Object.entries(routes).map(([call, route]) => ({ call, route, ...traits }));

/** Finds what answers a call; where two patterns fit, the one with the earlier written part wins. */
export function createRouteTable(areas: Area[]) {
  const rank = (call: string) => call.replace(/:\w+/g, '\uffff');
  const calls = areas.flatMap(({ routes, publicRoutes, uploadRoutes, findViewer }) => [
    ...withTraits(routes, { isPublic: false, takesFile: false, findViewer }),
    ...withTraits(publicRoutes, { isPublic: true, takesFile: false, findViewer }),
    ...withTraits(uploadRoutes, { isPublic: true, takesFile: true, findViewer }),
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
    for (const { segments: pattern, ...target } of byMethod.get(method) ?? []) {
      const params = matchSegments(pattern, segments);
      if (params) return { ...target, params };
    }
    return undefined;
  };
}
