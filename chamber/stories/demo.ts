import { DAY_MS } from '@/core/base/clock';
import { pictureUrl } from '../pictures/pictures';
import type { NewStory, StoryEvent } from './record';

const HOUR_MS = 3_600_000;

/** `views` phones look at a story within its first hours, and a steady share of them does more. */
function audience(views: number, from: number, until: number): StoryEvent[] {
  const shares = { gor: 1, begen: 6, wa: 19, ara: 43, magaza: 14 };
  return Array.from({ length: views }, (_, i) => i + 1).flatMap((n) => {
    const at = from + ((until - from) * n) / (views + 1);
    const cihaz = `demo-${(n * 7 + views * 13) % 1499}`;
    return Object.entries(shares)
      .filter(([, every]) => n % every === 0)
      .map(([olay]) => ({ olay: olay as StoryEvent['olay'], cihaz, at }));
  });
}

export function demoStories(now: number, address: string): NewStory[] {
  const story = (hoursAgo: number, views: number, fields: NewStory): NewStory => {
    const publishedAt = now - hoursAgo * HOUR_MS;
    return {
      publishedAt,
      events: audience(views, publishedAt, Math.min(now, publishedAt + DAY_MS)),
      ...fields,
    };
  };
  const photo = (
    jewelerId: number,
    picture: string,
    baslik: string,
    more: Partial<NewStory> = {},
  ): NewStory => ({
    tur: 'kuyumcu',
    jewelerId,
    gorsel: pictureUrl(address, `hikaye-${picture}.jpg`),
    baslik,
    dugmeler: ['wa', 'ara'],
    ...more,
  });

  return [
    story(26, 640, {
      tur: 'oda',
      days: 3,
      baslik: 'Altınını odaya kayıtlı kuyumcudan al',
      aciklama: 'Rehberdeki her kuyumcu odamızın üyesidir. Alışverişte ayar damgasına bak, fişini iste.',
      gorsel: pictureUrl(address, 'hikaye-altinlar.jpg'),
      baglanti: { yol: '/rehber', etiket: 'Kuyumculara bak' },
    }),
    story(9, 410, {
      tur: 'yenilik',
      days: 7,
      baslik: 'Döviz kurları artık uygulamada',
      aciklama: 'Dolar, euro ve gümüş, altın fiyatlarının hemen yanında.',
      baglanti: { yol: '/?sekme=doviz', etiket: 'Döviz fiyatlarına bak' },
    }),
    story(
      5,
      186,
      photo(1, 'bilezik', 'Yeni burma bilezikler vitrinde', {
        aciklama: '22 ayar, 20–40 gr arası. Üçlü ve beşli burma.',
        etiket: { kod: '22_AYAR', miktar: 20 },
        kampanya: 'Uygulamadan gelene işçilikte %10',
        dugmeler: ['wa', 'ara', 'magaza'],
      }),
    ),
    story(
      0.6,
      42,
      photo(1, 'altinlar', 'Düğün için yeni tarihli çeyrek', {
        etiket: { kod: 'CEYREK', miktar: 5, fark: -40 },
      }),
    ),
    story(
      2,
      97,
      photo(2, 'kolye', 'Damla zümrüt kolye', {
        aciklama: '14 ayar zincir, el işçiliği yuva.',
        etiket: { kod: '14_AYAR', miktar: 6.5, fark: 350 },
        dugmeler: ['magaza', 'wa'],
      }),
    ),
    story(
      7,
      151,
      photo(3, 'yuzuk', 'Tektaşta kış koleksiyonu', {
        kampanya: 'Alyans alana isim yazımı hediye',
        dugmeler: ['wa', 'magaza'],
      }),
    ),
    story(1, 58, photo(9, 'atolye', 'Atölyeden bugün çıkanlar', { dugmeler: ['ara'] })),
    story(11, 133, photo(10, 'kupe', 'Çeyizlik yakut küpeler', { dugmeler: [] })),

    // One shop's own list holds every status, and a month to count over.
    story(3, 24, photo(1, 'yuzuk', 'Şehrin en ucuz tektaşı', { durum: 'askida', sikayet: 3 })),
    story(4, 0, photo(1, 'kupe', 'Yakut küpeler geldi', { durum: 'bekliyor' })),
    story(
      30,
      0,
      photo(1, 'kolye', 'Yarı fiyatına kolye', { durum: 'reddedildi', redNedeni: 'Yanıltıcı fiyat' }),
    ),
    story(52, 12, photo(1, 'atolye', 'Cumartesi açığız', { durum: 'kaldirildi' })),
    story(40, 204, photo(1, 'kolye', 'Hediyelik kolyeler')),
    story(98, 263, photo(1, 'bilezik', 'Ajda bilezikte yeni desenler')),
    story(140, 148, photo(1, 'altinlar', 'Ata lira stokta')),
    story(330, 312, photo(1, 'yuzuk', 'Söz yüzükleri')),
    story(610, 275, photo(1, 'kupe', 'Halka küpeler')),
  ];
}
