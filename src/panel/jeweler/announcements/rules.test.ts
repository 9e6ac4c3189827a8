import { duyuruTarihi, kuyumcuDuyurulari } from './rules';

const NOW = new Date(2026, 11, 17, 0, 30).getTime();

test.each([
  [{ startDate: '2026-12-17', endDate: '2026-12-17' }, 1],
  [{ audience: 'all', displayType: 'popup' }, 1],
  [{ audience: 'all', displayType: 'list' }, 0],
  [{ audience: 'public', displayType: 'popup' }, 0],
  [{ kanal: 'tv' }, 0],
  [{ active: 'true' }, 0],
  [{ endDate: '2026-12-16' }, 0],
  [{ startDate: '2026-12-18' }, 0],
])('%j shows %d times', (fields: object, count) => {
  expect(kuyumcuDuyurulari([null, { active: true, audience: 'jeweler', ...fields }], NOW)).toHaveLength(
    count,
  );
});

test.each([
  [{ id: NOW }, '17 Ara'],
  [{ id: NOW, createdAt: '2025-12-17T12:00:00' }, '17 Ara 2025'],
  [{ id: NOW, createdAt: 'dün' }, ''],
  [{ id: 0 }, ''],
])('%j is dated %p', (duyuru, text) => expect(duyuruTarihi(duyuru, NOW)).toBe(text));
