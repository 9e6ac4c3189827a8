import { StyleSheet, View } from 'react-native';
import type { VitrinUrunu } from '@/core/members/showcase';
import type { MagazaIstatistigi } from '@/core/members/statistics';
import { magazayiAc } from '@/directory/open-store';
import { panelStyles } from '@/panel/kit/styles';
import { Muted, PanelText, TextLink } from '@/panel/kit/text';
import { useApp } from '@/shell/state/use-app';
import { Badge } from '@/ui/badge';
import { Card } from '@/ui/card';
import { Chip } from '@/ui/controls/chip';
import { Press } from '@/ui/controls/press';
import { useTheme } from '@/ui/theme';
import type { VitrinDurumu } from './keeper';
import { ProductRow, type UrunIslemleri } from './row';
import type { UrunDurumu } from './rules';

interface Props extends VitrinDurumu {
  durumlar: UrunDurumu[];
  bakilma: MagazaIstatistigi['urunBakilma'];
  yukle: () => void;
  siliniyor: readonly VitrinUrunu['id'][];
  islemler: UrunIslemleri;
}

export function ProductList({ cevap, okunamadi, durumlar, bakilma, yukle, siliniyor, islemler }: Props) {
  const { jeweler } = useApp();
  const { colors } = useTheme();
  const products = cevap?.products ?? [];
  return (
    <Card title={products.length > 0 ? `Ürünlerin (${products.length})` : 'Ürünlerin'}>
      {cevap?.sinirsiz && (
        <View style={panelStyles.wrap}>
          <Badge label="SINIRSIZ VİTRİN" />
        </View>
      )}
      {cevap && (
        <Muted>
          {cevap.acik === undefined ? 'Premium üyeyken bu ürünler' : 'Yayındaki ürünlerin'} mağaza sayfanda
          sergilenir. Stokta olmayanı silmeden gizleyebilirsin.
          {bakilma && ' 👁 son 30 günde ürüne yakından bakılma sayısıdır.'}
        </Muted>
      )}
      <View style={panelStyles.wrap}>
        <Chip
          label="👁 Mağazamı Önizle"
          onPress={() => jeweler?.id !== undefined && magazayiAc(String(jeweler.id))}
        />
      </View>
      {okunamadi && (
        <TextLink
          label={`Ürünler alınamadı${cevap ? ' — liste güncel olmayabilir' : ''}. Tekrar denemek için dokun.`}
          tone="down"
          onPress={yukle}
        />
      )}
      {!cevap && !okunamadi && <Muted tone="inkFaint">Yükleniyor…</Muted>}
      {cevap && products.length === 0 && (
        <Press onPress={() => islemler.formAc(null)} style={[styles.empty, { borderColor: colors.goldDim }]}>
          <PanelText aria-hidden style={styles.ring}>
            💍
          </PanelText>
          <PanelText style={panelStyles.rowTitle}>Vitrinin henüz boş</PanelText>
          <Muted style={styles.centred}>
            İlk ürününü ekle: fotoğraf, gram ve ayar seçersen fiyatı canlı hesaplanır; mağaza sayfanda hemen
            görünür.
          </Muted>
        </Press>
      )}
      {products.map((urun, index) => (
        <ProductRow
          key={urun.id}
          urun={urun}
          durum={durumlar[index] ?? 'yayinda'}
          index={index}
          count={products.length}
          bakilma={bakilma ? (bakilma[urun.id]?.month ?? 0) : null}
          siliniyor={siliniyor.includes(urun.id)}
          islemler={islemler}
        />
      ))}
    </Card>
  );
}

const styles = StyleSheet.create({
  empty: {
    alignItems: 'center',
    gap: 6,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderRadius: 14,
    padding: 20,
  },
  ring: { fontSize: 34 },
  centred: { textAlign: 'center' },
});
