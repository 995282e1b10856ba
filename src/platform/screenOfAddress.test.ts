/*
 * Compares the narrowed reading of an address with the router's own, for each route with and
 * without a query and hash, then for an unknown and an empty address.
 */
import { getStateFromPath as readAddress } from 'expo-router/build/fork/getStateFromPath';

import { ROUTE_GROUPS } from '@/rules/routeGroups';

import { getStateFromPath } from './screenOfAddress';

const routes = [...ROUTE_GROUPS.flatMap((group) => group.routes as readonly string[]), '+not-found'];
/**
 * Turns a route's file name into the router's pattern: item/[id] becomes item/:id, and a closing
 * index falls away.
 */
const written = (route: string) =>
  route
    .replace(/(^|\/)index$/, '')
    .replace('+not-found', '*not-found')
    .replace(/\[(\w+)\]/g, ':$1');
const options = {
  screens: {
    __root: { path: '', screens: Object.fromEntries(routes.map((route) => [route, written(route)])) },
  },
};

test('every address leads to the screen that the router itself would find', () => {
  const addresses = routes.map((route) => `/${written(route).replace(/:\w+/g, 'AB-1')}`);
  for (const address of [...addresses, ...addresses.map((one) => `${one}?id=7#end`), '/nowhere/at/all', '']) {
    const found = getStateFromPath(address, options);
    expect({ address, found }).toEqual({ address, found: readAddress(address, options) });
    // Two undefined results would also pass as equal.
    expect(found).toBeDefined();
  }
});
