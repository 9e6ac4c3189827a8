'use no memo';
// The host's tree builder calls these components as plain functions: no hooks, so no compiler either. It also knows no
// fragment, no component that gives null, and no null in a list.
import {
  FlexWidget,
  OverlapWidget,
  SvgWidget,
  TextWidget,
  type TextWidgetStyle,
} from 'react-native-android-widget';
import { sayiYaz } from '@/core/text/numbers';
import { trBuyuk } from '@/core/text/turkish';
import { fixed } from '@/core/theme';
import type { WidgetEtiketi } from './labels';
import { mermerSvg, PALETLER, RADIUS, type WidgetPaleti } from './marble';
import type { WidgetSatiri } from './prices';
import { gorunenSatirlar, ROW_HEIGHT, type RowChoice } from './rows';

interface FiyatWidgetProps extends RowChoice {
  saat: string;
  genislik: number;
  koyu: boolean;
  baslik?: string;
  eski?: boolean;
  etiket?: WidgetEtiketi | null;
  /** Without one a tap opens the app. */
  acilacakAdres?: string;
}

interface Look {
  palet: WidgetPaleti;
  narrow: boolean;
  shortNames: boolean;
  buy: number | 'wrap_content';
  sell: number;
}

/** The host knows none of the system's families, only the font files that the app's configuration gives it. */
const SERIF = 'Cinzel_700Bold';

const WIDE_FROM = 220;
/** Below this a long name would be cut into another product's: silver to "GRAM …", the gram to "24 AYAR…". */
const LONG_NAMES_FROM = 260;
/** Below this the names need what the buy column leaves empty. */
const ROOMY_FROM = 290;

const FILL = { width: 'match_parent', height: 'match_parent' } as const;
const LINE = { width: 'match_parent', flexDirection: 'row', alignItems: 'center' } as const;
const FREE_WIDTH = { flex: 1, width: 0 } as const;
const FREE_HEIGHT = { flex: 1, height: 0, width: 'match_parent' } as const;

export function FiyatWidget(props: FiyatWidgetProps) {
  const {
    saat,
    genislik,
    yukseklik,
    koyu,
    baslik = 'TOLVAZ ALTIN',
    eski = false,
    etiket,
    acilacakAdres,
  } = props;
  const narrow = genislik < WIDE_FROM;
  const palet = koyu ? PALETLER.koyu : PALETLER.acik;
  const buy = narrow ? 46 : genislik < ROOMY_FROM ? 'wrap_content' : 70;
  const look: Look = { palet, narrow, shortNames: genislik < LONG_NAMES_FROM, buy, sell: narrow ? 52 : 92 };
  const satirlar = gorunenSatirlar(props);
  return (
    <OverlapWidget
      clickAction={acilacakAdres ? 'OPEN_URI' : 'OPEN_APP'}
      clickActionData={acilacakAdres ? { uri: acilacakAdres } : undefined}
      style={{ ...FILL, borderRadius: RADIUS, overflow: 'hidden' }}
    >
      <SvgWidget svg={mermerSvg(genislik, yukseklik, palet)} style={FILL} />
      <FlexWidget style={{ ...FILL, padding: 14 }}>
        <Title baslik={baslik} saat={saat} eski={eski} look={look} />
        <Status etiket={etiket} look={look} />
        {/* Few rows on a tall widget stand in its middle. */}
        <FlexWidget style={{ ...FREE_HEIGHT, justifyContent: satirlar.length > 0 ? 'center' : 'flex-start' }}>
          <Heads look={look} />
          {satirlar.map((satir, i) => (
            <Row key={satir.kod} satir={satir} first={i === 0} look={look} />
          ))}
        </FlexWidget>
      </FlexWidget>
    </OverlapWidget>
  );
}

/** Columns and rows have fixed sizes, so no text follows the phone's font scale. */
function Line({ text, style, cut }: { text: string; style: TextWidgetStyle; cut?: boolean }) {
  return (
    <TextWidget
      text={text}
      style={style}
      maxLines={1}
      truncate={cut ? 'END' : undefined}
      allowFontScaling={false}
    />
  );
}

function Title({
  baslik,
  saat,
  eski,
  look: { palet, narrow, shortNames },
}: {
  baslik: string;
  saat: string;
  eski: boolean;
  look: Look;
}) {
  const badge = { backgroundColor: fixed.bordo, borderColor: fixed.goldBright, borderWidth: 1.5 };
  return (
    <FlexWidget style={LINE}>
      <FlexWidget style={{ ...badge, width: 16, height: 16, borderRadius: 8, marginRight: 7 }} />
      <FlexWidget style={{ ...FREE_WIDTH, marginRight: 6 }}>
        <Line
          cut
          text={baslik}
          style={{
            fontFamily: SERIF,
            fontWeight: 'bold',
            fontSize: narrow ? 11.5 : shortNames ? 13 : 14,
            color: palet.baslik,
            letterSpacing: 0.06,
          }}
        />
      </FlexWidget>
      <Line
        text={eski && !narrow ? `${saat} · eski` : saat}
        style={{ fontSize: 10, color: eski ? palet.uyari : palet.soluk }}
      />
    </FlexWidget>
  );
}

function Status({ etiket, look: { palet, narrow } }: { etiket?: WidgetEtiketi | null; look: Look }) {
  const bar = { width: 28, height: 2, backgroundColor: palet.altin };
  if (!etiket) return <FlexWidget style={{ ...bar, marginVertical: 6 }} />;
  return (
    <FlexWidget style={{ ...LINE, marginVertical: 2 }}>
      <FlexWidget style={{ ...bar, marginRight: 6 }} />
      <Line
        cut
        text={trBuyuk(narrow ? etiket.kisa : etiket.metin)}
        style={{ fontSize: 8, fontWeight: 'bold', color: palet.durum, letterSpacing: 0.12 }}
      />
    </FlexWidget>
  );
}

function Heads({ look: { palet, buy, sell } }: { look: Look }) {
  const head = { textAlign: 'right', fontSize: 8, color: palet.soluk, letterSpacing: 0.12 } as const;
  return (
    <FlexWidget style={{ ...LINE, marginBottom: 2 }}>
      <FlexWidget style={FREE_WIDTH} />
      <Line text="ALIŞ" style={{ ...head, width: buy }} />
      <Line text="SATIŞ" style={{ ...head, width: sell }} />
    </FlexWidget>
  );
}

function Row({
  satir,
  first,
  look: { palet, narrow, shortNames, buy, sell },
}: {
  satir: WidgetSatiri;
  first: boolean;
  look: Look;
}) {
  const { alis, satis, sonFiyat } = satir;
  const price = (value: number) => sayiYaz(value, { enAz: satir.basamak ?? 0 });
  const note = typeof alis === 'number' ? undefined : satir.not;
  const rule = first ? {} : { borderTopWidth: 1, borderTopColor: palet.cizgi };
  return (
    <FlexWidget style={{ ...LINE, ...rule, height: ROW_HEIGHT, paddingVertical: 4 }}>
      <FlexWidget style={FREE_WIDTH}>
        <Line
          cut
          text={shortNames ? satir.kisa : satir.ad}
          style={{ fontWeight: 'bold', fontSize: narrow ? 10 : 11, color: palet.yazi, letterSpacing: 0.08 }}
        />
      </FlexWidget>
      <Line
        text={typeof alis === 'number' ? price(alis) : (note ?? '—')}
        style={{
          width: buy,
          textAlign: 'right',
          color: sonFiyat ? palet.uyari : palet.soluk,
          ...(note ? { fontSize: 8, fontStyle: 'italic' } : { fontSize: narrow ? 10.5 : 12 }),
        }}
      />
      <Line
        text={narrow ? price(satis) : `${price(satis)} ₺`}
        style={{
          width: sell,
          textAlign: 'right',
          fontWeight: 'bold',
          fontSize: narrow ? 11.5 : 13.5,
          color: sonFiyat ? palet.uyari : palet.yazi,
        }}
      />
    </FlexWidget>
  );
}
