import { useIsFocused } from 'expo-router';
import { useRef, useState } from 'react';
import { FlatList, RefreshControl, StyleSheet, View } from 'react-native';
import { takipciSayisi } from '@/core/members/directory-order';
import type { RehberKuyumcusu } from '@/core/members/types';
import { useAltBarPayi } from '@/shell/frame/tab-bar';
import { useApp } from '@/shell/state/use-app';
import { SearchField } from '@/ui/controls/search-field';
import { useTheme } from '@/ui/theme';
import { useInSight } from '@/ui/use-in-sight';
import { MINUTE_MS, useDakika } from '@/ui/use-now';
import { OneCikanlar } from './featured/slideshow';
import { useTakipciSayilari, useTakipler } from './follows/use-follows';
import { NoRows } from './list/no-rows';
import {
  acikHaritasi,
  aramayaUyanlar,
  oneCikanKuyumcular,
  rehberSatirlariniDiz,
  temelSira,
  temelSiralar,
} from './list/rows';
import { ShopCard } from './list/shop-card';
import { useHikayeliKuyumcular } from './rings/use-rings';

const idOf = (shop: RehberKuyumcusu) => shop.id;

/** The chamber's jewelers: a search, the featured ones, and a card for each. */
export function RehberScreen() {
  const { shops, odaInfo } = useApp();
  const { colors } = useTheme();
  const focused = useIsFocused();
  const now = useDakika(focused) * MINUTE_MS;
  const { firstLoad, pulling, pull } = useReload();
  const { takipler, degistir } = useTakipler();
  const takipciler = useTakipciSayilari();
  const hikayeli = useHikayeliKuyumcular();
  const altPay = useAltBarPayi();
  const [search, setSearch] = useState('');
  const list = useRef<FlatList<RehberKuyumcusu>>(null);

  const acik = acikHaritasi(shops, now);
  const siralar = temelSiralar(shops, now, odaInfo?.paketOzet);
  const ordered = rehberSatirlariniDiz(shops, takipler, (shop) => temelSira(shop, siralar));
  const rows = aramayaUyanlar(ordered, search);
  const oneCikanlar = oneCikanKuyumcular(shops);

  const changeSearch = (text: string) => {
    setSearch(text);
    // The best-placed matches would otherwise lie above the screen.
    list.current?.scrollToOffset({ offset: 0, animated: false });
  };

  return (
    <View style={[styles.screen, { backgroundColor: colors.appBg }]}>
      <SearchField
        aria-label="Kuyumcu veya semt ara"
        placeholder="Kuyumcu veya semt ara…"
        clearButtonMode="while-editing"
        value={search}
        onChangeText={changeSearch}
        style={styles.search}
      />
      <FlatList
        ref={list}
        data={rows}
        keyExtractor={idOf}
        renderItem={({ item: shop }) => (
          <ShopCard
            shop={shop}
            acik={acik.get(shop.id) ?? null}
            takipte={takipler.includes(shop.id)}
            takipDegistir={degistir}
            takipci={takipciSayisi(takipciler, shop.id)}
            hikaye={hikayeli.get(shop.id) === false}
            colors={colors}
          />
        )}
        ListHeaderComponent={
          search === '' && odaInfo?.mobil?.oneCikanSerit !== false ? (
            <OneCikanlar shops={oneCikanlar} colors={colors} hikayeli={hikayeli} />
          ) : undefined
        }
        ListEmptyComponent={
          <NoRows
            reason={shops.length > 0 ? 'no-match' : firstLoad ? 'loading' : 'failed'}
            onClear={() => changeSearch('')}
            colors={colors}
          />
        }
        refreshControl={
          <RefreshControl
            refreshing={pulling}
            onRefresh={pull}
            tintColor={colors.accent}
            colors={[colors.accent]}
            progressBackgroundColor={colors.card}
          />
        }
        contentContainerStyle={{ paddingTop: 8, paddingBottom: altPay + 24 }}
        keyboardShouldPersistTaps="handled"
        automaticallyAdjustKeyboardInsets
        initialNumToRender={9}
        windowSize={5}
      />
    </View>
  );
}

/** Reloads the directory whenever it comes into sight, and when it is pulled down. */
function useReload() {
  const { rehberYenile } = useApp();
  const [firstLoad, setFirstLoad] = useState(true);
  const [pulling, setPulling] = useState(false);
  useInSight(() => rehberYenile().then(() => setFirstLoad(false)));
  const pull = async () => {
    setPulling(true);
    await rehberYenile();
    setPulling(false);
  };
  return { firstLoad, pulling, pull };
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  search: { marginHorizontal: 16, marginTop: 12, marginBottom: 4 },
});
