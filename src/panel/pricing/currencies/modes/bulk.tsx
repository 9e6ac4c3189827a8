// The two buttons that switch every currency, and their question.

import { ScrollView, StyleSheet, View } from 'react-native';
import type { DovizFarkKaydi, DovizKipi } from '@/core/rates/record';
import { ciftYaz } from '@/core/rates/spreads';
import { unbroken } from '@/core/text/unbroken';
import { fixed } from '@/core/theme';
import { OnayPenceresi, OnaySatiri } from '@/panel/kit/frame/confirmation';
import { panelStyles } from '@/panel/kit/styles';
import { Muted } from '@/panel/kit/text';
import { Chip } from '@/ui/controls/chip';
import { Caption } from '@/ui/text/caption';
import { useTheme } from '@/ui/theme';
import { kisaAd } from '../checks';
import { elleDegeri } from '../draft';
import type { EditorProps } from '../editor';
import { canliOnizleme, type TopluKipAdimi, topluPlan } from './plans';

const TEXTS = {
  elle: {
    chip: 'Tümünü elle fiyata al',
    title: 'Tüm kurlar elle fiyata alınsın mı?',
    confirm: 'kuru elle fiyata al',
    intro:
      'Bu kurlar şu anki yayın değeriyle (canlı + fark + yuvarlama) elle fiyata geçer: Döviz listesinde, widget\'larda, hesaplarda ve TV döviz bandında kaybolmaz. Fiyatları sonra "Elle fiyatlı kurlar" bölümünden güncellersiniz; 72 saat güncellenmeyen kur listede "son fiyat" olarak görünür, 10 gün sonra listeden kalkar. Kayıtlı fark ve yuvarlama saklanır, canlıya dönünce yeniden geçerli olur.',
  },
  canli: {
    chip: 'Tümünü canlıya döndür',
    title: 'Tüm kurlar canlıya döndürülsün mü?',
    confirm: 'kuru canlıya döndür',
    intro: 'Elle fiyatlar kaldırılır; bu kurlar piyasa verisi + kayıtlı fark ve yuvarlamayla yayınlanır.',
  },
};

export function BulkButtons({ editor, editing, writing }: EditorProps) {
  return (
    <View style={styles.block}>
      <Caption>TÜM KURLAR</Caption>
      <View style={panelStyles.wrap}>
        {(['elle', 'canli'] as const).map((hedef) => {
          const count = topluPlan(hedef, editing.kayit).length;
          const { chip } = TEXTS[hedef];
          return (
            <Chip
              key={hedef}
              label={count > 0 ? `${chip} (${count})` : chip}
              spoken={`${chip}: ${count > 0 ? `${count} kur` : 'değişecek kur yok'}`}
              style={hedef === 'elle' && { borderColor: fixed.gold }}
              disabled={!!writing || count === 0}
              onPress={() => editor.topluBaslat(hedef)}
            />
          );
        })}
      </View>
      <Muted tone="inkFaint">
        Elleye geçen kur şu anki yayın değeriyle başlar; listede, widget'ta ve hesaplarda kaybolmaz.
      </Muted>
    </View>
  );
}

export function BulkDialog({
  editor,
  editing: { kayit },
  writing,
  hedef,
}: EditorProps & { hedef: DovizKipi }) {
  const { colors } = useTheme();
  const { title, confirm, intro } = TEXTS[hedef];
  const plan = topluPlan(hedef, kayit);
  const count = plan.filter(({ engel }) => !engel).length;
  return (
    <OnayPenceresi
      acik
      baslik={title}
      onayYazi={`${count} ${confirm}`}
      engelli={count === 0}
      mesgul={!!writing}
      mesgulYazi="Kaydediliyor…"
      onVazgec={editor.vazgec}
      onOnay={() => editor.topluGonder(hedef)}
    >
      <ScrollView nestedScrollEnabled style={styles.body} contentContainerStyle={styles.block}>
        <Muted>{intro}</Muted>
        {plan.map((adim) => (
          <OnaySatiri
            key={adim.k}
            ad={kisaAd(adim.k)}
            renk={adim.engel ? colors.down : hedef === 'elle' && !adim.elle ? colors.goldDim : undefined}
          >
            {stepText(hedef, kayit, adim)}
          </OnaySatiri>
        ))}
        <Muted tone="inkFaint">
          Kayıt kur kur yapılır; bir kur reddedilirse (ör. bu arada başka cihazdan değiştirildiyse) diğerleri
          yine geçer ve sonuç tek tek yazılır. Her değişiklik işlem günlüğüne düşer.
          {hedef === 'elle' &&
            ' Yazılan değer kayıt anındaki yayın değeridir (piyasa bu arada oynadıysa birkaç kuruş farklı olabilir).'}
        </Muted>
      </ScrollView>
    </OnayPenceresi>
  );
}

function stepText(hedef: DovizKipi, kayit: DovizFarkKaydi, { k, elle, engel }: TopluKipAdimi): string {
  if (engel) return `Atlanır — ${engel}`;
  if (hedef === 'elle')
    return elle
      ? unbroken(ciftYaz(elle))
      : 'Şu an yayında değil — elle fiyat girilene kadar listede görünmez';
  const [eski, ham] = [elleDegeri(kayit.elle?.[k]), kayit.ham?.[k]];
  const canli = ham ? ` → canlı ${unbroken(ciftYaz(canliOnizleme(kayit, k, ham)))}` : '';
  return `${eski ? `elle ${unbroken(ciftYaz(eski))}` : 'elle fiyat yok'}${canli}`;
}

const styles = StyleSheet.create({ block: { gap: 8 }, body: { maxHeight: 420 } });
