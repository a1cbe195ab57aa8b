import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { ChromecastControllerPresenceProvider } from '@/core/presence/ChromecastControllerPresenceProvider';
import { PlayerPresenceProvider } from '@/core/presence/PlayerPresenceProvider';
import '@/core/translation/i18n';
import { initMetrics } from '@/core/errors/initMetrics';
import { DialogHost } from '@/platform/dialog';
import { ErrorBoundary } from '@/ui/shell/ErrorBoundary';
import { ThemeProvider } from '@/ui/theme/ThemeProvider';
import { App } from './App';
import { createStore } from './store';

// First, to hear of whatever fails from here on.
initMetrics();
// Nobody imports it, but without the export an edit runs this file again in the open page, with an empty store.
export const store = createStore();

export function AppRoot() {
  return (
    <Provider store={store}>
      <ThemeProvider>
        <SafeAreaProvider initialMetrics={initialWindowMetrics}>
          <ChromecastControllerPresenceProvider>
            <PlayerPresenceProvider>
              <ErrorBoundary>
                <App />
              </ErrorBoundary>
              <ErrorBoundary fallback={null}>
                <DialogHost />
              </ErrorBoundary>
            </PlayerPresenceProvider>
          </ChromecastControllerPresenceProvider>
        </SafeAreaProvider>
      </ThemeProvider>
    </Provider>
  );
}
