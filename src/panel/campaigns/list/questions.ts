import { gecerliTarih } from '@/core/base/clock';
import type { DavetSistemiDurumu, Kampanya } from '@/core/invites/campaigns/records';
import { BITTI_GORUNUR_GUN, type KampanyaDurumu } from '@/core/invites/campaigns/tables';
import { paragraphs } from '@/core/text/joined';
import type { Question } from '../question';
import { dateSpan } from './rules';

export type HedefDurum = Exclude<KampanyaDurumu, 'taslak'>;

export function statusQuestion(
  k: Kampanya,
  hedef: HedefDurum,
  sistem: DavetSistemiDurumu | null,
  now = Date.now(),
): Question {
  if (hedef === 'durduruldu')
    return {
      title: 'Kampanya durdurulsun mu?',
      text: 'Uygulamadan kalkar. Durdurulduğu sürede yazılan davetler puana sayılmaz; davet kayıtları silinmez, sonra yeniden başlatabilirsin.',
      action: 'Durdur',
      destructive: true,
    };
  if (hedef === 'bitti')
    return {
      title: 'Kampanya bitirilsin mi?',
      text: `Puan bu anda kesilir: bundan sonra yazılan ya da onaylanan davetler sayılmaz. Uygulamada ${BITTI_GORUNUR_GUN} gün "bitti" olarak son sıralamayla görünür. Sonra kazananları seçersin.`,
      action: 'Bitir',
      destructive: true,
    };
  const end = gecerliTarih(k.bitis);
  return {
    title: 'Kampanya başlatılsın mı?',
    text: paragraphs(
      `Fiyatlar ekranında ve Tavsiye ekranında herkes görür. Puan ${dateSpan(k)} arasında sayılır.`,
      end && end.getTime() < now && 'Dikkat: bitiş tarihi geçmiş.',
      sistem?.acik === false &&
        'Dikkat: davet sistemi kapalı — açılana dek kampanya uygulamada görünmez ve davet kodu girilemez.',
    ),
    action: 'Başlat',
  };
}

const whenItShows = (verb: string) =>
  `Davet kodu girişi sunucuda hemen ${verb}; web sitesi bir dakika içinde güncellenir. Telefonlardaki kartlar ve paylaşım bağlantıları uygulama bir sonraki açılışında ya da öne gelişinde güncellenir (aynı telefonda en sık 15 dakikada bir); uygulama önde açık kaldıkça kendiliğinden güncellenmez.`;

export function systemQuestion(acik: boolean, aktif: Kampanya | undefined): Question {
  if (acik)
    return {
      title: 'Davet sistemi açılsın mı?',
      text: paragraphs(
        'Davet kodu yeniden girilebilir; Ayarlar ve Fiyatlar’daki davet kartları, tanıtımdaki kod kutusu ve paylaşımlardaki davet bağlantısı geri gelir.',
        whenItShows('açılır'),
      ),
      action: 'Aç',
    };
  return {
    title: 'Davet sistemi kapatılsın mı?',
    text: paragraphs(
      'Uygulamada yeni davet kodu girilemez; Ayarlar ve Fiyatlar’daki davet kartları, tanıtımdaki kod kutusu ve paylaşımlardaki davet bağlantısı gizlenir. Kapanmadan önce girilmiş davetler yine onaylanır; mevcut puanlar, kazananlar ve ödül teslimi (teslim kodu) aynen sürer.',
      aktif &&
        `Aktif kampanya (“${aktif.baslik}”) sürüyor: kapalıyken yeni davet sayılmaz, kampanya uygulamada görünmez.`,
      whenItShows('kapanır'),
    ),
    action: 'Kapat',
    destructive: true,
  };
}
