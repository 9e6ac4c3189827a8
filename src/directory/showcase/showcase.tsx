import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { getMyProducts } from '@/core/api/jeweler';
import { quietly } from '@/core/base/async';
import { type VitrinUrunu, yayindaMi } from '@/core/members/showcase';
import type { RehberKuyumcusu } from '@/core/members/types';
import { telVarMi } from '@/core/text/phone';
import { vitrinPaylasimZamani } from '@/core/text/times';
import { fixed, serif } from '@/core/theme';
import { shareText } from '@/platform/one-share';
import { paylasimImzasi } from '@/shell/invites/sharing';
import { usePriceLabel } from '@/shell/live/use-price-label';
import { useApp } from '@/shell/state/use-app';
import { useTheme } from '@/ui/theme';
import { useLoad } from '@/ui/use-load';
import { iletisim } from '../store/actions';
import type { Ziyaret } from '../store/use-visit';
import { useBegeniler } from './likes';
import { UrunKarti } from './product-card';
import { bilgiMesaji, urunMetinleri, urunPaylasimMetni } from './texts';

/** The gesture and animation packages are large, and only the gallery needs them. */
const loadGallery = () => import('../gallery/gallery');

interface Props {
  shop: RehberKuyumcusu;
  ziyaret: Ziyaret;
}

/** A shop's products with their live prices. Its owner sees them also while nobody else does. */
export function Vitrin({ shop, ziyaret }: Props) {
  const { kendiMagazam, say, urunBakildi } = ziyaret;
  const { jewelerToken, products, yayin, updatedAtIso, lastUpdate, degisimAtIso } = useApp();
  const { colors } = useTheme();
  const etiket = usePriceLabel();
  const own = useLoad(kendiMagazam ? jewelerToken : null, getMyProducts).value;
  const { begendim, begeniSayisi, begen } = useBegeniler(shop.id);
  const [acilis, setAcilis] = useState<number | null>(null);
  const urunler = own ? own.products.filter(yayindaMi) : shop.products;
  const gallery = useLoad(urunler.length > 0 || acilis !== null ? 'gallery' : null, loadGallery);
  if (urunler.length === 0 && shop.tier !== 'premium' && !kendiMagazam && acilis === null) return null;

  const tahta = { products, etiket };
  const { ara, yaz } = iletisim(shop, say);
  const bilgiAl = (urun: VitrinUrunu) => yaz(bilgiMesaji(urun.name));
  const urunPaylas = (urun: VitrinUrunu) => {
    const zaman = vitrinPaylasimZamani(yayin, updatedAtIso, lastUpdate, degisimAtIso);
    quietly(
      shareText(urunPaylasimMetni(urun, tahta, { magaza: shop.name, zaman, imza: paylasimImzasi(false) })),
    );
  };
  const open = (index: number) => {
    if (gallery.error) void gallery.reload();
    setAcilis(index);
  };
  const UrunGorunumu = gallery.value?.UrunGorunumu;

  return (
    <View style={styles.section}>
      <Text role="heading" style={[styles.title, { color: colors.accent }]}>
        Vitrin
      </Text>
      {own && !(own.acik ?? shop.tier === 'premium') && (
        <Text style={styles.warning}>⚠ Önizleme: Vitrinin şu an yalnız sana görünüyor.</Text>
      )}
      {urunler.length === 0 ? (
        <Text style={[styles.empty, { color: colors.inkDim }]}>
          Bu mağaza henüz vitrinine ürün eklememiş.
        </Text>
      ) : (
        <View style={styles.grid}>
          {urunler.map((urun, index) => (
            <UrunKarti
              key={urun.id}
              urun={urun}
              metinler={urunMetinleri(urun, tahta)}
              begendim={begendim(urun)}
              begeniSayisi={begeniSayisi(urun)}
              ac={() => open(index)}
              sor={() => bilgiAl(urun)}
              begen={() => begen(urun)}
              paylas={() => urunPaylas(urun)}
            />
          ))}
        </View>
      )}
      {UrunGorunumu && (
        <UrunGorunumu
          urunler={urunler}
          acilis={acilis}
          kapat={() => setAcilis(null)}
          fiyat={(urun) => urunMetinleri(urun, tahta).fiyat}
          fiyatNotu={(urun) => urunMetinleri(urun, tahta).fiyatNotu}
          detay={(urun) => urunMetinleri(urun, tahta).detay}
          begendim={begendim}
          begeniSayisi={begeniSayisi}
          begen={begen}
          sor={bilgiAl}
          ara={telVarMi(shop.tel) ? ara : undefined}
          paylas={urunPaylas}
          gosterildi={urunBakildi}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: 10, marginTop: 8 },
  title: { fontFamily: serif, fontSize: 17, fontWeight: '700' },
  warning: { fontSize: 13, fontWeight: '600', color: fixed.amber },
  empty: { fontSize: 13.5 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
});
