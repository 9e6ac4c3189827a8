import { siralamaCoz } from '@/core/invites/campaigns/readers';
import { kampanya, kazanan } from '../fixtures';
import { deliveryQuestion } from './questions';
import { byPoints, isOver, longerPeriods, lowUseCodes, preselection } from './rules';

const rows = byPoints(
  siralamaCoz([
    { kod: 'ZERO', azKullanim: 1 },
    { kod: 'HALF', puan: 10, azKullanim: 5 },
    { kod: 'MOST', puan: 10, azKullanim: 6 },
    { kod: 'OUT', puan: 20, diskalifiye: true },
  ]),
);

test('the preselection passes over the disqualified and those without points; ties keep their order', () => {
  expect(preselection(rows, 1)).toEqual(['HALF']);
  expect(preselection(rows, 3)).toEqual(['HALF', 'MOST']);
});

test('low use is more than half of the points', () => {
  expect(lowUseCodes(['ZERO', 'HALF', 'MOST'], rows)).toEqual(['MOST']);
});

const NOW = Date.parse('2026-11-10T09:00:00Z');
const PAST = '2026-11-09T20:59:59.999Z';
const AHEAD = '2026-11-20T20:59:59.999Z';

test.each([
  [{ durum: 'bitti' }, true],
  [{ etkinBitis: new Date(NOW).toISOString() }, true],
  [{ bitis: PAST }, true],
  [{ bitis: AHEAD }, false],
  [{ bitis: 'yakında' }, false],
])('%j is over: %s', (fields, over) => {
  expect(isOver(kampanya(fields), NOW)).toBe(over);
});

test('a period can be lengthened while a prize is not delivered', () => {
  expect(longerPeriods(120, [kazanan({ teslimEdildi: true }), kazanan()])).toEqual([180]);
  expect(longerPeriods(120, [kazanan({ teslimEdildi: true })])).toEqual([]);
});

test.each([
  [{ sonTeslim: AHEAD, takmaAd: 'Işıl' }, /^Işıl — ödül verilmiş sayılır.*yapamaz\.$/],
  [{ sonTeslim: AHEAD, suresiDoldu: true }, /\n\nDikkat: bu kazananın teslim süresi dolmuş/],
  [
    { teslimEdildi: true, sonTeslim: AHEAD, suresiDoldu: true },
    /^AAA222 — PIN mağazada YENİDEN geçerli olur/,
  ],
  [{ teslimEdildi: true, sonTeslim: PAST }, /teslim süresi dolduğu için/],
])('the question about %j', (fields, text) => {
  expect(deliveryQuestion(kazanan(fields), NOW).text).toMatch(text);
});
