import { gecerliTarih, toMs } from '@/core/base/clock';

/** A premium that was sold, and that the server no longer grants because its end has passed. */
export function premiumSuresiDoldu(
  paket: string | null | undefined,
  premium: boolean,
  bitis: string | null | undefined,
  simdi: Date | number = Date.now(),
): boolean {
  const son = gecerliTarih(bitis);
  return !premium && paket === 'premium' && son !== null && son.getTime() < toMs(simdi);
}
