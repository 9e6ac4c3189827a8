import type { WidgetTaskHandlerProps } from 'react-native-android-widget';

// Android starts the app without a screen to redraw a widget. The handler loads then, and only then; a phone that
// cannot have widgets starts the app as usual.
try {
  const { registerWidgetTaskHandler } =
    require('react-native-android-widget') as typeof import('react-native-android-widget');
  registerWidgetTaskHandler(async (event: WidgetTaskHandlerProps) => {
    const { widgetTaskHandler } = require('./widget-task-handler') as typeof import('./widget-task-handler');
    await widgetTaskHandler(event);
  });
} catch (error) {
  console.warn('Home-screen widgets are not available', error);
}
