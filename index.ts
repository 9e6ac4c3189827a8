import '@expo/metro-runtime';
import { registerRootComponent } from 'expo';
import { ILK_OKUNANLAR } from '@/shell/state/first-keys';
import { Root } from '@/start/root';
import { readAhead } from './src/platform/lifecycle/first-reads';
import './src/widget/register';

// Modules load when they are first used. This is all that happens when the phone starts the app only for a widget.
readAhead(ILK_OKUNANLAR);
registerRootComponent(Root);
