import type { WidgetVerisi } from '@/widget/prices';
import type { Screen } from '../screen-list';
import { homeScreen, widgetHtml } from '../widget/likeness';
import { currencies, gold } from '../widget/samples';

/** The smallest, the tightest of the wide ones, the usual one, and a tall one, the tightest with long names. */
const SIZES = [
  { width: 180, height: 156 },
  { width: 220, height: 156 },
  { width: 300, height: 180 },
  { width: 260, height: 284 },
];

const daysAgo = (days: number) => new Date(Date.now() - days * 86_400_000).toISOString();
const NO_DATA = { fiyatlar: [], saat: '—' };

/** The app has no page for them: any page of the chamber's is drawn over. */
const screen = (kind: 'altin' | 'doviz', state: string, veri: WidgetVerisi): Screen => ({
  name: `widget-${kind}-${state}`,
  path: '/gizlilik.html',
  shows: 'KVKK',
  async after({ page }) {
    const dark = await page.evaluate(() => matchMedia('(prefers-color-scheme: dark)').matches);
    const widgets = SIZES.map((size) => widgetHtml(kind, veri, size, dark));
    // The chamber's pages allow no font from elsewhere.
    await page.goto('about:blank');
    await page.setContent(homeScreen(widgets, dark ? '#0e1620' : '#8fa6b8'));
    await page.evaluate(async () => void (await document.fonts.load('bold 12px Cinzel_700Bold')));
    const cut = await page.evaluate(() =>
      Array.from(document.querySelectorAll<HTMLElement>('.TextWidget'))
        // Only the status line may be cut.
        .filter(({ style }) => style.textOverflow === '' || style.fontSize !== '8px')
        .filter((text) => text.scrollWidth > text.clientWidth)
        .map((text) => text.textContent),
    );
    if (cut.length > 0) throw new Error(`Cut: ${cut.join(', ')}`);
  },
});

export const screens: Screen[] = [
  screen('altin', 'taze', gold()),
  screen('altin', 'eski', gold({ eski: true, updatedAt: daysAgo(3) })),
  screen('altin', 'kapali', gold({ yayin: { durum: 'kapali', kapanis: daysAgo(0) } })),
  screen('altin', 'bos', NO_DATA),
  screen('doviz', 'taze', currencies()),
  screen('doviz', 'eski', currencies({ eski: true, updatedAt: daysAgo(1) })),
  screen('doviz', 'elle', currencies({ elle: { EURTRY: { at: daysAgo(4) } } })),
  screen('doviz', 'bos', NO_DATA),
];
