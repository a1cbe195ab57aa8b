/*
 * Starts the app: the logo and background messages are seen to before the root component is
 * registered.
 */
import '@expo/metro-runtime';
import { registerRootComponent } from 'expo';
import { AppRoot } from '@/app/AppRoot';
import { serveBackgroundMessages } from '@/app/push/serveMessages';
import { keepLogo } from '@/platform/splash';

keepLogo();
serveBackgroundMessages();
registerRootComponent(AppRoot);
