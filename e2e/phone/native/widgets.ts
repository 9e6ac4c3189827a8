// Android's home screen: the widgets that lie on it, and what it was last given to draw for each.
import type { WidgetNode } from '../../widget/tree';
import type { Play } from '../engine/modules';

export interface Placed {
  widgetId: number;
  widgetName: string;
  width: number;
  height: number;
}

export class HomeScreen {
  readonly widgets: Placed[] = [];
  readonly drawn = new Map<number, WidgetNode>();
  /** The headless tasks that the app has called finished. */
  readonly finished = new Set<number>();

  place(widgetName: string, width: number, height: number): Placed {
    const widget = { widgetId: this.widgets.length + 1, widgetName, width, height };
    this.widgets.push(widget);
    return widget;
  }
}

export const play: Play = ({ os, device }) => {
  const home = device.use(HomeScreen);
  if (os !== 'android') return {};
  return {
    turbo: {
      AndroidWidget: {
        getWidgetInfo: async (name: string) => home.widgets.filter(({ widgetName }) => widgetName === name),
        drawWidgetById({ light }: { light: WidgetNode }, _name: string, id: number) {
          home.drawn.set(id, JSON.parse(JSON.stringify(light)));
        },
      },
      HeadlessJsTaskSupport: { notifyTaskFinished: (id: number) => void home.finished.add(id) },
    },
  };
};
