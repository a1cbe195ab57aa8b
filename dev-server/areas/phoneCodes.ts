import { refuse } from '../refuse.ts';
import type { Routes } from '../types.ts';
import { customToken } from './users.ts';

/** Numbers of this country get their codes from a service of its own; the identity provider sends all others. */
const OWN_SERVICE = '+48';
const CODE_LENGTH = 6;

export const publicRoutes: Routes = {
  'GET /provider/otp/provider': ({ query }, { origin }) => {
    const phoneNumber = query.get('phoneNumber');
    if (!phoneNumber) return refuse(400, 'phone_number_required');
    if (!phoneNumber.startsWith(OWN_SERVICE)) return { body: {} };
    return {
      body: { next: `${origin}/api/provider/otp/generate?phoneNumber=${encodeURIComponent(phoneNumber)}` },
    };
  },

  'POST /provider/otp/generate': ({ query }, { origin }) => {
    const phoneNumber = query.get('phoneNumber') ?? '';
    return {
      body: { next: `${origin}/api/provider/otp/verify?phoneNumber=${encodeURIComponent(phoneNumber)}` },
    };
  },

  // No message is ever sent: the code is the end of the number itself.
  'POST /provider/otp/verify': ({ query }, { now }) => {
    const phoneNumber = query.get('phoneNumber') ?? '';
    if (phoneNumber.length <= CODE_LENGTH || query.get('otp') !== phoneNumber.slice(-CODE_LENGTH)) {
      return refuse(400, 'error/invalid_mtalkz_otp_verification');
    }
    const claims = { phone_number: phoneNumber };
    return { body: { customToken: customToken(`phone-${phoneNumber.slice(1)}`, claims, now()) } };
  },
};
