const { readFileSync } = require('node:fs');
const path = require('node:path');

/** Jest can't load code on demand: there `import()` reads the file at once and only answers later. */
const importAtOnce = ({ template }) => ({
  visitor: {
    Import({ parentPath }) {
      const [file] = parentPath.node.arguments;
      parentPath.replaceWith(template.expression.ast`Promise.resolve().then(() => require(${file}))`);
    },
  },
});

/** Packages whose index does nothing but name what their other files hold. */
const collections = [
  'react-i18next',
  '@react-navigation/bottom-tabs',
  '@react-navigation/core',
  '@react-navigation/elements',
  '@react-navigation/native',
  '@react-navigation/native-stack',
  '@react-navigation/routers',
];

function findIndex(name) {
  const description = require.resolve(`${name}/package.json`);
  const { module, main } = require(description);
  return path.join(path.dirname(description), module ?? main);
}

/** Where a name that an index hands on comes from, and what it is called there. */
function findExport(index, name) {
  const code = readFileSync(index, 'utf8');
  const locate = (source) =>
    collections.includes(source) ? findIndex(source) : path.join(path.dirname(index), source);
  for (const [, names, source] of code.matchAll(/^export \{(.*)\}(?: from ['"](.*)['"])?/gm)) {
    const parts = names.split(',').map((part) => part.trim().split(' as '));
    const [original] = parts.find((part) => part.at(-1) === name) ?? [];
    if (original) return source ? { file: locate(source), original } : { file: index, original: name };
  }
  for (const [, source] of code.matchAll(/^export \* from ['"](.*)['"]/gm)) {
    const found = findExport(locate(source), name);
    if (found) return found;
  }
}

/** A bundle holds whole files: asked by way of its index, a package would be in it with everything it has. */
const importSingleFiles = ({ types }) => ({
  visitor: {
    ImportDeclaration(place, { filename }) {
      const { source, specifiers } = place.node;
      if (!collections.includes(source.value)) return;
      place.node.specifiers = specifiers.filter((specifier) => {
        const found = specifier.imported && findExport(findIndex(source.value), specifier.imported.name);
        if (!found) return true;
        const file = path.relative(path.dirname(filename), found.file);
        const own = types.importSpecifier(specifier.local, types.identifier(found.original));
        place.insertBefore(
          types.importDeclaration([own], types.stringLiteral(file.startsWith('.') ? file : `./${file}`)),
        );
        return false;
      });
      if (specifiers.length > 0 && place.node.specifiers.length === 0) place.remove();
    },
  },
});

module.exports = (api) => {
  const isForBrowser = api.caller((caller) => caller?.platform === 'web');
  return {
    presets: ['babel-preset-expo'],
    plugins: [api.env('test') && importAtOnce, isForBrowser && importSingleFiles].filter(Boolean),
  };
};
