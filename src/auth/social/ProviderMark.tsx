/*
 * Draws a social provider's sign as a vector picture. A table keyed by provider holds the coloured
 * shapes, and the component lays them into one view box of 24 by 24, so the same shapes serve at
 * different sizes. The table's type asks for an entry per member of the provider type, so a new
 * provider doesn't compile until it has its shapes here.
 */
import type { SocialProvider } from '@/platform/socialSignIn/types';
import { Path, Svg } from '@/platform/svg';

interface ProviderMarkProps {
  provider: SocialProvider;
  /**
   * Used for both width and height. At 28, one unit of the grid is drawn 28 / 24, or about 1.17,
   * wide.
   */
  size: number;
}

/** On a grid of 24, in the colours that their owners ask for on a white ground. */
const marks: Record<SocialProvider, { color: string; path: string }[]> = {
  GOOGLE: [
    {
      color: '#4285f4',
      path: 'M22.56 12.25c0-.78-.07-1.53-.2-2.25H12v4.26h5.92a5.06 5.06 0 0 1-2.2 3.32v2.77h3.57c2.08-1.92 3.27-4.74 3.27-8.1z',
    },
    {
      color: '#34a853',
      path: 'M12 23c2.97 0 5.46-.98 7.28-2.66l-3.57-2.77c-.98.66-2.23 1.06-3.71 1.06-2.86 0-5.29-1.93-6.16-4.53H2.18v2.84A11 11 0 0 0 12 23z',
    },
    {
      color: '#fbbc05',
      path: 'M5.84 14.1a6.6 6.6 0 0 1 0-4.2V7.06H2.18a11 11 0 0 0 0 9.88z',
    },
    {
      color: '#ea4335',
      path: 'M12 5.38c1.62 0 3.06.56 4.21 1.64l3.15-3.15A11 11 0 0 0 2.18 7.06L5.84 9.9C6.71 7.3 9.14 5.38 12 5.38z',
    },
  ],
  FACEBOOK: [
    {
      color: '#1877f2',
      path: 'M24 12a12 12 0 1 0-13.88 11.85v-8.38H7.08V12h3.04V9.36c0-3 1.8-4.67 4.54-4.67 1.31 0 2.68.24 2.68.24v2.95h-1.5c-1.5 0-1.97.92-1.97 1.87V12h3.33l-.53 3.47h-2.8v8.38A12 12 0 0 0 24 12z',
    },
  ],
  APPLE: [
    {
      color: '#000000',
      path: 'M12.15 6.9c-.95 0-2.41-1.08-3.96-1.04A5.85 5.85 0 0 0 3.23 8.87c-2.12 3.68-.55 9.1 1.52 12.09 1.01 1.45 2.2 3.09 3.79 3.04 1.52-.07 2.09-.99 3.93-.99 1.83 0 2.35.99 3.96.95 1.64-.03 2.68-1.48 3.68-2.95a12.3 12.3 0 0 0 1.66-3.41 5.33 5.33 0 0 1-3.22-4.86 5.44 5.44 0 0 1 2.6-4.56 5.59 5.59 0 0 0-4.39-2.38c-2-.15-3.67 1.1-4.61 1.1zm3.38-3.07A5.3 5.3 0 0 0 16.78 0a5.4 5.4 0 0 0-3.54 1.82 5 5 0 0 0-1.27 3.71 4.5 4.5 0 0 0 3.56-1.7z',
    },
  ],
};

/**
 * The colour doubles as the React key, so two shapes of one mark must not share a colour. The
 * picture itself is hidden from screen readers, which leaves the spoken name to the button around
 * it.
 */
export const ProviderMark = ({ provider, size }: ProviderMarkProps) => (
  <Svg width={size} height={size} viewBox="0 0 24 24" aria-hidden>
    {marks[provider].map(({ color, path }) => (
      <Path key={color} d={path} fill={color} />
    ))}
  </Svg>
);
