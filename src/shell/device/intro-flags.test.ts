import { storage } from '@/platform/storage';
import { TANITIM_ANAHTAR, TANITIM_BITTI_ANAHTAR, tanitimGosterilmeli } from './intro-flags';

const AN = 1_800_000_000_000;

test.each([
  ['a fresh install', {}, true],
  ['the intro was left', { [TANITIM_ANAHTAR]: '1', [TANITIM_BITTI_ANAHTAR]: '1', ilk: AN - 1000 }, false],
  ['cut off ten minutes ago', { [TANITIM_ANAHTAR]: '1', ilk: AN - 600_000 }, true],
  ['cut off half an hour ago', { [TANITIM_ANAHTAR]: '1', ilk: AN - 1_800_000 }, false],
  ['data of an earlier version', { [TANITIM_ANAHTAR]: '1' }, false],
])('%s', async (_durum, { ilk, ...kayit }: Record<string, unknown>, beklenen) => {
  for (const anahtar of await storage.keys()) await storage.remove(anahtar);
  if (ilk) kayit.tavu_ilk_acilis_at = String(ilk);
  await storage.setMany(kayit as Record<string, string>);
  expect(await tanitimGosterilmeli(AN)).toBe(beklenen);
});
