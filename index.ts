import '@expo/metro-runtime';
import { registerRootComponent } from 'expo';
import { Root } from './src/root';
import { hazirlan } from './src/shell/first-board';
import './src/widget/register';

// Modules load when they are first used: this starts before anything of the screens is there.
hazirlan();
registerRootComponent(Root);
