import { Pressable, View } from 'react-native';
import type { TouchAreaProps } from './types';

/** In browsers a button isn't selected but pressed, or screen readers keep silent about it. */
function toPressed({ accessibilityRole, accessibilityState }: TouchAreaProps) {
  if (accessibilityRole !== 'button' || accessibilityState?.selected === undefined) return undefined;
  const { selected, ...others } = accessibilityState;
  return { accessibilityState: others, 'aria-pressed': selected };
}

/** The browser's pressable knows no `hitSlop`: an invisible view reaches beyond it and passes its presses up. */
export function TouchArea({ hitSlop, children, ...given }: TouchAreaProps) {
  const props = { ...given, ...toPressed(given) };
  if (!hitSlop) return <Pressable {...props}>{children}</Pressable>;

  const isEven = typeof hitSlop === 'number';
  const beyond = {
    position: 'absolute',
    top: -(isEven ? hitSlop : (hitSlop.top ?? 0)),
    right: -(isEven ? hitSlop : (hitSlop.right ?? 0)),
    bottom: -(isEven ? hitSlop : (hitSlop.bottom ?? 0)),
    left: -(isEven ? hitSlop : (hitSlop.left ?? 0)),
  } as const;
  return (
    <Pressable {...props}>
      {(state) => (
        <>
          <View style={beyond} />
          {typeof children === 'function' ? children(state) : children}
        </>
      )}
    </Pressable>
  );
}
