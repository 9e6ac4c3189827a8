import { raporSayi } from '@/core/members/monthly-report';
import type { VitrinUrunu } from '@/core/members/showcase';
import {
  type Donem,
  enCoklar,
  type MagazaIstatistigi,
  ulasanSayisi,
  urunBakilmasi,
} from '@/core/members/statistics';
import { fixed } from '@/core/theme';
import { Section } from '@/panel/kit/pieces';
import { Muted } from '@/panel/kit/text';
import { useTheme } from '@/ui/theme';
import { BarRow, Sentence } from './pieces';
import { weekdayHint, yogunGunler } from './weekdays';

interface Props {
  stats: MagazaIstatistigi;
  donem: Donem;
  urunler: readonly VitrinUrunu[];
}

export function Weekdays({ stats }: Pick<Props, 'stats'>) {
  const gunler = yogunGunler(stats.gunluk30);
  const top = gunler[0]?.n;
  if (!top) return null;
  const hint = weekdayHint(gunler);
  return (
    <Section title="SON 30 GÜNDE HANGİ GÜNLERDE YOĞUNSUN">
      {gunler.map(({ ad, n }, i) => (
        <BarRow key={ad} name={ad} figure={raporSayi(n)} share={Math.max(0.04, n / top)} bold={i === 0} />
      ))}
      {hint && <Sentence line={hint} />}
    </Section>
  );
}

/** The usual burgundy can't be told from the empty bar in the dark look. */
const LIGHT_BORDO = '#a8475a';

export function Channels({ stats, donem }: Omit<Props, 'urunler'>) {
  const { isDark } = useTheme();
  const { wa, call, web, ig, yol = 0 } = stats[donem];
  const total = ulasanSayisi(stats[donem]) + yol;
  if (total <= 0) return null;
  const row = (name: string, n: number, color: string) => (
    <BarRow name={name} figure={raporSayi(n)} share={n / total} color={color} />
  );
  return (
    <Section title="HANGİ YOLDAN ULAŞTILAR">
      {row('WhatsApp', wa, '#25D366')}
      {row('Telefon', call, isDark ? LIGHT_BORDO : fixed.bordo)}
      {row('Web sitesi', web, fixed.gold)}
      {ig > 0 && row('Instagram', ig, '#C13584')}
      {yol > 0 && row('Yol tarifi', yol, fixed.starSilver)}
      {web > 0 && (stats.webEskiSayim?.[donem] ?? web) > 0 && (
        <Muted tone="inkFaint">
          Instagram yakın zamana kadar web sitesi içinde sayılıyordu (uygulamanın eski sürümlerinde hâlâ
          öyle); bu dönemin web sitesi sayısı Instagram dokunuşlarını da içerebilir.
        </Muted>
      )}
    </Section>
  );
}

export function MostViewed({ stats, donem, urunler }: Props) {
  const viewsOf = (urun: VitrinUrunu) => urunBakilmasi(stats, urun, donem);
  const rows = enCoklar(urunler, viewsOf).slice(0, 5);
  const shown = urunler.filter(({ active }) => active !== false);
  if (!stats.urunBakilma || (shown.length === 0 && rows.length === 0)) return null;
  const top = Math.max(1, rows[0]?.n ?? 0);
  const unseen = shown.filter((urun) => viewsOf(urun) === 0).length;
  return (
    <Section title="EN ÇOK BAKILAN ÜRÜNLERİN">
      {rows.map(({ id, ad, n, gizli }, i) => (
        <BarRow
          key={id}
          place={i + 1}
          name={ad}
          hidden={gizli}
          figure={`${raporSayi(n)} bakılma`}
          share={n / top}
        />
      ))}
      {rows.length === 0 ? (
        <Muted>
          Bu dönemde ürünlerin yakından incelenmedi. Müşteri bir ürünü tam ekran açtığında burada görünür.
        </Muted>
      ) : (
        unseen > 0 && <Muted>{`Yayındaki ${raporSayi(unseen)} ürününe bu dönemde hiç bakılmadı.`}</Muted>
      )}
    </Section>
  );
}

export function MostLiked({ urunler }: Pick<Props, 'urunler'>) {
  if (urunler.length === 0) return null;
  const liked = enCoklar(urunler, ({ likes = 0 }) => likes);
  const top = Math.max(1, liked[0]?.n ?? 0);
  const unliked = urunler.length - liked.length;
  return (
    <Section title="EN ÇOK İLGİ GÖREN ÜRÜNLERİN">
      {liked.slice(0, 4).map(({ id, ad, n }, i) => (
        <BarRow
          key={id}
          place={i + 1}
          name={ad}
          figure={`${raporSayi(n)} ❤`}
          share={n / top}
          color={fixed.heart}
        />
      ))}
      {liked.length === 0 ? (
        <Muted>Ürünlerin henüz beğeni almadı. Net, aydınlık fotoğraflar ilgiyi belirgin artırır.</Muted>
      ) : (
        unliked > 0 && (
          <Muted tone="goldDim">{`${raporSayi(unliked)} ürününe hiç beğeni gelmemiş — fotoğrafını yenilemeyi dene.`}</Muted>
        )
      )}
    </Section>
  );
}
