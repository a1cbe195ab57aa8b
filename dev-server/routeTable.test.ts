/*
 * Checks which route createRouteTable picks when patterns overlap, and that it rejects two
 * patterns of the same form. The routes made by named answer with their own label, which tells
 * them apart.
 */
import { createRouteTable } from './routeTable.ts';
import type { Routes } from './types.ts';

const named = (body: string) => () => ({ body });

it('finds the closest route and decodes the named parts', () => {
  const routes: Routes = {
    'GET /asset/:id/:part': named('any part'),
    'GET /asset/v2/:id': named('second version'),
    'DELETE /asset/:id': named('deletion'),
  };
  const find = createRouteTable([{ routes }]);
  const nameOf = (method: string, path: string) => find(method, path)?.route({} as never, {} as never);

  // Both GET patterns fit here, and the written "v2" wins although it is listed second.
  expect(nameOf('GET', '/asset/v2/x')).toEqual({ body: 'second version' });
  expect(nameOf('GET', '/asset/x/frames/')).toEqual({ body: 'any part' });
  expect(nameOf('GET', '/asset/x')).toBeUndefined();
  // The path is split before its parts are decoded, so %2F doesn't start a new part.
  expect(find('DELETE', '/asset/..%2Fusers')?.params).toEqual({ id: '../users' });
});

it('refuses two routes for one call', () => {
  // Neither the different names of the parts nor the one route being public makes them distinct.
  const areas = [
    { routes: { 'GET /genre/:id': named('a') } },
    { publicRoutes: { 'GET /genre/:name': named('b') } },
  ];
  expect(() => createRouteTable(areas)).toThrow('GET /genre/');
});
