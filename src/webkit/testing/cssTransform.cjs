/**
 * For tests a class is called what it is called in its file. Asking for one that isn't there fails, because on a page
 * it would only be missing.
 */
module.exports = {
  process(source) {
    const names = source.match(/(?<=\.)[a-z][\w-]*/gi) ?? [];
    const classes = JSON.stringify(Object.fromEntries(names.map((name) => [name, name])));
    return {
      code: `
        exports.__esModule = true;
        exports.default = new Proxy(${classes}, {
          get(classes, name) {
            if (name in classes) return classes[name];
            throw new Error('The style sheet has no class "' + String(name) + '"');
          },
        });`,
    };
  },
};
