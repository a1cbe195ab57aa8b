import type { CrewMember } from '@/common/asset';

export interface CrewGroup {
  type: string;
  members: CrewMember[];
}

/** One group for each role, in the order in which the roles first occur. */
export function groupCrew(crew: CrewMember[] = []): CrewGroup[] {
  const groups = new Map<string, CrewMember[]>();
  for (const member of crew) groups.set(member.type, [...(groups.get(member.type) ?? []), member]);
  return Array.from(groups, ([type, members]) => ({ type, members }));
}
