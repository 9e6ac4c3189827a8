import { SafeAreaProvider } from 'react-native-safe-area-context';

/** Around all screens. In a browser the router takes it that there are no edges. */
export const Edges = SafeAreaProvider;
