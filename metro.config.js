const { createHash } = require('node:crypto');
const { existsSync, mkdirSync, readFileSync, writeFileSync } = require('node:fs');
const path = require('node:path');
const { buildSync } = require('esbuild');
const { getDefaultConfig } = require('expo/metro-config');

const locate = (file) => path.join(__dirname, file);
const config = getDefaultConfig(__dirname);
const { resolver, serializer } = config;

/** Metro takes a library whole. This bundles what one of our files hands on of it, and nothing else. */
function bundleUsedPart(file) {
  const outfile = locate(`node_modules/.cache/${path.parse(file).name}.js`);
  const options = { entryPoints: [locate(file)], outfile, bundle: true, format: 'esm', write: false };
  const { text } = buildSync(options).outputFiles[0];
  mkdirSync(path.dirname(outfile), { recursive: true });
  // A file that is only written again would reload the pages of running servers.
  if (!existsSync(outfile) || readFileSync(outfile, 'utf8') !== text) writeFileSync(outfile, text);
  return outfile;
}

const identityLibrary = bundleUsedPart('src/platform/identity/firebase.ts');

/** What the browser loads in place of a file that is asked for. */
function findReplacement(name, from) {
  if (name === './firebase' && from === locate('src/platform/identity/index.web.ts')) return identityLibrary;
  // Only for the entry: packages that ask for this one need more of it.
  if (name === 'expo' && from === locate('index.ts')) return locate('web/expo.js');
  if (name === 'react-native-svg') return locate('web/svg.js');
  // react-native-web's own setNativeProps does nothing; this one brings it back.
  if (/^\..*\/setPlatformMethods\/index\.js$/.test(name)) return locate('web/hostMethods.js');
}

// Without "module", some packages come twice: once for `import` and once for `require`.
resolver.unstable_conditionsByPlatform.web = ['browser', 'module'];
resolver.resolveRequest = (context, name, platform) => {
  if (platform !== 'web') return context.resolveRequest(context, name, platform);
  const filePath = findReplacement(name, context.originModulePath);
  if (filePath) return { type: 'sourceFile', filePath };
  const isUnlisted = /^react-native-web\/dist\/(index|.*(DOMStyle|preprocess))$/.test(name);
  return context.resolveRequest(context, isUnlisted ? `${name}.js` : name, platform);
};

/**
 * Code that several later screens share would be loaded before the first page. This way it comes with the first
 * code that is loaded on demand.
 */
function postponeSharedCode(files) {
  const find = (name) => files.find(({ filename, type }) => type === 'js' && filename.includes(name));
  const shared = find('/__common-');
  const runtime = find('/__expo-metro-runtime-');
  if (!shared || !runtime) return;
  shared.metadata.isAsync = true;
  runtime.source += `
{let load;Object.defineProperty(globalThis,'__loadBundleAsync',{get:()=>load,set(loadOne){
load=(file)=>Promise.all(['/${shared.filename}',file].map(loadOne))}})}`;
  // Browsers keep files by their names, so a changed one needs another.
  const { filename } = runtime;
  const hash = createHash('md5').update(runtime.source).digest('hex');
  runtime.filename = filename.replace(/\w+\.js$/, `${hash}.js`);
  for (const { metadata } of files) {
    metadata.requires = metadata.requires?.map((name) => (name === filename ? runtime.filename : name));
  }
}

const serialize = serializer.customSerializer;
serializer.customSerializer = async (...input) => {
  const output = await serialize(...input);
  if (output.artifacts) postponeSharedCode(output.artifacts);
  return output;
};

module.exports = config;
