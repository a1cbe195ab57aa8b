/*
 * Answers a request for the preview of a typed address: it completes and checks the address, then
 * wraps what `previewOf` knows of it.
 */
import type { Routes } from '../types.ts';
import { giveAddresses, toLocal } from './addresses.ts';
import { forMember, give, refuse } from './answers.ts';
import { previewOf } from './previewOf.ts';

export const routes: Routes = {
  'GET /helper/url': forMember((_, { query }, { origin }) => {
    const typed = query.get('url') ?? '';
    const address = /^https?:\/\//i.test(typed) ? typed : `https://${typed}`;
    // By the rules of the net nothing is ever there.
    if (!URL.canParse(address) || new URL(address).hostname.endsWith('.invalid'))
      return refuse(400, 'No page was found');
    return give({ og_tags: giveAddresses(previewOf(toLocal(address, origin)), origin) });
  }),
};
