/*
 * Checks groupCrew with a role that another one interrupts: both directors must land in the first
 * group, in their original order.
 */
import { groupCrew } from './groupCrew';

test('each role is one group, in the order in which the roles come', () => {
  const [maren, willa, cormac] = [
    { type: 'DIRECTOR', name: 'Maren' },
    { type: 'CAST', name: 'Willa' },
    { type: 'DIRECTOR', name: 'Cormac' },
  ];
  expect(groupCrew([maren, willa, cormac])).toEqual([
    { type: 'DIRECTOR', members: [maren, cormac] },
    { type: 'CAST', members: [willa] },
  ]);
});
