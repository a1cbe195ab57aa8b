/*
 * Serves what a client asks about members: their own state and rights, the community's settings,
 * changes to their profile, and lists of others. The lists are built from `community.members` on
 * each request, and people leave here in the form that `toUser` gives them. A profile change is
 * written to the member object itself.
 */
import { fold } from '../catalogue/search.ts';
import type { Routes } from '../types.ts';
import { toLocal } from './addresses.ts';
import { bodyOf, forMember, give, pageOf, refuse, textOf } from './answers.ts';
import { toUser } from './toUser.ts';

const MANAGER = 1;
const MEMBER = 4;

const rights = [
  { id: 1, state: 9, title: 'Create posts', is_selected: true },
  { id: 2, state: 10, title: 'Comment and reply', is_selected: true },
];

/** The community's own words for things, and its largest files in kB. */
const configurations = [
  {
    type: 'feed_metadata',
    value: { post: 'post', comment: 'comment', like_entity_variable: { entity_name: 'like' } },
  },
  { type: 'media_limits', value: { max_image_size: 10_000, max_video_size: 100_000 } },
];

export const routes: Routes = {
  'GET /community/member/state': forMember((member, _, { origin }) =>
    give({
      member: { ...toUser(member, origin), state: member.isManager ? MANAGER : MEMBER },
      member_rights: rights,
    }),
  ),

  'GET /community/configurations': forMember(() => give({ community_configurations: configurations })),

  'PUT /community/member/profile': forMember((member, request, { origin }) => {
    const { name, user_name, image_url, user_unique_id } = bodyOf(request);
    // Leaving out `user_unique_id` means the member's own profile.
    if (user_unique_id && user_unique_id !== member.uuid) return refuse(403, 'This is somebody else');
    // `name` wins over `user_name`. When both are empty the old name stays, so a profile can't
    // lose its name here.
    const given = textOf(name) || textOf(user_name);
    if (given) member.name = given;
    // A missing `image_url` keeps the present picture.
    if (typeof image_url === 'string') member.imageUrl = toLocal(image_url, origin);
    return give({ member: toUser(member, origin) });
  }),

  /** Those whose names have a part that begins like this. */
  'GET /community/tag': forMember((_, { query }, { state: { community }, origin }) => {
    const wanted = fold(query.get('search_name') ?? '').trim();
    // The space before both sides ties the match to the start of a word: `oa` finds "red oak",
    // `ak` doesn't. An empty search leaves a single space, which matches everybody.
    // `Object.values` makes a new array, so sorting it leaves the stored members as they are.
    const found = Object.values(community.members)
      .filter(({ name }) => ` ${fold(name)}`.includes(` ${wanted}`))
      .sort((a, b) => a.name.localeCompare(b.name));
    return give({ members: pageOf(found, query).map((member) => toUser(member, origin)) });
  }),

  'GET /community/member': forMember((_, { query }, { state: { community }, origin }) => {
    const members = Object.values(community.members);
    // The total counts all members, not just those on this page.
    return give({
      members: pageOf(members, query).map((member) => toUser(member, origin)),
      total_members: members.length,
    });
  }),
};
