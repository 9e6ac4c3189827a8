// Runs without a screen and without the app's state: it follows the phone's colours, not the app's theme.
// The choice is read last, after the slow request: whichever drawing comes last shows the newest one.
import { requestWidgetUpdate, type WidgetTaskHandler } from 'react-native-android-widget';
import { phoneIsDark } from '@/platform/screen/color-scheme';
import { widgetSecimOku } from './choice';
import { altinVerisi, dovizVerisi } from './last-answer';
import { ALTIN_WIDGET, altinWidget, DOVIZ_WIDGET, dovizWidget } from './widgets';

/** A tap is carried out by the host itself. */
const DRAWN_FOR = ['WIDGET_ADDED', 'WIDGET_UPDATE', 'WIDGET_RESIZED'];

export const widgetTaskHandler: WidgetTaskHandler = async ({ widgetInfo, widgetAction, renderWidget }) => {
  if (!DRAWN_FOR.includes(widgetAction)) return;
  const koyu = phoneIsDark();
  if (widgetInfo.widgetName === DOVIZ_WIDGET)
    return renderWidget(dovizWidget(await dovizVerisi(), widgetInfo, koyu));
  const veri = await altinVerisi();
  renderWidget(altinWidget(veri, await widgetSecimOku(), widgetInfo, koyu));
};

/** Redraws every gold widget on the home screen; without any prices they stay as they are. Never fails. */
export async function widgetTazele(): Promise<void> {
  const koyu = phoneIsDark();
  const veri = await altinVerisi();
  if (veri.fiyatlar.length === 0) return;
  await requestWidgetUpdate({
    widgetName: ALTIN_WIDGET,
    renderWidget: async (size) => altinWidget(veri, await widgetSecimOku(), size, koyu),
  }).catch(() => undefined);
}
