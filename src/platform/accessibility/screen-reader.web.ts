/** A browser doesn't tell, and react-native-web's guess, always "on", would hold everything still. */
export const useScreenReader = (): boolean => false;
