import '@expo/metro-runtime';
import { registerRootComponent } from 'expo';
import { ILK_OKUNANLAR } from '@/shell/state/first-keys';
import { Root } from '@/start/root';
import { readAhead } from './src/platform/lifecycle/first-reads';
import { begin } from './src/platform/lifecycle/first-screen';
import './src/widget/register';

// The router only asks whether two names are equal, for which the engine would load a whole language's alphabet. Turkish
// order is `core/text/turkish`.
String.prototype.localeCompare = function (other) {
  return this < other ? -1 : this > other ? 1 : 0;
};

// Modules load when they are first used. This is all that happens when the phone starts the app only for a widget.
readAhead(ILK_OKUNANLAR);
begin(() => registerRootComponent(Root));
