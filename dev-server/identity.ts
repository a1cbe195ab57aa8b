import type { IncomingMessage, ServerResponse } from 'node:http';
import { SEEDED_PASSWORD, type SeededLogin, seededLogins } from './data/accounts.ts';
import type { Identity } from './types.ts';

export const IDENTITY_PROJECT = 'demo-app';

/** What we use of the emulator's own store. */
interface EmulatedProject {
  createUserWithLocalId(uid: string, fields: Record<string, unknown>): unknown;
  updateUserByLocalId(uid: string, fields: Record<string, unknown>): unknown;
  oobs: Map<string, { email: string; requestType: string; oobLink: string }>;
  verificationCodes: Map<string, { phoneNumber: string; code: string }>;
}

const SALT = 'salt';

function seed(project: EmulatedProject) {
  for (const { uid, email, disabled = false, isNew = false } of Object.values<SeededLogin>(seededLogins)) {
    project.createUserWithLocalId(uid, {
      email,
      emailVerified: true,
      disabled,
      salt: SALT,
      passwordHash: `fakeHash:salt=${SALT}:password=${SEEDED_PASSWORD}`,
      customAttributes: JSON.stringify(isNew ? {} : { userVerified: true, authProvider: 'EMAIL_PASSWORD' }),
    });
  }
  return project;
}

/**
 * The identity provider's own emulator, inside this process: started by its command line it takes longer, wants a port
 * and leaves log files. Accounts are written straight into its store, without the mark that ends their older sessions,
 * so that whoever is signed in stays so when the server starts again.
 */
export async function startIdentity() {
  const { createApp } = require('firebase-tools/lib/emulator/auth/server');
  const { AgentProjectState } = require('firebase-tools/lib/emulator/auth/state');
  const projects = new Map<string, EmulatedProject>();
  const project = () => projects.get(IDENTITY_PROJECT);
  const restart = () => projects.set(IDENTITY_PROJECT, seed(new AgentProjectState(IDENTITY_PROJECT)));
  restart();

  const identity: Identity = {
    storeClaims(uid, claims) {
      project()?.updateUserByLocalId(uid, { customAttributes: JSON.stringify(claims) });
    },
    disable(uid) {
      project()?.updateUserByLocalId(uid, { disabled: true });
    },
    revoke(uid) {
      project()?.updateUserByLocalId(uid, { validSince: String(Math.floor(Date.now() / 1000)) });
    },
    reset: restart,
  };
  const app: (request: IncomingMessage, response: ServerResponse) => void = await createApp(
    IDENTITY_PROJECT,
    undefined,
    projects,
  );

  function printNewestMail() {
    const mail = [...(project()?.oobs.values() ?? [])].at(-1);
    if (mail?.requestType !== 'PASSWORD_RESET') return;
    console.log(`Mail to ${mail.email}. Open with a new password at its end:\n${mail.oobLink}&newPassword=`);
  }

  function printNewestCode() {
    const message = [...(project()?.verificationCodes.values() ?? [])].at(-1);
    if (message) console.log(`Text message to ${message.phoneNumber}: ${message.code}`);
  }

  return {
    identity,
    handle(request: IncomingMessage, response: ServerResponse) {
      response.on('finish', () => {
        if (response.statusCode !== 200) return;
        // The emulator has translated what phones ask for: they have other names for it.
        const { url = '' } = request;
        if (url.includes(':sendOobCode')) printNewestMail();
        if (url.includes(':sendVerificationCode')) printNewestCode();
      });
      app(request, response);
    },
  };
}
