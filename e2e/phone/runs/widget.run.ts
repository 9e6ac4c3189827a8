import { textNodes, textsOf } from '../../widget/tree';
import { Network } from '../native/network';
import { Settings } from '../native/system';
import { HomeScreen, type Placed } from '../native/widgets';
import type { Phone } from '../phone';
import { expect, test } from '../test';

test.skip(({ os }) => os !== 'android', 'Only Android has widgets');

let tasks = 0;

/** Sends an event of the host, waits for the task's end, and gives what it drew. */
async function send(phone: Phone, widget: Placed, widgetAction = 'WIDGET_UPDATE') {
  const home = phone.use(HomeScreen);
  const { realm } = phone.app;
  const id = ++tasks;
  home.drawn.delete(widget.widgetId);
  realm.enter(() =>
    realm.context.RN$AppRegistry.startHeadlessTask(
      id,
      'RNWidgetBackgroundTask',
      realm.own({ ...widget, widgetAction }),
    ),
  );
  await phone.until(() => home.finished.has(id), 'the end of the task');
  return home.drawn.get(widget.widgetId)!;
}

test("both widgets draw the chamber's prices, and the stored ones as old when it is gone", async ({
  phone,
  chamber,
}) => {
  chamber.world.prices.fiyatYayinla({ CEYREK: { buy: 10_500, sell: 10_800 } });
  phone.storage.tavu_tema = 'acik';
  phone.use(Settings).colorScheme = 'dark';
  const home = phone.use(HomeScreen);
  const gold = home.place('FiyatWidget', 220, 180);
  const rates = home.place('DovizWidget', 219, 100);
  phone.launch(undefined, { screens: false });

  const fresh = await send(phone, gold, 'WIDGET_ADDED');
  expect(fresh.props.clickAction).toBe('OPEN_APP');
  expect(textsOf(fresh).slice(0, 5)).toEqual([
    'TOLVAZ ALTIN',
    expect.stringMatching(/^\d\d:\d\d$/),
    'ALIŞ',
    'SATIŞ',
    '24 AYAR',
  ]);
  expect(textsOf(fresh).slice(-3)).toEqual(['ÇEYREK', '10.500', '10.800 ₺']);
  expect(textNodes(fresh)[0]?.props.color).toBe('#efe9e1');
  expect(textNodes(fresh).filter(({ props }) => props.allowFontScaling)).toEqual([]);
  const narrow = await send(phone, rates, 'WIDGET_RESIZED');
  expect(narrow.props).toMatchObject({
    clickAction: 'OPEN_URI',
    clickActionData: { uri: 'tavumobil:///?sekme=doviz' },
  });
  const rate = expect.stringMatching(/^\d+,\d{3}$/);
  expect(textsOf(narrow).slice(-9)).toEqual(['USD', rate, rate, 'EUR', rate, rate, 'GÜMÜŞ', rate, rate]);
  for (const action of ['WIDGET_CLICK', 'WIDGET_DELETED'])
    expect(await send(phone, gold, action)).toBeUndefined();
  // Nothing else of the app has woken up.
  expect(phone.calls.all.filter(({ name }) => /SecureStore|Notification|Linking/.test(name))).toEqual([]);
  expect(phone.use(Network).sent).toHaveLength(2);

  const stored = phone.storage.tavu_widget_fiyat_son;
  chamber.world.ariza('/api/prices', { tur: 'html' });
  expect(textsOf(await send(phone, gold))).toContain('10.800 ₺');
  phone.use(Network).goOffline();
  phone.launch(undefined, { screens: false });
  const old = textsOf(await send(phone, gold));
  expect(old.slice(1, 3)).toEqual([
    expect.stringMatching(/ · eski$/),
    expect.stringMatching(/^SON FİYAT · \d\d:\d\d$/),
  ]);
  expect(old.at(-1)).toBe('10.800 ₺');
  expect(phone.storage.tavu_widget_fiyat_son).toBe(stored);
  expect(textsOf(await send(phone, rates))[2]).toBe('SON KUR');

  phone.calls.fail('RNCAsyncStorage.multiGet');
  expect(textsOf(await send(phone, gold))).toEqual(['TOLVAZ ALTIN', '—', 'ALIŞ', 'SATIŞ']);
});

test('the gold widgets show the newest choice of the tab, though an older redraw ends later', async ({
  phone,
}) => {
  const home = phone.use(HomeScreen);
  const [wide, narrow] = [home.place('FiyatWidget', 300, 180), home.place('FiyatWidget', 180, 156)];
  home.place('DovizWidget', 300, 180);
  const names = ({ widgetId }: Placed) =>
    textsOf(home.drawn.get(widgetId)!).filter((_, i) => i >= 4 && i % 3 === 1);
  await phone.start('/ayarlar');
  await phone.press(/^Ana ekran widget'ı/);
  await phone.sees('Hiçbiri seçili değil');
  const release = phone.calls.hang('AndroidWidget.getWidgetInfo', { times: 1 });
  await phone.press('24 AYAR 1 GRAM');
  await phone.until(() => phone.calls.to('AndroidWidget.getWidgetInfo').length);
  await phone.press('ATA');
  await phone.until(() => home.drawn.size === 2);
  release();
  await phone.until(() => phone.calls.to('AndroidWidget.drawWidgetById').length === 4);
  expect([names(wide), names(narrow), home.drawn.size]).toEqual([
    ['ATA', '24 AYAR 1 GRAM'],
    ['ATA', 'GRAM'],
    2,
  ]);

  phone.calls.fail('RNCAsyncStorage.multiSet', { with: 'tavu_widget_urunleri' });
  await phone.press('YARIM');
  await phone.settle();
  expect(phone.calls.to('AndroidWidget.drawWidgetById')).toHaveLength(4);
  phone.launch(undefined, { screens: false });
  await send(phone, wide);
  expect(names(wide)).toEqual(['ATA', '24 AYAR 1 GRAM']);
});
