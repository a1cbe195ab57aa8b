/*
 * Builds the community's answers and reads its requests. Routes wrapped in `forMember` get a
 * member for certain, and the readers turn a value of the wrong type into an empty one, so routes
 * check for emptiness alone.
 */
import type { Answer, Context, Request, Route } from '../types.ts';
import type { Member } from './records.ts';

/** The service's envelope. Some calls answer without `data`. */
export const give = (data?: unknown): Answer => ({ body: { success: true, data } });

export const refuse = (status: number, message: string): Answer => ({
  status,
  body: { success: false, error_message: message },
});

type MemberRoute = (member: Member, request: Request, context: Context) => Answer;

export const forMember =
  (route: MemberRoute): Route =>
  (request, context) =>
    request.viewer.member
      ? route(request.viewer.member, request, context)
      : refuse(401, 'Your session has ended');

export const bodyOf = ({ body }: Request) =>
  (typeof body === 'object' && body !== null ? body : {}) as Record<string, unknown>;

export const textOf = (value: unknown) => (typeof value === 'string' ? value : '');

export const idsOf = (value: unknown) => (Array.isArray(value) ? value.map(String) : []);

const LARGEST_PAGE = 100;

/** The piece of a list that a call asks for; pages count from 1. */
export function pageOf<Item>(items: Item[], query: URLSearchParams): Item[] {
  // A missing, unreadable or zero size becomes 10, and more than 100 becomes 100. Page 3 with a
  // size of 20 gives the items at 40 to 59; a page past the end is empty.
  const size = Math.min(Number(query.get('page_size')) || 10, LARGEST_PAGE);
  const page = Math.max(Number(query.get('page')) || 1, 1);
  return items.slice((page - 1) * size, page * size);
}
