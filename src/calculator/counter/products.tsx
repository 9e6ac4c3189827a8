import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { kendi } from '@/core/base/readers';
import { DOVIZ_GUMUS, NAKIT_KOD, urunleriGrupla } from '@/core/bill/products';
import type { FiyatUrunu } from '@/core/feed/types';
import { DOVIZ_ESKI_NOTU } from '@/core/rates/document';
import { hapticSelect } from '@/platform/haptics';
import { Caption } from '@/ui/text/caption';
import { useTheme } from '@/ui/theme';
import { type AcikHesap, odemeSec, urunSec, yonSec } from '../account/account';
import { ODEME_TURLERI, ODEME_YONLERI, URUN_ETIKETLERI, URUN_YONLERI } from '../constants';
import { Secim } from '../controls/choice';
import { Izgara, UrunDugmesi } from '../controls/grid';
import { besliCarpan, besliYaziBoyu, sutunSayisi } from '../controls/measures';
import { SIDE_SPACE } from './body';
import { type Account, useAccount } from './use-account';

const LONGEST = Math.max(...DOVIZ_GUMUS.map(({ kisa }) => kisa.length));

interface Props {
  hesap: Account;
  urunler: readonly FiyatUrunu[];
  kurlarEski: boolean;
  ekleyiGoster(): void;
}

/** What the next line is: a product or a payment, and its side. */
export function Products({ hesap, urunler, kurlarEski, ekleyiGoster }: Props) {
  const { colors } = useTheme();
  const width = useWindowDimensions().width - 2 * SIDE_SPACE;
  const secim = useAccount(hesap, (each) => each.secim);
  const yon = useAccount(hesap, (each) => each.yon);
  const odemeTuru = useAccount(hesap, (each) => each.odemeTuru);
  const odeme = secim === NAKIT_KOD;
  const yaziBoyu = besliYaziBoyu(width, LONGEST);
  const narrow = { dar: true, yaziBoyu, azamiCarpan: besliCarpan(width, LONGEST, yaziBoyu) };
  const choose = (step: (latest: AcikHesap) => AcikHesap) => {
    hesap.set(step);
    ekleyiGoster();
    hapticSelect();
  };
  return (
    <View style={styles.groups}>
      {urunleriGrupla(urunler).map((grup) => {
        const sutun = sutunSayisi(grup.k, grup.urunler.length);
        return (
          <View key={grup.k} style={styles.group}>
            <Caption role="heading" tone="goldDim">
              {grup.baslik}
            </Caption>
            <Izgara sutun={sutun}>
              {grup.urunler.map(({ code, name, alis }) => (
                <UrunDugmesi
                  key={code}
                  yazi={kendi(URUN_ETIKETLERI, code) ?? name}
                  on={code === secim}
                  soluk={yon === 'alis' && !odeme && alis === null}
                  onPress={() => choose((latest) => urunSec(latest, code))}
                  {...(sutun === 5 && narrow)}
                />
              ))}
            </Izgara>
            {grup.k === 'doviz' && kurlarEski && (
              <Text style={[styles.stale, { color: colors.down }]}>{DOVIZ_ESKI_NOTU}</Text>
            )}
          </View>
        );
      })}
      <View style={styles.group}>
        <Caption role="heading" tone="goldDim">
          ÖDEME
        </Caption>
        <Izgara sutun={3}>
          {ODEME_TURLERI.map((tur) => (
            <UrunDugmesi
              key={tur}
              yazi={`₺ ${tur}`}
              okunan={`${tur} ödeme`}
              on={odeme && tur === odemeTuru}
              onPress={() => choose((latest) => odemeSec(latest, tur))}
            />
          ))}
        </Izgara>
      </View>
      <View style={styles.sides}>
        <Secim
          label="Yön"
          items={odeme ? ODEME_YONLERI : URUN_YONLERI}
          deger={yon}
          sec={(chosen) => {
            hesap.set((latest) => yonSec(latest, chosen));
            ekleyiGoster();
          }}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  groups: { gap: 6 },
  group: { gap: 3 },
  stale: { fontSize: 11.5 },
  sides: { marginTop: 4 },
});
