/*
 * Lists the members with whom the community starts, and derives from this one list the type of
 * their names, their order, their uuids and the records that the community keeps. A member's key
 * is the root of it: uuidOf and the address of the portrait are built from it, and its place in
 * the list gives the numeric id. The looks are not copied into the records, which carry just an
 * address for the picture.
 */
import type { Looks } from '../../artwork/people/portrait.ts';
import type { Member } from '../records.ts';

/**
 * An entry as it is written by hand. The id, the uuid of most members and the imageUrl are left
 * out, because seedMembers works them out.
 */
interface SeededMember extends Pick<Member, 'name' | 'customTitle' | 'isManager'> {
  /** Of the profile, for those who can sign in here. */
  uuid?: string;
  looks: Looks;
}

/**
 * One palette for all members. The seven colours from here to night serve both as clothes and as
 * ground: lake is the ground for anna and the clothes of lucja.
 */
const ember = '#d9481c';
const amber = '#ffb454';
const lake = '#2f6f73';
const dusk = '#4b3f72';
const plum = '#8f2d6b';
const moss = '#3f7d4e';
const night = '#27415f';
/**
 * The six tones from here to dark are those used for skin.
 */
const fair = '#f6cfb0';
const light = '#fbdcc4';
const tan = '#e3ab82';
const brown = '#b97a50';
const deep = '#7d4a2d';
const dark = '#5c3521';
/**
 * The six from here to grey are those used for hair.
 */
const black = '#1d1b22';
const chestnut = '#5a3320';
const hazel = '#8f5a2c';
const blond = '#d9a441';
const red = '#b4472a';
const grey = '#c9c6c4';

/** Twelve who write, the two of the seeded family first, and others who read, like and vote. */
export const members = {
  anna: {
    uuid: 'profile-anna',
    name: 'Anna',
    customTitle: 'Host',
    isManager: true,
    looks: { skin: fair, hair: chestnut, style: 'waves', clothes: ember, ground: lake },
  },
  marek: {
    uuid: 'profile-marek',
    name: 'Marek',
    looks: { skin: light, hair: hazel, style: 'quiff', clothes: night, ground: amber, beard: 'short' },
  },
  ines: {
    name: 'Ines Duarte',
    customTitle: 'Critic',
    looks: { skin: tan, hair: black, style: 'bob', clothes: amber, ground: plum, glasses: 'round' },
  },
  samuel: {
    name: 'Samuel Okafor',
    customTitle: 'Projectionist',
    looks: { skin: dark, hair: black, style: 'short', clothes: moss, ground: amber, beard: 'full' },
  },
  lucja: {
    name: 'Łucja Zawadzka',
    looks: { skin: light, hair: red, style: 'plait', clothes: lake, ground: night },
  },
  priya: {
    name: 'Priya Raman',
    looks: { skin: brown, hair: black, style: 'long', clothes: plum, ground: amber },
  },
  oskar: {
    name: 'Oskar Lindgren',
    looks: {
      skin: fair,
      hair: blond,
      style: 'beanie',
      hat: moss,
      clothes: night,
      ground: ember,
      beard: 'full',
    },
  },
  zofia: {
    name: 'Zofia Brandt',
    looks: { skin: fair, hair: grey, style: 'bun', clothes: dusk, ground: moss, glasses: 'square' },
  },
  joe: {
    name: 'Joe Maddox',
    looks: { skin: tan, hair: grey, style: 'short', clothes: ember, ground: night, beard: 'moustache' },
  },
  hana: {
    name: 'Hana Sato',
    looks: { skin: light, hair: black, style: 'bun', clothes: moss, ground: plum },
  },
  amira: {
    name: 'Amira Haddad',
    looks: { skin: tan, hair: chestnut, style: 'scarf', hat: amber, clothes: lake, ground: dusk },
  },
  tomasz: {
    name: 'Tomasz Wilk',
    looks: { skin: fair, hair: chestnut, style: 'curly', clothes: plum, ground: lake, glasses: 'round' },
  },
  ben: { name: 'Ben Archer', looks: { skin: fair, hair: red, style: 'short', clothes: lake, ground: dusk } },
  clara: {
    name: 'Clara Voss',
    looks: { skin: light, hair: blond, style: 'long', clothes: night, ground: ember },
  },
  dev: {
    name: 'Dev Malhotra',
    looks: { skin: brown, hair: black, style: 'quiff', clothes: ember, ground: moss },
  },
  elif: {
    name: 'Elif Kaya',
    looks: { skin: tan, hair: chestnut, style: 'waves', clothes: dusk, ground: amber },
  },
  finn: {
    name: 'Finn O’Hara',
    looks: { skin: light, hair: red, style: 'curly', clothes: moss, ground: night },
  },
  greta: {
    name: 'Greta Nilsen',
    looks: { skin: fair, hair: grey, style: 'bob', clothes: plum, ground: lake },
  },
  hugo: {
    name: 'Hugo Marchetti',
    looks: { skin: tan, hair: black, style: 'bald', clothes: amber, ground: plum },
  },
  iga: {
    name: 'Iga Nowicka',
    looks: { skin: light, hair: hazel, style: 'bun', clothes: ember, ground: night },
  },
  jonas: {
    name: 'Jonas Weber',
    looks: { skin: fair, hair: hazel, style: 'short', clothes: dusk, ground: ember },
  },
  kemi: {
    name: 'Kemi Adebayo',
    looks: { skin: deep, hair: black, style: 'afro', clothes: amber, ground: lake },
  },
  leo: {
    name: 'Leo Fontaine',
    looks: { skin: brown, hair: chestnut, style: 'curly', clothes: night, ground: moss },
  },
  maja: {
    name: 'Maja Petrović',
    looks: { skin: fair, hair: black, style: 'bob', clothes: lake, ground: amber },
  },
  noor: {
    name: 'Noor Rahman',
    looks: { skin: brown, hair: black, style: 'scarf', hat: lake, clothes: plum, ground: ember },
  },
  olive: {
    name: 'Olive Tran',
    looks: { skin: light, hair: black, style: 'plait', clothes: amber, ground: dusk },
  },
  pavel: {
    name: 'Pavel Dvořák',
    looks: { skin: fair, hair: blond, style: 'quiff', clothes: moss, ground: plum },
  },
  rosa: {
    name: 'Rosa Jiménez',
    looks: { skin: tan, hair: hazel, style: 'waves', clothes: ember, ground: night },
  },
} satisfies Record<string, SeededMember>;

/**
 * Because members is checked with "satisfies", its keys stay literal, and a misspelt name in a
 * seeded post or comment fails to compile.
 */
export type MemberName = keyof typeof members;

/**
 * In the order in which they are written above. Seeding takes voters and likers from this list by
 * their place, so moving or adding a member changes who votes and who likes.
 */
export const memberNames = Object.keys(members) as MemberName[];

/**
 * Gives the uuid under which a member is stored: "profile-anna" for anna, who has one of her own,
 * and "member-ines" for ines, who has none.
 */
export const uuidOf = (name: MemberName) => {
  // The wider type is needed to read uuid at all, as most entries have no such property in their
  // own narrow types.
  const member: SeededMember = members[name];
  return member.uuid ?? `member-${name}`;
};

/**
 * Makes new records on each call, keyed by uuid and not by the short name, so whoever looks up a
 * member has to go through uuidOf first.
 */
export function seedMembers(): Record<string, Member> {
  const entries = Object.entries<SeededMember>(members).map(
    ([key, { name, customTitle, isManager }], index) => {
      // Object.entries gives keys as plain strings; the cast is right because they come from
      // members itself.
      const uuid = uuidOf(key as MemberName);
      const imageUrl = `/images/community/portraits/${key}`;
      // Ids count from 1 in the order of the list: anna is 1, marek 2, ines 3. Without a
      // customTitle or isManager in the entry, the record holds undefined there.
      return [uuid, { id: index + 1, uuid, name, imageUrl, customTitle, isManager }];
    },
  );
  return Object.fromEntries(entries);
}
