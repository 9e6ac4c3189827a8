import { View } from 'react-native';
import { ODA_ADI } from '@/core/settings';
import { Card } from '@/ui/card';
import { Bold, layout, Words } from '../../kit/texts';

/** `eski`: the prices are not today's. */
export function Reminder({ eski }: { eski: boolean }) {
  return (
    <Card look="gold">
      <Words>
        Bu sonuç <Bold>{eski ? 'son altın fiyatına' : 'bugünkü altın fiyatına'}</Bold> ve{' '}
        <Bold>senin girdiğin bilgilere</Bold> dayanır; fiyat değiştikçe sonuç da değişir.
      </Words>
      <Words>
        Zekat, nisaba ulaştığın günden <Bold>bir yıl sonra</Bold> gerekir; o yıl henüz dolmadıysa bugün zekat
        vermen gerekmez. Yaygın görüşe göre varlığının yıl içinde artıp azalması bu süreyi bozmaz.
      </Words>
      <Words>
        En iyisi, <Bold>sabit bir gün belirleyip</Bold> zekatını her yıl o gün hesaplamak ve vermektir.
        Rakamları da <Bold>kuyumcunla teyit et</Bold>.
      </Words>
    </Card>
  );
}

export function ClosingNote() {
  return (
    <View style={layout.stack}>
      <Words kind="note">
        Bu ekran bir hesaplama aracıdır; <Bold>dinî hüküm (fetva) vermez</Bold>, mali tavsiye ya da yatırım
        tavsiyesi de değildir. Sonuç tamamen senin girdiğin bilgilere ve o anki altın fiyatına dayanır; eksik
        ya da yanlış bilgi, yanlış sonuç verir.
      </Words>
      <Words kind="note">
        Fiyatlar, {ODA_ADI} tarafından yayınlanan tavsiye niteliğindeki değerlerdir ve gün içinde değişir.
        Süreler kamerî yıla (354 gün) göre hesaplanır. Ayarlar için Türkiye'deki damga değerleri kullanılır:
        24 ayar 995, 22 ayar 916, 18 ayar 750, 14 ayar 585 milyem.
      </Words>
      <Words kind="note">
        Nisap, kullandığın takılar, zekatın kimlere verileceği ve her türlü dinî tereddüdün için{' '}
        <Bold>müftülüğe</Bold>, rakamlar için <Bold>kuyumcuna</Bold> danış. Bu hesabı kullanmanın sorumluluğu
        sana aittir.
      </Words>
    </View>
  );
}
