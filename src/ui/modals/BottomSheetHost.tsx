/*
 * Holds the one bottom sheet that lies over its children and offers the functions to fill, open
 * and close it through a context. Opening and closing only flip `isExpanded`; an effect then
 * animates the position and the backdrop. `isVisible` follows with a delay on closing, so that the
 * sheet can be seen while it slides out. Content and backdrop are set separately from opening.
 */
import { type ReactNode, useEffect, useMemo, useRef, useState } from 'react';
import { Animated, Pressable, View } from 'react-native';
import { useCovering } from '@/platform/doubleTap';
import { BottomSheetContext } from './bottomSheetContext';

/**
 * How far below the bottom edge the sheet rests: one up to 500 high has slid out fully before it
 * is hidden.
 */
const HIDDEN_POSITION = -500;
const fill = { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 } as const;

export function BottomSheetHost({ children }: { children?: ReactNode }) {
  const [backdrop, setBackdrop] = useState(false);
  const [content, setContent] = useState<ReactNode>();
  const [isExpanded, setIsExpanded] = useState(false);
  const [isVisible, setIsVisible] = useState(false);
  // Follows `isExpanded`, so the covering ends when closing begins and not when the animation is
  // over.
  useCovering(isExpanded);
  // A ref, because a new handler changes nothing on the screen; the press reads whichever is
  // current.
  const onBackdropPressed = useRef(() => {});
  const position = useRef(new Animated.Value(HIDDEN_POSITION)).current;
  const opacity = useRef(new Animated.Value(0)).current;

  useEffect(() => {
    // Shown before the slide in begins, or the movement would run on a view with `display:
    // 'none'`.
    if (isExpanded) setIsVisible(true);
    const duration = isExpanded ? 400 : 200;
    const toPosition = isExpanded ? 0 : HIDDEN_POSITION;
    // The native driver can't animate layout properties such as `bottom`, so this one runs in
    // JavaScript; the opacity below can use it.
    Animated.timing(position, { toValue: toPosition, duration, useNativeDriver: false }).start();
    Animated.timing(opacity, { toValue: isExpanded ? 1 : 0, duration, useNativeDriver: true }).start(
      // A sheet reopened while it closes stays visible, with its backdrop.
      ({ finished }) => finished && !isExpanded && setIsVisible(false),
    );
  }, [isExpanded, position, opacity]);

  // Built once: state setters and the ref never change, so an empty dependency list is enough. The
  // effects of `BottomSheet` rely on this.
  const operations = useMemo(
    () => ({
      setBackdrop,
      // Empty content is ignored and the last one stays, so a sheet whose content goes away as it
      // closes doesn't slide out blank.
      setContent: (next?: ReactNode) => next && setContent(next),
      setOnBackdropPressed: (handler: () => void) => {
        onBackdropPressed.current = handler;
      },
      expand: () => setIsExpanded(true),
      close: () => setIsExpanded(false),
    }),
    [],
  );
  // Changes with `backdrop` alone. If content were part of it, each `setContent` would render the
  // sheets that read the context, and an inline `render` would then set it again without end.
  const handle = useMemo(() => ({ backdrop, ...operations }), [backdrop, operations]);

  return (
    <BottomSheetContext value={handle}>
      <View style={{ flex: 1, overflow: 'hidden' }}>
        {children}
        {isVisible && backdrop && (
          <Pressable
            accessible={false}
            tabIndex={-1}
            style={fill}
            testID="BottomSheet__Backdrop"
            onPress={() => onBackdropPressed.current()}
          >
            <Animated.View style={[fill, { backgroundColor: 'rgba(0, 0, 0, 0.8)', opacity }]} />
          </Pressable>
        )}
        <Animated.View
          style={{
            position: 'absolute',
            left: 0,
            right: 0,
            bottom: position,
            display: isVisible ? 'flex' : 'none',
          }}
        >
          {content}
        </Animated.View>
      </View>
    </BottomSheetContext>
  );
}
