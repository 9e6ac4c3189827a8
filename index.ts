import '@expo/metro-runtime';
import { registerRootComponent } from 'expo';
import { ILK_OKUNANLAR } from '@/shell/start/first-keys';
import { readAhead } from './src/platform/lifecycle/first-reads';
import { Root } from './src/root';
import './src/widget/register';

// Modules load when they are first used. This is all that happens when the phone starts the app only for a widget.
readAhead(ILK_OKUNANLAR);
registerRootComponent(Root);
