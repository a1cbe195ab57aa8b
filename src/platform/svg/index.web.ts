import type { ComponentType, SVGProps } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { unstable_createElement as createElement } from 'react-native-web';

type Shape<Element> = ComponentType<
  Omit<SVGProps<Element>, 'ref' | 'style'> & { style?: StyleProp<ViewStyle> }
>;

const shape = (name: string) => (props: object) => createElement(name, props);

/** In a row a browser would shrink it before a long text. */
const firm = { flexShrink: 0 };

/** The browser draws by itself what the phones' library would need 12 kB for. */
export const Svg: Shape<SVGSVGElement> = ({ style, ...props }) =>
  createElement('svg', { ...props, style: [firm, style] });
export const Path: Shape<SVGPathElement> = shape('path');
export const Circle: Shape<SVGCircleElement> = shape('circle');
