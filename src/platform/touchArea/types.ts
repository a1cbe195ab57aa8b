/*
 * Derives the browser component's props from Pressable, so both sides accept the same.
 */
import type { ComponentProps } from 'react';
import type { Pressable } from 'react-native';

export type TouchAreaProps = ComponentProps<typeof Pressable>;
