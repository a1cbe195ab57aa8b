import type { CrewMember } from './asset';

export interface CrewGroup {
  type: string;
  members: CrewMember[];
}

/** One group for each role, in the order in which the roles first occur. An incomplete entry is left out. */
export function groupCrew(crew: CrewMember[] = []): CrewGroup[] {
  const groups = new Map<string, CrewMember[]>();
  for (const member of crew) {
    const { type, name } = member;
    if (type && name) groups.set(type, [...(groups.get(type) ?? []), member]);
  }
  return Array.from(groups, ([type, members]) => ({ type, members }));
}
