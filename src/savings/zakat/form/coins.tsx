import { Card } from '@/ui/card';
import { tutarOku } from '../../numbers';
import { type Urunler, urunAlisi } from '../../valuation';
import { type GirdiDegistir, SARRAFIYE, type ZekatGirdisi } from '../inputs';
import { Section } from '../section';
import { CountRow } from './count-row';

interface Props {
  adetler: ZekatGirdisi['adetler'];
  products: Urunler;
  niteleyici: string;
  change: GirdiDegistir;
}

export function CoinSection({ adetler, products, niteleyici, change }: Props) {
  return (
    <Section title="Sarrafiye" note={`Adet gir; ${niteleyici} alış fiyatıyla değerlenir.`}>
      <Card>
        {SARRAFIYE.map(({ code, ad }) => {
          const alis = urunAlisi(code, products);
          const typed = adetler[code] ?? '';
          return (
            <CountRow
              key={code}
              label={ad}
              aria-label={`${ad} adedi`}
              placeholder="0"
              value={typed}
              onChangeText={(text) =>
                change((girdi) => ({ ...girdi, adetler: { ...girdi.adetler, [code]: text } }))
              }
              worth={alis === null ? 'fiyat yok' : alis * Math.max(0, tutarOku(typed))}
            />
          );
        })}
      </Card>
    </Section>
  );
}
