/*
 * Answers two community calls: one lists the reasons for which something of a given type can be
 * reported, the other checks a report and appends it to state.community.reports. Both handlers run
 * inside forMember, and the stored report takes its reporter from that member, not from the body
 * of the call.
 */
import type { Routes } from '../types.ts';
import { bodyOf, forMember, give, refuse, textOf } from './answers.ts';

/** By the type that the call names. Clients ask for words with the sixth reason to report. */
const reasons: Record<string, { id: number; name: string }[]> = {
  0: [
    { id: 1, name: 'Spoilers without a warning' },
    { id: 2, name: 'Not about films' },
    { id: 3, name: 'Advertising' },
    { id: 4, name: 'Unkind to others' },
    { id: 5, name: 'Others' },
  ],
  3: [
    { id: 6, name: 'Spoilers' },
    { id: 7, name: 'Spam' },
    { id: 8, name: 'Harassment' },
    { id: 9, name: 'Violence' },
    { id: 10, name: 'Stolen pictures' },
    { id: 11, name: 'Others' },
  ],
};

const ENTITY_TYPES = [5, 6, 7];

export const routes: Routes = {
  'GET /community/report/tag': forMember((_, { query }) =>
    give({ report_tags: reasons[query.get('type') ?? ''] ?? [] }),
  ),

  'POST /community/report': forMember((member, request, { state }) => {
    const { entity_id, entity_type, uuid, tag_id, reason } = bodyOf(request);
    // Here tag_id has to be one of the reasons of type 3, so 6 to 11. The comparison is strict:
    // the number 7 passes and the string "7" is refused, while entity_type may be either, since
    // Number() converts it first.
    const isKnown = reasons[3]?.some(({ id }) => id === tag_id);
    if (!textOf(entity_id) || !textOf(uuid) || !ENTITY_TYPES.includes(Number(entity_type)) || !isKnown)
      return refuse(400, 'entity_id, uuid, entity_type and tag_id are required');
    state.community.reports.push({
      entityId: textOf(entity_id),
      entityType: Number(entity_type),
      uuid: textOf(uuid),
      tagId: Number(tag_id),
      reason: textOf(reason),
      reportedBy: member.uuid,
    });
    return give({});
  }),
};
