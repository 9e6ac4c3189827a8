// What needs the admin now, in the order in which it is listed.
import { ayniGun, phoneClock } from '@/core/base/clock';
import { dotted } from '@/core/text/joined';
import { trKucuk } from '@/core/text/turkish';
import { silmeSuresiMetni } from '@/panel/messages/inbox/deletion';
import type { AdminOzet, Onem } from '../summary/summary';
import type { Hedef } from '../tab-list';

export interface DikkatMaddesi {
  k: string;
  tur: Onem;
  ikon: string;
  yazi: string;
  dugme: string | null;
  hedef: Hedef | null;
}

const entry = (
  k: string,
  tur: Onem,
  ikon: string,
  yazi: string,
  dugme: string | null = null,
  hedef: Hedef | null = null,
): DikkatMaddesi => ({ k, tur, ikon, yazi, dugme, hedef });

const silmeYazisi = ({ adet, enYakin }: AdminOzet['silme']) =>
  dotted(
    `${adet} hesap silme talebi (doğrulanmamış)`,
    enYakin && `${adet > 1 ? 'en yakını: ' : ''}${trKucuk(silmeSuresiMetni(enYakin))}`,
  );

function dovizYazisi({ dk, deneme, haftaSonu }: NonNullable<AdminOzet['doviz']>) {
  const sure =
    dk < 60 ? `${dk} dk` : dk < 2880 ? `${Math.round(dk / 60)} sa` : `${Math.round(dk / 1440)} gün`;
  return dotted(
    `Döviz akışı ${sure} durgun`,
    deneme > 0 && `yeniden bağlanma: ${deneme} deneme`,
    haftaSonu && 'hafta sonu, piyasa kapalı olabilir',
  );
}

function degisiklikYazisi({ ad, at }: NonNullable<AdminOzet['dovizKuyumcu']>, now: number) {
  const an = new Date(at);
  return `Döviz kurlarını ${ad || 'yetkili kuyumcu'} değiştirdi · ${ayniGun(an, now) ? '' : 'dün '}${phoneClock(an).saat}`;
}

function yasMetni(at: Date, now: number): string {
  const dk = Math.round((now - at.getTime()) / 60_000);
  if (dk < 1) return 'az önce';
  return dk < 60 ? `${dk} dk önce` : `${Math.round(dk / 60)} sa önce`;
}

function kaynakMaddesi({ mod, at }: NonNullable<AdminOzet['kaynak']>, now: number) {
  const manuel = mod === 'manuel';
  const ad = manuel ? 'Manuel fiyat' : mod === 'kendi' ? 'Kendi kaynak' : 'Oda kaynağı';
  return entry(
    'kaynak',
    manuel ? 's' : 'y',
    '●',
    dotted(`Fiyat: ${ad}`, at && yasMetni(at, now)),
    manuel ? 'Bak' : null,
    'kaynak',
  );
}

export function dikkatMaddeleri(veri: AdminOzet, now: number): DikkatMaddesi[] {
  const { silme, talepOkunmamis, biten, askida, doviz, dovizKuyumcu, kaynak, fiyatDikkat } = veri;
  const dolan = biten.filter(({ gun }) => gun < 0).length;
  const yakin = biten.length - dolan;
  return [
    silme.adet > 0 && entry('silme', 'k', '⚠', silmeYazisi(silme), 'Bak', 'gelen'),
    talepOkunmamis > 0 && entry('talep', 's', '✉', `${talepOkunmamis} okunmamış talep`, 'Oku', 'gelen'),
    dolan > 0 && entry('dolan', 'k', '⌛', `${dolan} üyeliğin süresi doldu`, 'Yenile', 'uyelikler'),
    yakin > 0 && entry('yakin', 'k', '⏳', `${yakin} üyelik 7 gün içinde bitiyor`, 'Yenile', 'uyelikler'),
    askida > 0 && entry('askida', 's', '⚑', `${askida} hikâye şikâyetle askıda`, 'Bak', 'hikaye'),
    doviz && entry('doviz', doviz.haftaSonu ? 's' : 'k', '⇄', dovizYazisi(doviz)),
    dovizKuyumcu && entry('doviz-kuyumcu', 's', '💱', degisiklikYazisi(dovizKuyumcu, now), 'Bak', 'doviz'),
    kaynak && kaynakMaddesi(kaynak, now),
    ...fiyatDikkat.map(({ kod, tur, metin }, i) => {
      // Two warnings may share a code; keys may not.
      const repeated = fiyatDikkat.findIndex((other) => other.kod === kod) < i;
      return entry(`fiyat-${kod}${repeated ? `#${i}` : ''}`, tur, '●', metin, 'Bak', 'kaynak');
    }),
  ].filter((row) => !!row);
}
