/*
 * Gives a DOM node the library's platform methods, plus a style-only setNativeProps.
 */
import toDom from 'react-native-web/dist/exports/StyleSheet/compiler/createReactDOMStyle.js';
import preprocess from 'react-native-web/dist/exports/StyleSheet/preprocess.js';
import addMethods from 'react-native-web/dist/modules/setPlatformMethods/index.js';

export default function setPlatformMethods(node) {
  addMethods(node);
  // Merges into the inline styles, so keys left out keep their values; a missing style changes
  // nothing.
  if (node) node.setNativeProps = ({ style }) => Object.assign(node.style, style && toDom(preprocess(style)));
}
