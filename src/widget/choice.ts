// The products that the user wants on the gold widget. None means those that suit its size.
import { storedJson } from '@/platform/stored';
import { siraliSecim, type WidgetUrunu } from './products';

const stored = storedJson('tavu_widget_urunleri', (json) => siraliSecim(Array.isArray(json) ? json : []));

/** Never fails. It waits for the writes that were asked for before it. */
export const widgetSecimOku = (): Promise<WidgetUrunu[]> => stored.read().catch(() => []);

export const widgetSecimYaz = (kodlar: readonly string[]): Promise<void> => stored.write(siraliSecim(kodlar));
