import type { Ref } from 'react';
import { type LayoutChangeEvent, StyleSheet, Text, View, type ViewInstance } from 'react-native';
import { hesapTL } from '@/core/bill/amounts';
import { elleHesapNotu } from '@/core/rates/currencies';
import { tied } from '@/core/text/tied';
import { trBuyuk } from '@/core/text/turkish';
import { hapticAdd } from '@/platform/haptics';
import { useTheme } from '@/ui/theme';
import { useStore } from '@/ui/use-store';
import { alanSec, girisCoz, kalemEkle, oneriyeDon, tusaBas } from '../account/account';
import { birimEtiketi, fiyatNotu, miktarEtiketi, oneriyeDonus } from '../account/labels';
import { BirimGostergesi, Gosterge, Gostergeler } from '../controls/field';
import { TusTakimi } from '../controls/keypad';
import { yeniId } from '../numbers';
import type { Account } from './use-account';
import type { CounterPrices } from './use-prices';

interface Props {
  hesap: Account;
  prices: CounterPrices;
  keypad: Ref<ViewInstance>;
  low: boolean;
  ekleyiGoster(): void;
  uyariGoster(text: string): void;
  onLayout(event: LayoutChangeEvent): void;
}

/** The two fields and the keypad: all that a key redraws. */
export function Entry({ hesap, prices, keypad, low, ekleyiGoster, uyariGoster, onLayout }: Props) {
  const onTus = (key: string) => hesap.set((latest) => tusaBas(latest, key, prices));
  const ekle = () => {
    const result = kalemEkle(hesap.get(), prices, yeniId());
    if (typeof result === 'string') return uyariGoster(result);
    hesap.set(result);
    hapticAdd();
  };
  const toMiktar = () => {
    hesap.set((latest) => alanSec(latest, 'miktar'));
    ekleyiGoster();
  };
  const toBirim = () => {
    if (!girisCoz(hesap.get(), prices).urun) return;
    hesap.set((latest) => alanSec(latest, 'birim'));
    ekleyiGoster();
  };
  const don = () => hesap.set(oneriyeDon);

  const state = useStore(hesap);
  const giris = girisCoz(state, prices);
  const { odeme, urun, resmi, tutar } = giris;
  const elleNotu = urun && resmi !== null ? elleHesapNotu(prices.elle, urun.code, prices.clock.wall) : null;
  return (
    <View onLayout={onLayout} style={styles.entry}>
      <Gostergeler>
        <Gosterge
          buyuk
          etiket={
            odeme
              ? `TUTAR ₺ · ${trBuyuk(state.odemeTuru)}`
              : miktarEtiketi(state.secim, urun?.unit === 'gram')
          }
          deger={state.miktarMetni}
          yer={urun || odeme ? '0' : 'ürün seç'}
          aktif={state.alan === 'miktar'}
          onPress={toMiktar}
        />
        {!odeme && (
          <BirimGostergesi
            etiket={birimEtiketi(giris.elle, giris.ikram)}
            deger={giris.birimMetni}
            aktif={state.alan === 'birim'}
            onPress={toBirim}
            donus={oneriyeDonus(giris)}
            don={don}
          />
        )}
      </Gostergeler>
      <PriceNote text={fiyatNotu(giris, state.yon, prices.milyem)} manual={elleNotu?.metin} />
      <TusTakimi
        kokRef={keypad}
        low={low}
        onTus={onTus}
        ekle={ekle}
        ekleEtiket={tutar === null ? 'Ekle' : `Ekle · ${hesapTL(tutar)}`}
      />
    </View>
  );
}

function PriceNote({ text, manual }: { text: string; manual?: string }) {
  const { colors } = useTheme();
  if (!text && !manual) return null;
  return (
    <Text style={[styles.note, { color: colors.inkDim }]}>
      {tied(text)}
      {text && manual ? ' · ' : ''}
      {manual ? <Text style={styles.manual}>{manual}</Text> : null}
    </Text>
  );
}

const styles = StyleSheet.create({
  entry: { gap: 7, marginTop: 8 },
  note: { fontSize: 11.5, paddingHorizontal: 2 },
  manual: { fontWeight: '800' },
});
