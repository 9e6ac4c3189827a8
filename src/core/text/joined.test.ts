import { withReason, withStop } from './joined';

test('a failure is told once, and ends before the next sentence begins', () => {
  const told = (what: string, reason: string, between?: string) =>
    withStop(withReason(what, reason, between));
  expect(told('Paket ayarları alınamadı', 'Paket ayarları alınamadı')).toBe('Paket ayarları alınamadı.');
  expect(told('Paket ayarları alınamadı', 'Sunucuya ulaşılamadı — kontrol et.')).toBe(
    'Paket ayarları alınamadı — Sunucuya ulaşılamadı — kontrol et.',
  );
  expect(told('Yayınlanamadı', 'Duyuru yayınlanamadı', ': ')).toBe('Duyuru yayınlanamadı.');
  expect(told('Yayınlanamadı', 'Başlık uzun', ': ')).toBe('Yayınlanamadı: Başlık uzun.');
});
