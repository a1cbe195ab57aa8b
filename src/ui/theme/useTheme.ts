import { createContext, useContext } from 'react';
import type { ImageStyle, TextStyle, ViewStyle } from 'react-native';
import type { AppTheme } from './AppTheme';

export const ThemeContext = createContext<AppTheme | undefined>(undefined);

export const useTheme = () => useContext(ThemeContext);

type Styles<T> = { [Name in keyof T]: ViewStyle | TextStyle | ImageStyle };

/**
 * Checks a record of styles and hands it back. Factories use it in place of StyleSheet.create,
 * which would register a new set of rules at every render.
 */
// biome-ignore lint/suspicious/noExplicitAny: the same trick as StyleSheet.create, else literals widen to string
export const createStyles = <T extends Styles<T> | Styles<any>>(styles: T & Styles<any>): T => styles;

export function useThemedStyles<Result>(factory: (theme: AppTheme | undefined) => Result): Result;
export function useThemedStyles<Result, Props>(
  factory: (theme: AppTheme | undefined, props: Props) => Result,
  props: Props,
): Result;
export function useThemedStyles<Result, Props>(
  factory: (theme: AppTheme | undefined, props?: Props) => Result,
  props?: Props,
) {
  return factory(useTheme(), props);
}
