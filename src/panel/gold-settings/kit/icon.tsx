import { View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { kendi } from '@/core/base/readers';

/** Strokes on a grid of 24 × 24. A stroke without length is a dot. */
const DRAWINGS = {
  tamam: 'M5 12.5l4.5 4.5L19 7.5',
  yukari: 'M12 19V5M6 11l6-6 6 6',
  asagi: 'M12 5v14M6 13l6 6 6-6',
  eksi: 'M5 12h14',
  arti: 'M5 12h14M12 5v14',
  hesap:
    'M7 3h10a2 2 0 0 1 2 2v14a2 2 0 0 1-2 2H7a2 2 0 0 1-2-2V5a2 2 0 0 1 2-2zM9 7.5h6M9.5 12.5h.01M14.5 12.5h.01M9.5 16.5h.01M14.5 16.5h.01',
  bag: 'M9.5 14.5l5-5M11 6.5l1.6-1.6a4.6 4.6 0 0 1 6.5 6.5L17.5 13M13 17.5l-1.6 1.6a4.6 4.6 0 0 1-6.5-6.5L6.5 11',
  sag: 'M9 5.5l6.5 6.5L9 18.5',
  asagiOk: 'M5.5 9l6.5 6.5L18.5 9',
  ayar: 'M4 7.5h8.5M17.5 7.5H20M12.5 7.5a2.5 2.5 0 1 0 5 0a2.5 2.5 0 1 0-5 0M4 16.5h2.5M11.5 16.5H20M6.5 16.5a2.5 2.5 0 1 0 5 0a2.5 2.5 0 1 0-5 0',
  kapat: 'M6 6l12 12M18 6L6 18',
  uyari: 'M12 3.5L21.5 20h-19zM12 10v4M12 17h.01',
  bilgi: 'M3 12a9 9 0 1 0 18 0a9 9 0 1 0-18 0M12 11.5v5M12 7.8h.01',
  sil: 'M8.5 5H20a1.5 1.5 0 0 1 1.5 1.5v11A1.5 1.5 0 0 1 20 19H8.5L2.5 12zM11.5 9.5l5 5M16.5 9.5l-5 5',
  ileri: 'M5 12h14M13 6l6 6-6 6',
  gecmis: 'M3.8 13a8.5 8.5 0 1 0 2-6.5L3.5 9M3.5 4.5V9H8M12.3 8v4.5l3 1.8',
  kaynak: 'M8 19V5M4.5 8.5L8 5l3.5 3.5M16 5v14M12.5 15.5L16 19l3.5-3.5',
};

export type SimgeAdi = keyof typeof DRAWINGS;

interface Props {
  ad: SimgeAdi;
  renk: string;
  boyut?: number;
  kalinlik?: number;
}

/** A line icon. Screen readers skip it: its button carries the label. */
export function Simge({ ad, renk, boyut = 16, kalinlik = 2.2 }: Props) {
  const drawing = kendi(DRAWINGS, ad);
  return (
    <View aria-hidden style={{ width: boyut, height: boyut }}>
      {drawing !== undefined && (
        <Svg width={boyut} height={boyut} viewBox="0 0 24 24">
          <Path
            d={drawing}
            fill="none"
            stroke={renk}
            strokeWidth={kalinlik}
            strokeLinecap="round"
            strokeLinejoin="round"
          />
        </Svg>
      )}
    </View>
  );
}
