import '@expo/metro-runtime';
import { registerRootComponent } from 'expo';
import { AppRoot } from '@/app/AppRoot';
import { serveBackgroundMessages } from '@/app/push/serveMessages';

serveBackgroundMessages();
registerRootComponent(AppRoot);
