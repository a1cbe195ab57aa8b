/*
 * Loads the theme and hands it to the tree through a context. Until the settings arrive it shows
 * the stored theme, if there is one, and then the one from the settings. Readers must cope with
 * undefined, which they get until a theme has loaded.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { APP_THEME_STORAGE_KEY } from '@/common/constants';
import type { ThemeSettings } from '@/core/settings/records';
import { selectAppTheme } from '@/core/settings/selectors';
import { parseJson } from '@/core/store/parseJson';
import { prepareFace } from '@/platform/fonts';
import { storage } from '@/platform/storage';
import { type AppTheme, processTheme, restoreTheme } from './AppTheme';
import { ThemeContext } from './useTheme';

async function loadTheme(settingsTheme?: ThemeSettings) {
  const stored = await storage.getItem(APP_THEME_STORAGE_KEY);
  if (!settingsTheme) return restoreTheme(parseJson<Partial<AppTheme>>(stored));
  const theme = processTheme(settingsTheme);
  // Only an empty storage is written to, so the first theme stays. The write isn't awaited and its
  // failure is ignored, so the theme is shown either way.
  if (!stored) storage.setItem(APP_THEME_STORAGE_KEY, JSON.stringify(theme)).catch(() => undefined);
  return theme;
}

export function ThemeProvider({ children }: { children?: ReactNode }) {
  const settingsTheme = useSelector(selectAppTheme);
  const [theme, setTheme] = useState<AppTheme>();

  useEffect(() => {
    // A load that gives nothing or fails leaves the current theme in place.
    loadTheme(settingsTheme).then(
      (loaded) => loaded && setTheme(loaded),
      () => undefined,
    );
  }, [settingsTheme]);

  const heading = theme?.fonts.bold.fontFamily;
  useEffect(() => {
    if (heading) prepareFace(heading);
  }, [heading]);

  return <ThemeContext value={theme}>{children}</ThemeContext>;
}
