import '@expo/metro-runtime';
import { registerRootComponent } from 'expo';
import { AppRoot } from '@/app/AppRoot';

registerRootComponent(AppRoot);
