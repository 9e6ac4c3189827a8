import { storyFeed, storyGroup } from '../fixtures';
import { createPlayer } from './player';
import { linkKind, neZaman, playlist, startPosition } from './playlist';
import { createTouches } from './touches';

const feed = storyFeed(storyGroup(1, { id: 'a' }, { id: 'b' }), storyGroup(2), storyGroup(3, { id: 'c' }));
const rings = playlist(feed, [{ anahtar: 'ozet', tur: 'ozet' }, ...feed.gruplar]);
const wait = (ms: number) => jest.advanceTimersByTime(ms);
const at = (pageY = 0, pageX = 0) => ({ pageX, pageY });

function play(ring = 0, page = 0) {
  const player = createPlayer(rings, { ring, page });
  const screen = { follow: jest.fn(), springBack: jest.fn(), close: jest.fn() };
  const touches = createTouches(player, screen);
  const shown = () => rings[player.position.get().ring]?.sayfalar[player.position.get().page]?.id;
  function press(turn: () => void, ms = 0, lifted = at()) {
    touches.zonePressed();
    wait(ms);
    touches.zoneLifted(lifted, turn);
  }
  /** The page stays for just so long. */
  function lasts(ms: number) {
    const before = shown();
    wait(ms - 1);
    expect(shown()).toBe(before);
    wait(1);
    expect(shown()).not.toBe(before);
  }
  player.devam();
  return { player, touches, screen, shown, press, lasts };
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('plays ring after ring, leaves out the empty one, and ends once', () => {
  const { player, shown, lasts } = play();
  for (const ms of [8000, 6000, 6000]) lasts(ms);
  expect([shown(), player.ended.get()]).toEqual(['c', false]);
  wait(6000);
  expect(player.ended.get()).toBe(true);
  const again = jest.fn();
  player.leave(again);
  player.devam();
  expect([again.mock.calls.length, jest.getTimerCount()]).toEqual([0, 0]);
});

test('a page runs from when its photo is there, and after a while without it', () => {
  const pages = storyFeed(
    storyGroup(1, { id: 'a', gorsel: 'a.jpg' }, { id: 'b', gorsel: 'b.jpg' }, { id: 'c' }),
  );
  const player = createPlayer(playlist(pages, pages.gruplar), { ring: 0, page: 0 });
  const page = () => player.position.get().page;
  player.devam();
  wait(2000);
  player.fotoGeldi();
  wait(5999);
  expect([page(), player.progress() > 0.99]).toEqual([0, true]);
  wait(1);
  player.durdur();
  player.fotoGeldi();
  wait(60_000);
  expect([page(), player.progress()]).toEqual([1, 0]);
  player.devam();
  wait(5999);
  expect(page()).toBe(1);
  wait(1);
  expect(page()).toBe(2);
});

test('a tap back leads to the last page of the ring before, from its start', () => {
  const { player, shown, press, lasts } = play(2);
  wait(3000);
  press(player.oncekiSayfa);
  expect(shown()).toBe('b');
  lasts(6000);
});

test('after a tap that turns no page only the rest of the page is left', () => {
  const { player, press, lasts } = play();
  wait(6000);
  press(player.oncekiSayfa);
  lasts(2000);
});

test.each([
  [2780, 3000],
  [5770, 300],
])('a hold begun after %d ms is no tap, and leaves %d ms', (before, rest) => {
  const { player, press, lasts } = play(1);
  wait(before);
  press(player.sonrakiSayfa, 60_000);
  lasts(rest);
});

test('a swipe upwards or sideways is neither a tap nor a drag', () => {
  const { player, touches, shown, press } = play(1);
  press(player.sonrakiSayfa, 50, at(-80));
  expect(shown()).toBe('a');
  expect([at(12), at(-80), at(30, 40), at(13)].map(touches.isDrag)).toEqual([false, false, false, true]);
});

test.each([
  [110, false],
  [111, true],
])('a drag pauses, and released at %d it closes: %s', (distance, closes) => {
  const { touches, screen, shown } = play(1);
  touches.zonePressed();
  touches.dragStarted();
  touches.zoneLost();
  wait(60_000);
  expect(shown()).toBe('a');
  touches.dragReleased(at(distance));
  wait(6000);
  expect([screen.close.mock.calls.length, screen.springBack.mock.calls.length, shown()]).toEqual(
    closes ? [1, 0, 'a'] : [0, 1, 'b'],
  );
});

test.each([
  ['kuyumcu-1', 'a', { ring: 1, page: 1 }],
  ['kuyumcu-1', 'ab', { ring: 1, page: 0 }],
  ['kuyumcu-2', '', { ring: 0, page: 0 }],
])('%s with "%s" seen starts at %j', (bas, seen, position) => {
  expect(startPosition(rings, bas, (id) => seen.includes(id))).toEqual(position);
});

test('ages', () => {
  const ages = [20, 59 * 60, 89 * 60, 90 * 60].map((seconds) =>
    neZaman('1970-01-01T00:00:00Z', seconds * 1000),
  );
  expect([...ages, neZaman('dün')]).toEqual(['1 dk', '59 dk', '1 sa', '2 sa', null]);
});

test.each([
  ['tab', ['/', '/?sekme=doviz', '/rehber', '/ayarlar', '/hesapla', '/gunler']],
  ['screen', ['/gecmis', '/magaza/3', '/ne-alirim', '/rehberlik']],
  [null, ['', '//evil', '/\\evil', 'https://a.example', '/a.b', '/gecmis\n', '/ç']],
])('links that are %s', (kind, paths) => {
  expect(paths.map(linkKind)).toEqual(paths.map(() => kind));
});

test('a page stays while a screen reader is on, and turns by itself again once that is off', () => {
  const { player, shown, lasts } = play(1);
  wait(3000);
  player.hold(true);
  wait(60_000);
  expect(shown()).toBe('a');
  player.hold(false);
  lasts(3000);
});
