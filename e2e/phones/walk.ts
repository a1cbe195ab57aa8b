// Starts the code that Android phones and iPhones get, without a phone, and goes a viewer's main road. It runs in an
// engine that lacks what theirs lacks, over a made-up native half, and lies on a made-up screen.
import { execFile, spawn } from 'node:child_process';
import { join } from 'node:path';
import { setTimeout as wait } from 'node:timers/promises';
import { promisify } from 'node:util';
import { SEEDED_PASSWORD, seededLogins } from '../../dev-server/data/accounts.ts';
import { reportHidden } from './hidden.ts';
import type { View } from './native/machine.ts';
import { findBundle, Phone, type System } from './Phone.ts';

const root = join(__dirname, '../..');
const port = process.env.PORT ?? '8190';
const origin = `http://localhost:${port}`;

const isVideo = ({ name }: View) => name === 'RCTVideo';
const isFilm = (view: View) => isVideo(view) && /film\.(mpd|m3u8)/.test(view.props.src?.uri);

/** Each ends where the next can begin. */
const steps: Record<string, (phone: Phone) => Promise<unknown>> = {
  async start(phone) {
    await phone.see('Trending now');
    const { run, all } = phone.native().modules;
    const { screen, trips } = phone;
    console.log(
      `${screen.system}: the start runs ${run.length} of ${all.length} modules and waits for ${trips} answers in turn`,
    );
    await phone.until('the end of the start film', () => !phone.shown().some(isVideo));
  },
  async 'the sign-in page'(phone) {
    await phone.press('Sign in');
    await phone.see('Sign up');
    await phone.press('Sign in');
    await phone.until('the form', () => phone.fields().length > 1);
  },
  async 'signing in'(phone) {
    const [email, password] = phone.fields();
    phone.type(email!, seededLogins.family.email);
    phone.type(password!, SEEDED_PASSWORD);
    await wait(100);
    await phone.press('Sign in');
    await phone.see('Anna');
  },
  async 'saving a profile, which chooses it'(phone) {
    await phone.press('Manage profiles');
    await phone.until('the way to their editors', () => !phone.find('Who is watching?'));
    await phone.press('Anna');
    phone.type(await phone.until('the field', () => phone.fields().at(-1)), 'Anna');
    phone.moveKeyboard(300);
    // Once is enough, although the keyboard is still there.
    await phone.press('Save');
    await phone.see('Continue watching');
    phone.moveKeyboard(0);
  },
  async details(phone) {
    await phone.press('House of Vantar');
    await phone.see(/^Season/);
  },
  async 'a film'(phone) {
    await phone.press(/^(Watch S|Resume|Watch$)/);
    await phone.until('the film', () => phone.shown().some(isFilm));
  },
  async 'its controls'(phone) {
    await phone.press('Show or hide the controls');
    await phone.see('Pause');
  },
  async 'its settings'(phone) {
    await phone.press('Picture settings');
    await phone.see('Fit to screen');
  },
  async 'leaving it'(phone) {
    await phone.press('Close');
    await phone.press('Show or hide the controls');
    await phone.see('Pause');
    await phone.back();
    await phone.until("the film's end", () => !phone.shown().some(isFilm));
  },
  async search(phone) {
    await phone.press(/^Search/);
    const field = await phone.until('the field', () => phone.fields().at(-1));
    phone.type(field, 'ferry');
    await phone.see('The Last Ferry North');
  },
  async community(phone) {
    await phone.press(/^Community/);
    await phone.see('More options');
  },
  async 'a menu and what it leads to'(phone) {
    await phone.press('More options');
    await phone.press('Delete post');
    await phone.see('Delete post?');
  },
};

async function walk(system: System) {
  const phone = await Phone.start(system, origin);
  const reportRejection = (reason: unknown) =>
    phone.report(`nobody caught: ${(reason as Error)?.stack ?? reason}`);
  process.on('unhandledRejection', reportRejection);
  try {
    for (const [step, run] of Object.entries(steps)) {
      phone.step = step;
      await run(phone);
      await reportHidden(phone);
    }
    phone.step = 'loading what lies beside the road';
    phone.native().loadAll();
  } catch (error) {
    const texts = phone.shown().filter(({ name }) => name === 'RCTText');
    phone.report(`${(error as Error).message}. The screen says: ${texts.map(phone.textOf).join(' | ')}`);
  }
  phone.isOn = false;
  process.off('unhandledRejection', reportRejection);
  return [...phone.faults];
}

const compilers: Partial<Record<NodeJS.Platform, string>> = {
  darwin: 'osx-bin/hermesc',
  linux: 'linux64-bin/hermesc',
  win32: 'win64-bin/hermesc.exe',
};

/** The phones' compiler knows less than Node. Once, because both systems have the same. */
async function compile() {
  const compiler = join(root, 'node_modules/hermes-compiler/hermesc', compilers[process.platform] ?? '');
  const output = join(root, '.cache/phones-code/app.hbc');
  await promisify(execFile)(compiler, ['-emit-binary', '-O0', '-w', '-out', output, findBundle('android')]);
}

/** With `--built` it starts at once: nobody asks it for the page. It ends with this process. */
async function startServer() {
  const isReady = () =>
    fetch(`${origin}/settings.js`).then(
      ({ ok }) => ok,
      () => false,
    );
  // The walk would go on with somebody else's.
  if (await isReady()) throw new Error(`Port ${port} is taken. Choose another one with PORT.`);

  const preloaded = ['./dev-server/http/endWithParent.cjs', 'tsx/cjs'].flatMap((file) => ['--require', file]);
  const server = spawn(process.execPath, [...preloaded, 'dev-server/server.ts', '--built'], {
    cwd: root,
    env: { ...process.env, PORT: port },
    stdio: ['ignore', 'ignore', 'inherit', 'ipc'],
  });
  while (!(await isReady())) {
    if (server.exitCode !== null) throw new Error('The development server has not started');
    await wait(100);
  }
}

async function run() {
  await startServer();
  const compiling = compile();
  const faults = [...(await walk('android')), ...(await walk('ios'))];
  await compiling;
  for (const fault of faults) console.error(fault);
  // The apps would go on.
  process.exit(faults.length && 1);
}

run().catch((error) => {
  console.error(error);
  process.exit(1);
});
