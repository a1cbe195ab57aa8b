// In a browser the page draws SVG itself, so the library's own half of it isn't loaded there.
import { unstable_createElement as createElement } from 'react-native';

const element = (name) => (props) => createElement(name, props);

export default element('svg');
export const Path = element('path');
export const Circle = element('circle');
