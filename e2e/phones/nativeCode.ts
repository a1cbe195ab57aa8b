// What phones' apps know of their libraries, read from the libraries' own native code.
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Machine } from './native/machine.ts';

type System = Machine['system'];

const root = join(__dirname, '../..');
const foldersIn = (folder: string) => readdirSync(join(root, folder)).map((name) => `${folder}/${name}`);
const packages = foldersIn('node_modules').flatMap((name) => (/\/@/.test(name) ? foldersIn(name) : name));

const readCode = (folder: string, files = /\.(kt|java|swift|mm?)$/) =>
  readdirSync(join(root, folder), { recursive: true, encoding: 'utf8' })
    .filter((name) => files.test(name))
    .map((name) => readFileSync(join(root, folder, name), 'utf8'))
    .join('\n');

const findNames = (code: string, names: RegExp) =>
  [...code.matchAll(names)].map((match) => match.slice(1).find(Boolean)!);

/** Modules and what they can do: in Expo's as texts and classes, in others as functions or in macros. */
const DECLARED =
  /"(\w+)"|(?:Class|MODULE|METHOD) ?\(\s*(?:RCT)?(\w+)|(?:@implementation|\bfun|\bpublic \w+) (\w+)|^[-+] ?\([^)]+\) ?(\w+)/gm;

/** React Native describes its own in JavaScript. */
const OWN_FILES = /(^|\/)Native\w+\.js$/;
const OWN = /<Spec>\(\s*'(\w+)'|^ {2}\+(\w+)\??:/gm;

/** Tells for a module which names there are in the library that has it. */
export function readLibraries(system: System) {
  const folders = [...packages, ...foldersIn('modules')].flatMap((library) =>
    (system === 'ios' ? ['ios', 'apple'] : ['android']).map((folder) => `${library}/${folder}`),
  );
  const libraries = [
    findNames(readCode('node_modules/react-native/src/private', OWN_FILES), OWN),
    ...folders
      .filter((folder) => existsSync(join(root, folder)))
      .map((folder) => findNames(readCode(folder), DECLARED)),
  ].map((names) => new Set(names));
  return (module: string) => libraries.find((names) => names.has(module));
}

/** The libraries whose views the walk looks at. */
const views: Record<string, string> = {
  RCTVideo: 'react-native-video',
  ExpoImage: 'expo-image',
  ExpoLinearGradient: 'expo-linear-gradient',
};

const DECLARE_PROPS = /(Manager|Module|Emitter)\.(kt|swift|m)$/;
const PROPS = /\bPROP_\w+ =\s+"(\w+)"|\bProp\("(\w+)"|VIEW_PROPERTY\((\w+)|"(on[A-Z]\w+)"/g;

/** The props and events that the native half of a view takes. */
export const readProps = (system: System, view: string) =>
  views[view] ? findNames(readCode(`node_modules/${views[view]}/${system}`, DECLARE_PROPS), PROPS) : [];
