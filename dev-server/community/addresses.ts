/**
 * Rewrites the addresses within an attachment's metadata, dropping this server's origin for
 * keeping and putting it back for an answer. Addresses elsewhere pass both ways unchanged.
 */
type Meta = Record<string, unknown>;

const ADDRESSES = ['url', 'thumbnail_url', 'cover_image_url', 'image'];

/**
 * Gives a new object and leaves the stored one as it was. Of nested values only `og_tags` is
 * searched; others are passed on untouched.
 */
function change(meta: Meta, each: (address: string) => string): Meta {
  const entries = Object.entries(meta).map(([name, value]) => {
    if (name === 'og_tags' && typeof value === 'object' && value) return [name, change(value as Meta, each)];
    return [name, ADDRESSES.includes(name) && typeof value === 'string' ? each(value) : value];
  });
  return Object.fromEntries(entries);
}

/** Addresses of this server are kept without their origin, since not every viewer comes by the same one. */
export const toLocal = (address: string, origin: string) =>
  address.startsWith(`${origin}/`) ? address.slice(origin.length) : address;

export const toAddress = (address: string, origin: string) =>
  address.startsWith('/') ? origin + address : address;

export const keepAddresses = (meta: Meta, origin: string) =>
  change(meta, (address) => toLocal(address, origin));
export const giveAddresses = (meta: Meta, origin: string) =>
  change(meta, (address) => toAddress(address, origin));
