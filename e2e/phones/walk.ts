// Starts the code that Android phones and iPhones get, without a phone, and goes a viewer's main road. It runs in an
// engine that lacks what theirs lacks, over a made-up native half, and lies on a made-up screen.
import { execFile, spawn } from 'node:child_process';
import { join } from 'node:path';
import { setTimeout as wait } from 'node:timers/promises';
import { promisify } from 'node:util';
import { SEEDED_PASSWORD, seededLogins } from '../../dev-server/data/accounts.ts';
import { PLAYER_RECOVER_TIMEOUT } from '../../src/player/progress/playerTimes.ts';
import { reportHidden } from './hidden.ts';
import type { View } from './native/machine.ts';
import { findBundle, Phone, type System } from './Phone.ts';

const root = join(__dirname, '../..');
const port = process.env.PORT ?? '8190';
const origin = `http://localhost:${port}`;

const isVideo = ({ name }: View) => name === 'RCTVideo';
/**
 * Tells the film on the player's screen from other videos, such as the one in the community, by
 * the file's name. A video without an address doesn't match.
 */
const isFilm = (view: View) => isVideo(view) && /(film|city)\.(mpd|m3u8)/.test(view.props.src?.uri);
const untilGone = (phone: Phone, isOne: (view: View) => boolean) =>
  phone.until('its end', () => !phone.shown().some(isOne));

async function watch(phone: Phone, name: string) {
  await phone.press(name);
  await phone.until('the film', () => phone.shown().some(isFilm));
  // Pause stands among the controls, so seeing it proves that they are open, which the next step
  // builds on.
  await phone.press('Show or hide the controls');
  await phone.see('Pause');
}

async function leaveFilm(phone: Phone) {
  // The controls go by themselves.
  if (!phone.find('Go back')) await phone.press('Show or hide the controls');
  await phone.back();
  await untilGone(phone, isFilm);
}

/** Each ends where the next can begin. */
const steps: Record<string, (phone: Phone) => Promise<unknown>> = {
  async start(phone) {
    await phone.see('Trending now');
    const { run, all } = phone.native().modules;
    const { screen, trips } = phone;
    console.log(
      `${screen.system}: the start runs ${run.length} of ${all.length} modules and waits for ${trips} answers in turn`,
    );
    await untilGone(phone, isVideo);
    // Asked only after any video of the start has gone, so that one which took the sound for
    // itself is noticed.
    if (!phone.native().sound.isMusicOn) phone.report('the start ends the music that the viewer hears');
  },
  async 'the sign-in page'(phone) {
    // The first press leads to a page that offers both ways in, the second to the form. More than
    // one field means that the email and the password are both there.
    await phone.press('Sign in');
    await phone.see('Sign up');
    await phone.press('Sign in');
    await phone.until('the form', () => phone.fields().length > 1);
  },
  async 'signing in'(phone) {
    // In the order of the screen: the email first, then the password.
    const [email, password] = phone.fields();
    phone.type(email!, seededLogins.family.email);
    phone.type(password!, SEEDED_PASSWORD);
    await wait(100);
    await phone.press('Sign in');
    await phone.see('Anna');
    // The name on the screen doesn't prove that this request was sent, so it is waited for by
    // itself.
    await phone.until('the registration for messages', () =>
      phone.requests.includes('POST /api/users/device'),
    );
  },
  async 'saving a profile, which chooses it'(phone) {
    await phone.press('Manage profiles');
    // As long as the question stands, a press on the profile wouldn't lead to its editor.
    await phone.until('the way to their editors', () => !phone.find('Who is watching?'));
    await phone.press('Anna');
    // With no field yet `at(-1)` gives undefined, which keeps the wait going. The field found last
    // is the one to type into.
    phone.type(await phone.until('the field', () => phone.fields().at(-1)), 'Anna');
    // Raised before the press, so that Save has to be within reach above the keyboard.
    phone.moveKeyboard(300);
    // Once is enough, although the keyboard is still there.
    await phone.press('Save');
    await phone.see('Continue watching');
    phone.moveKeyboard(0);
  },
  async community(phone) {
    await phone.press(/^Community/);
    await phone.see(/^More options/);
  },
  async 'a menu and what it leads to'(phone) {
    await phone.press(/^More options/);
    await phone.press('Delete post');
    await phone.see('Delete post?');
  },
  async 'a film in the community'(phone) {
    // The question about deleting is still open from the step before. Cancelling closes it and
    // keeps the post.
    await phone.press(/^cancel$/i);
    await phone.scrollTo('a film', () => phone.shown().some(isVideo));
    const { ignoreSilentSwitch } = phone.shown().find(isVideo)!.props;
    const isIos = phone.screen.system === 'ios';
    if (isIos && ignoreSilentSwitch !== 'obey') phone.report('it plays aloud on a silent iPhone');
  },
  async details(phone) {
    await phone.press('Home');
    await phone.press('House of Vantar');
    await phone.see(/^Season/);
  },
  'a film': (phone) => watch(phone, '2. Snow on the Banners, Watch'),
  async 'its settings'(phone) {
    await phone.press('Picture settings');
    await phone.see('Fit to screen');
    await phone.press('Close');
  },
  'leaving it': leaveFilm,
  async search(phone) {
    await phone.press(/^Search/);
    const field = await phone.until('the field', () => phone.fields().at(-1));
    phone.type(field, 'northern');
    await phone.see(/^Northern Cup Final/);
  },
  async 'a live stream that was paused for long'(phone) {
    await phone.press(/^Northern Cup Final/);
    await watch(phone, 'Watch live');
    // Taken once and read again with each try below, so the native half has to change this same
    // object instead of replacing it.
    const { nowPlaying, fallBehind } = phone.native();
    await phone.until('its name on the lock screen', () => /^Northern/.test(nowPlaying.title));
    // A live stream has no end, so any length other than 0 is a fault.
    if (nowPlaying.duration) phone.report('the lock screen gives it a length');
    if (phone.screen.system === 'android') fallBehind(phone.shown().find(isFilm)!);
  },
  // The community's film is still there.
  'a small window': (phone) => phone.native().watchInSmallWindow(),
  async 'the small window again'(phone) {
    await phone.native().watchInSmallWindow();
    // Looking at once would prove little: the player gets its whole time for recovering first, and
    // the film must still be there after it.
    await wait(PLAYER_RECOVER_TIMEOUT);
    await phone.until('the film', () => phone.shown().some(isFilm));
  },
  'leaving the stream': leaveFilm,
};

/**
 * Goes the steps in the order in which they are written. Each relies on where the one before
 * ended, so an error that is thrown ends this phone's walk and becomes one more fault, together
 * with the texts on the screen. A fault that is only reported lets the walk go on.
 */
async function walk(system: System) {
  const phone = await Phone.start(system, origin);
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
  // A copy, so that what the app still reports afterwards doesn't change the result.
  return [...phone.faults];
}

const compilers: Partial<Record<NodeJS.Platform, string>> = {
  darwin: 'osx-bin/hermesc',
  linux: 'linux64-bin/hermesc',
  win32: 'win64-bin/hermesc.exe',
};

/** The phones' compiler knows less than Node. Once, because both systems have the same. */
async function compile() {
  // On any other platform the path ends at the folder, and starting it fails.
  const compiler = join(root, 'node_modules/hermes-compiler/hermesc', compilers[process.platform] ?? '');
  const output = join(root, '.cache/phones-code/app.hbc');
  // What counts is whether it succeeds: code that the compiler refuses makes this reject.
  await promisify(execFile)(compiler, ['-emit-binary', '-O0', '-w', '-out', output, findBundle('android')]);
}

/** With `--built` it starts at once: nobody asks it for the page. It ends with this process. */
async function startServer() {
  // A refused connection counts as not ready instead of throwing, so the same question serves
  // before the start and while waiting.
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
    // The exit code is null while the server runs. Without this check, one that ended early would
    // be waited for without end.
    if (server.exitCode !== null) throw new Error('The development server has not started');
    await wait(100);
  }
}

async function run() {
  await startServer();
  // Runs beside the walks and is awaited after them, so it adds little to the whole time.
  const compiling = compile();
  const uncaught = new Set<string>();
  // Without a listener Node would end the process at the first such rejection. The set keeps one
  // entry for a text that comes more than once, as from both phones.
  process.on('unhandledRejection', (reason) => {
    uncaught.add(`nobody caught: ${(reason as Error)?.stack ?? reason}`);
  });
  const faults = (await Promise.all([walk('android'), walk('ios')])).flat();
  faults.push(...uncaught);
  await compiling;
  for (const fault of faults) console.error(fault);
  // The apps would go on.
  process.exit(faults.length && 1);
}

// Comes here with what isn't a walk's own fault, such as a taken port, a server that didn't start
// or a compiler that failed.
run().catch((error) => {
  console.error(error);
  process.exit(1);
});
