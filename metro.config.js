const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// react-native-web's own setNativeProps does nothing; web/hostMethods.js brings it back.
config.resolver.resolveRequest = (context, name, platform) => {
  if (platform === 'web') {
    if (name === 'react-native-svg') return { type: 'sourceFile', filePath: `${__dirname}/web/svg.js` };
    if (/^\..*\/setPlatformMethods\/index\.js$/.test(name)) {
      return { type: 'sourceFile', filePath: `${__dirname}/web/hostMethods.js` };
    }
    if (/^react-native-web\/dist\/(index|.*(DOMStyle|preprocess))$/.test(name)) {
      return context.resolveRequest(context, `${name}.js`, platform);
    }
  }
  return context.resolveRequest(context, name, platform);
};

module.exports = config;
