/*
 * Makes this window a cast device that other pages find and steer over a BroadcastChannel.
 * receive() answers searches, starts and ends the one session and passes its commands to obey(),
 * which runs them on the Television and sends back an answer. The other way, report() updates the
 * window and sends position and status; the Television and the events of the <video> both trigger
 * it. The session variable decides whether anything about playback is sent.
 */
import {
  type FromTelevision,
  TELEVISION_CHANNEL,
  type TelevisionSession,
  type ToTelevision,
  televisionLock,
} from '../../src/platform/cast/televisionMessages.ts';
import { type CastDevice, IdleReason } from '../../src/platform/cast/types.ts';
import { Television } from './Television.ts';

/** What a <video> tells when it does something else than before. */
const CHANGES = ['play', 'pause', 'playing', 'waiting', 'canplay', 'seeking', 'seeked', 'volumechange'];

const find = (id: string) => document.getElementById(id)!;
const screen = find('screen');
const refusal = find('refusal') as HTMLSelectElement;

/**
 * From 0 to 65535, so that its two bytes fit the last two parts of the made-up address: 513 gives
 * 2 and 1.
 */
const number = Math.floor(Math.random() * 0x10000);
const device: CastDevice = {
  deviceId: `television-${number}`,
  friendlyName: new URLSearchParams(location.search).get('name') ?? 'Television',
  ipAddress: `10.0.${number >> 8}.${number & 0xff}`,
};

const channel = new BroadcastChannel(TELEVISION_CHANNEL);
const send = (message: FromTelevision) => channel.postMessage(message);
let television = new Television(screen, report);
let session: TelevisionSession | undefined;
let sessionCount = 0;
let lastStatus = '';
let lastSecond: number | undefined;

function announce() {
  send({ type: 'here', device, session });
  // Forgotten so that report() sends the status even if it is unchanged: whoever has just asked
  // doesn't know it yet.
  lastStatus = '';
  report();
}

function report() {
  const { status, position, isShowing, isMuted } = television;
  find('idle').hidden = isShowing;
  find('muted').hidden = !isMuted;
  find('hint').textContent = status?.playerState === 'loading' ? 'Loading …' : 'Ready to cast';
  // The window itself is up to date by now; without a session there is nobody to tell.
  if (!session) return;
  send({ type: 'position', sessionId: session.id, seconds: position });
  const text = JSON.stringify(status);
  // Many events leave the status as it was, so it goes out only when its JSON differs. The
  // position above is sent regardless.
  if (text === lastStatus) return;
  lastStatus = text;
  send({ type: 'status', sessionId: session.id, status });
}

function reportSecond() {
  const { position } = television;
  // "timeupdate" comes several times a second; 12.2 and 12.7 both give 12, and only the first is
  // sent. Undefined, for no film, passes through unfloored.
  const second = position && Math.floor(position);
  if (second === lastSecond || !session) return;
  lastSecond = second;
  send({ type: 'position', sessionId: session.id, seconds: position });
}

function changeSession(next?: TelevisionSession) {
  // First, so that the end of the film isn't told to whoever has left it.
  session = undefined;
  television.stop(IdleReason.CANCELLED);
  // A new one, so that the next session doesn't inherit the last title, its idle reason or the
  // volume.
  television = new Television(screen, report);
  session = next;
  announce();
}

async function obey(message: ToTelevision & { type: 'command' }) {
  const { sessionId, commandId, name, value } = message;
  let error: string | undefined;
  try {
    if (name === 'loadMedia' && refusal.value) throw new Error(refusal.value);
    // For loadMedia this waits until the film has loaded or failed. Other commands may be answered
    // meanwhile, so each answer carries its commandId.
    await television[name](value as never);
  } catch (failure) {
    error = (failure as Error).message;
  }
  send({ type: 'answer', sessionId, commandId, error });
}

function receive({ data }: MessageEvent<ToTelevision>) {
  if (data.type === 'find') announce();
  else if (data.type === 'start') {
    // Every television window hears this message. The one that is meant starts a session,
    // replacing one that runs.
    if (data.deviceId !== device.deviceId) return;
    sessionCount += 1;
    changeSession({ id: `${device.deviceId}/${sessionCount}`, phoneId: data.phoneId });
  } else if ('sessionId' in data && data.sessionId === session?.id) {
    if (data.type === 'command') void obey(data);
    else if (data.type === 'end') changeSession();
  }
}

document.title = device.friendlyName;
find('name').textContent = device.friendlyName;
find('stop').addEventListener('click', () => television.stop(IdleReason.CANCELLED));
// Media events don't bubble. Listening in the capture phase lets the screen hear them from any
// film put into it later.
for (const change of CHANGES) screen.addEventListener(change, report, true);
screen.addEventListener('timeupdate', reportSecond, true);
addEventListener('pagehide', () => send({ type: 'gone', deviceId: device.deviceId }));

report();
// It is held until the window closes, and before anybody can ask for it. Pages without https have no locks.
if (navigator.locks) navigator.locks.request(televisionLock(device.deviceId), live);
else live();

function live() {
  // Listening begins before the announcement, so that a reply to it isn't missed.
  channel.onmessage = receive;
  announce();
  // A lock lasts until the promise of its callback settles, and this one never does.
  return new Promise(() => {});
}
