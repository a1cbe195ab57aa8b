/*
 * Checks how crew members are grouped by role.
 */
import { groupCrew } from './groupCrew';

test('each role is one group, in the order in which the roles come', () => {
  const [maren, willa, cormac] = [
    { type: 'DIRECTOR', name: 'Maren' },
    { type: 'CAST', name: 'Willa' },
    { type: 'DIRECTOR', name: 'Cormac' },
  ];
  // One lacks a name, the other a role; neither may show up in a group.
  const incomplete = [
    { type: 'CAST', name: '' },
    { type: '', name: 'Ines' },
  ];
  expect(groupCrew([maren, willa, ...incomplete, cormac])).toEqual([
    { type: 'DIRECTOR', members: [maren, cormac] },
    { type: 'CAST', members: [willa] },
  ]);
});
