import type { WidgetTaskHandler } from 'react-native-android-widget';

/** Being built: no widget is declared yet, so nothing has to be drawn. */
export const widgetTaskHandler: WidgetTaskHandler = async () => undefined;
