import { DAY_MS, gecerliTarih } from '@/core/base/clock';
import { UYGULAMA_ADI } from '@/core/settings';

export interface YaklasanYenileme {
  id: number;
  name: string;
  /** 0 or less once the end has passed. */
  daysLeft: number;
  membership: string;
  whatsapp?: string;
  phone?: string;
}

/** Thirty days after the end when that lies ahead, else from now. */
export const otuzGunSonra = (bitis: unknown, now = Date.now()): string =>
  new Date(Math.max(now, gecerliTarih(bitis)?.getTime() ?? now) + 30 * DAY_MS).toISOString();

/** Less than a day apart: a database may keep an end without its time. */
export const isSameDay = (a: unknown, b: unknown): boolean =>
  Math.abs((gecerliTarih(a)?.getTime() ?? Number.NaN) - (gecerliTarih(b)?.getTime() ?? Number.NaN)) < DAY_MS;

export function yenilemeDurumu({ daysLeft, membership }: YaklasanYenileme): string {
  if (daysLeft > 0) return `${daysLeft} gün kaldı`;
  return membership === 'standart' ? 'Süresi doldu · üyelik açık' : 'Süresi doldu';
}

export function hatirlatmaMetni({ name, daysLeft, membership }: YaklasanYenileme): string {
  const durum = daysLeft > 0 ? `bitmesine ${daysLeft} gün kaldı` : 'süresi doldu';
  const neden =
    membership === 'standart'
      ? 'Yenilemek'
      : daysLeft > 0
        ? 'Premium ayrıcalıklarınızın (sınırsız vitrin ve hikâye, rehberde en üst sıra, istatistik) kesintisiz sürmesi'
        : 'Mağazanız ÜYE haklarıyla sürüyor; sınırsız vitrin ve hikâye, rehberde en üst sıra, ayrıntılı istatistik ve dükkân TV panosu kapandı. Yeniden açmak';
  const paket = membership === 'standart' ? '' : 'premium ';
  return `Merhaba ${name}, ${UYGULAMA_ADI} ${paket}üyeliğinizin ${durum}. ${neden} için bu mesajı yanıtlamanız yeterli.`;
}
