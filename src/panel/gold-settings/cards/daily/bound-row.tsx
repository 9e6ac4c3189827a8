import { StyleSheet, View } from 'react-native';
import { unbrokenFacts } from '@/core/text/unbroken';
import { ToolButton } from '@/panel/gold-settings/kit/button';
import { useFR } from '@/panel/gold-settings/kit/colors';
import { Simge } from '@/panel/gold-settings/kit/icon';
import { KesikCizgi } from '@/panel/gold-settings/kit/marks';
import { parts } from '@/panel/gold-settings/kit/parts';
import { Metin, Note, Tutar } from '@/panel/gold-settings/kit/words';
import type { BagliUrunVerisi } from '@/panel/gold-settings/view/main/daily';
import { Press } from '@/ui/controls/press';
import { TouchRest } from '@/ui/touch-rest';

interface Props {
  b: BagliUrunVerisi;
  ayir: () => void;
  bagla: () => void;
  duzenle: () => void;
}

/** Yarım under Çeyrek, Beşli under Ata: following it, or set on its own. */
export function BagliSatir({ b, ayir, bagla, duzenle }: Props) {
  const fr = useFR();
  const price = (
    <>
      <Metin renk="ad" style={[parts.name, styles.name]}>
        {b.ad} <Note style={styles.aside}>{b.bagliMi ? b.formul : 'ayrı ayarlı'}</Note>
      </Metin>
      <Tutar boyut={15}>{b.fiyat}</Tutar>
    </>
  );
  return (
    // "Tekrar bağla" comes where "Ayrı ayarla" was: a double tap must not take itself back.
    <TouchRest since={String(b.bagliMi)} style={styles.row}>
      <KesikCizgi renk={fr.cizgi} />
      {b.bagliMi ? (
        <View style={parts.row}>
          <Simge ad="bag" boyut={18} renk={fr.altin} />
          <View accessible style={parts.fill}>
            {price}
          </View>
          <ToolButton label="Ayrı ayarla" spoken={b.ayirEtiket} onPress={ayir} style={styles.separate} />
        </View>
      ) : (
        <View style={parts.row}>
          <Press
            spoken={b.duzenleEtiket}
            onPress={duzenle}
            style={[
              parts.row,
              parts.fill,
              styles.own,
              { backgroundColor: fr.duzenleZemin, borderColor: fr.duzenleKenar },
            ]}
          >
            <View style={parts.fill}>
              {price}
              <Note>{unbrokenFacts(b.milyemYazi)}</Note>
            </View>
            <Simge ad="sag" boyut={14} renk={fr.altin} />
          </Press>
          <ToolButton label="Tekrar bağla" spoken={b.baglaEtiket} onPress={bagla} style={styles.bind} />
        </View>
      )}
    </TouchRest>
  );
}

const styles = StyleSheet.create({
  row: { gap: 8 },
  name: { fontSize: 14 },
  aside: { fontFamily: 'System', fontWeight: '400' },
  separate: { maxWidth: '42%' },
  own: { minHeight: 56, borderWidth: 1.5, borderRadius: 12, paddingHorizontal: 10, paddingVertical: 6 },
  bind: { width: 76, minHeight: 56, alignSelf: 'stretch', paddingHorizontal: 4 },
});
