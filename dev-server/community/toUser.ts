import type { Context } from '../types.ts';
import { toAddress } from './addresses.ts';
import type { Member } from './records.ts';

/** Stands for the author of a post without a name, to everybody but the author. */
export const ANONYMOUS = 'cx-anonymous-user';

export function toUser({ id, uuid, name, imageUrl, customTitle }: Member, origin: string) {
  return {
    id,
    uuid,
    user_unique_id: uuid,
    name,
    image_url: toAddress(imageUrl, origin),
    custom_title: customTitle,
    is_guest: false,
    sdk_client_info: { community: 1, user: id, uuid, user_unique_id: uuid },
  };
}

/** The members that an answer names, by their uuid. */
export function usersOf(uuids: string[], { state, origin }: Context) {
  const nobody = { id: 0, uuid: ANONYMOUS, name: 'Anonymous', imageUrl: '' };
  const { members } = state.community;
  const named = [...new Set(uuids)]
    .map((uuid) => (uuid === ANONYMOUS ? nobody : members[uuid]))
    .filter((member) => member !== undefined);
  return Object.fromEntries(named.map((member) => [member.uuid, toUser(member, origin)]));
}
