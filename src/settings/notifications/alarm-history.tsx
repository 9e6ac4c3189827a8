import { useState } from 'react';
import { Text, View } from 'react-native';
import { type AlarmGecmisiKaydi, alarmTarafi } from '@/core/alarms/record';
import { Bolum, Satir, shared } from '@/settings/kit';
import { Chip } from '@/ui/controls/chip';
import { useTheme } from '@/ui/theme';
import { useToday } from '@/ui/use-now';
import { openPage, useBoardProducts } from './pages';
import { Price } from './price';
import { tarafAdi, yaklasikZaman, yonMetinleri } from './texts';

const FOLDED_ROWS = 5;

export function AlarmGecmisi({ gecmis }: { gecmis: AlarmGecmisiKaydi[] }) {
  const [expanded, setExpanded] = useState(false);
  const { hasPage } = useBoardProducts();
  if (gecmis.length === 0) return null;
  return (
    <Bolum baslik="SON ÇALAN ALARMLAR">
      {(expanded ? gecmis : gecmis.slice(0, FOLDED_ROWS)).map((kayit, i) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: two alarms can be equal, and a row holds no state
        <FiredRow key={i} kayit={kayit} ilk={i === 0} hasPage={hasPage(kayit.kod)} />
      ))}
      {gecmis.length > FOLDED_ROWS && (
        <Satir
          ikon={expanded ? 'chevron-up' : 'chevron-down'}
          yazi={expanded ? 'Daha az göster' : `Tümünü göster (${gecmis.length})`}
          sag={<View />}
          bas={() => setExpanded(!expanded)}
        />
      )}
    </Bolum>
  );
}

interface FiredRowProps {
  kayit: AlarmGecmisiKaydi;
  ilk: boolean;
  /** Its product is still on the board. */
  hasPage: boolean;
}

function FiredRow({ kayit, ilk, hasPage }: FiredRowProps) {
  const { colors } = useTheme();
  const today = useToday();
  const { kod, ad, yon, esik, gorulen, at } = kayit;
  const again = (
    <Chip
      label="Yeniden kur"
      spoken={`${ad} alarmını yeniden kur`}
      tone="accent"
      onPress={() => openPage(kod, { esik: String(esik), yon, taraf: alarmTarafi(kayit) })}
    />
  );
  return (
    <Satir
      ilk={ilk}
      vurgu
      ikon="alarm-outline"
      yazi={ad}
      alt={
        <>
          <Text style={[shared.small, { color: colors.inkDim }]}>
            {`${tarafAdi(kayit)} `}
            <Price kod={kod} value={esik} />
            {` ${yonMetinleri(kayit).oldu} · görülen `}
            <Price kod={kod} value={gorulen} />
          </Text>
          <Text style={[shared.small, { color: colors.inkFaint }]}>{yaklasikZaman(at, today)}</Text>
        </>
      }
      sag={hasPage ? again : undefined}
    />
  );
}
