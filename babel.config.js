/** Jest can't load code on demand: there `import()` reads the file at once and only answers later. */
const importAtOnce = ({ template }) => ({
  visitor: {
    Import({ parentPath }) {
      const [file] = parentPath.node.arguments;
      parentPath.replaceWith(template.expression.ast`Promise.resolve().then(() => require(${file}))`);
    },
  },
});

module.exports = (api) => ({
  presets: ['babel-preset-expo'],
  plugins: api.env('test') ? [importAtOnce] : [],
});
