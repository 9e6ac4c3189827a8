import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { yerelIso } from '@/core/base/calendar';
import { trGun } from '@/core/text/days';
import { hataMetni } from '@/core/text/errors';
import { fiyatAniIso } from '@/core/text/times';
import { satislar } from '@/history/boards/board';
import { BoardList, BoardMessage } from '@/history/boards/list';
import { useGecmisPaylas } from '@/history/boards/sharing';
import { bugunEtiketi } from '@/history/boards/tags';
import { tamTarih } from '@/history/days';
import { usePriceLabel } from '@/shell/live/use-price-label';
import { useApp } from '@/shell/state/use-app';
import { TitleBand } from '@/ui/screen/title-band';
import { Theme, useTheme } from '@/ui/theme';
import { useLoad } from '@/ui/use-load';
import { useNow } from '@/ui/use-now';
import { useOnChange } from '@/ui/use-on-change';
import { type GunTahtasi, gecmisGunleriGetir, MUSTERI_GUNU, panoEskiMi } from './closings';
import { DayPicker } from './day-picker';
import { GunIci } from './intraday';

/** Customers see the closing boards of past days; whoever is logged in sees every day hour by hour, today too. */
export function GecmisScreen() {
  const { buyukYazi, role, products, updatedAtIso, yayin } = useApp();
  const { colors } = useTheme();
  const insets = useSafeAreaInsets();
  const girisli = role !== null;
  const now = useNow();
  const bugun = yerelIso(now);
  const [chosen, setChosen] = useState<string | null>(null);
  // One key for both lists: after a login or a logout the former one stays until the new one is there.
  const { value: gecmis, error, loading, reload } = useLoad('days', () => gecmisGunleriGetir(girisli));
  useOnChange(`${girisli} ${bugun}`, reload);

  const gunler = gecmis && girisli ? [{ date: bugun, products }, ...gecmis] : gecmis;
  // Some servers write the board anew each minute, also while they are closed.
  const eski = panoEskiMi(fiyatAniIso(yayin, updatedAtIso), bugun);
  const first = girisli && gecmis?.length && eski ? 1 : 0;
  const selected = chosen ?? gunler?.[first]?.date;
  const gun = gunler?.find(({ date }) => date === selected);
  const altBosluk = insets.bottom + 24;
  return (
    <Theme large={buyukYazi}>
      <View style={[styles.screen, { backgroundColor: colors.appBg }]}>
        <TitleBand title="Geçmiş Fiyatlar" />
        <DayPicker
          tarihler={gunler?.map(({ date }) => date) ?? []}
          selected={selected}
          onSelect={setChosen}
        />
        {error ? (
          <BoardMessage
            text={hataMetni(error, 'Geçmiş fiyatlar alınamadı')}
            retry={{ busy: loading, onPress: reload }}
          />
        ) : !gun ? (
          <BoardMessage text={gunler ? 'Henüz geçmiş kayıt yok.' : 'Yükleniyor…'} />
        ) : girisli ? (
          <GunIci key={gun.date} tarih={gun.date} running={gun.date >= trGun(now)} altBosluk={altBosluk} />
        ) : (
          <ClosingList gun={gun} altBosluk={altBosluk} />
        )}
      </View>
    </Theme>
  );
}

function ClosingList({ gun, altBosluk }: { gun: GunTahtasi; altBosluk: number }) {
  const live = satislar(useApp().products);
  // A price that is only remembered says nothing of today.
  const known = usePriceLabel()?.tur !== 'son';
  const pay = useGecmisPaylas({
    tarih: gun.date,
    saat: gun.saat ?? null,
    kapanis: true,
    products: gun.products,
  });
  return (
    <>
      <BoardList
        title={`${tamTarih(gun.date)} kapanışı`}
        hint={known ? 'Renkli etiket, o günden bugüne satış fiyatının ne kadar değiştiğini gösterir.' : null}
        pay={pay}
        products={gun.products}
        tagOf={({ code, satis }) => (known ? bugunEtiketi(satis, live.get(code)) : null)}
        footnote={`Son ${MUSTERI_GUNU} günün kapanış fiyatları gösterilir.`}
        bottomSpace={altBosluk}
      />
      {pay.kart}
    </>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
});
