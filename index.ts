import '@expo/metro-runtime';
import { registerRootComponent } from 'expo';
import { readAhead } from './src/platform/first-reads';
import { Root } from './src/root';
import { ILK_OKUNANLAR } from './src/shell/first-keys';
import './src/widget/register';

// Modules load when they are first used. This is all that happens when the phone starts the app only for a widget.
readAhead(ILK_OKUNANLAR);
registerRootComponent(Root);
