import { StyleSheet, View } from 'react-native';
import type { ListeFiyat } from '@/core/api/records';
import { yilSonra } from '@/core/base/calendar';
import { cihazAni } from '@/core/base/clock';
import { PAKETLER } from '@/core/members/packages';
import { AYLAR } from '@/core/text/turkish';
import { fixed } from '@/core/theme';
import { Bold, Box, Note } from '@/panel/kit/pieces';
import { panelStyles } from '@/panel/kit/styles';
import { Muted } from '@/panel/kit/text';
import { Chip } from '@/ui/controls/chip';
import { kdvYazi, listeTutarYazi } from '../prices/draft';
import { PAKET_ADLARI } from '../status';
import { type EklemeFormu, UYELIK_YIL_SECENEKLERI } from './form';

interface Props {
  form: EklemeFormu;
  fiyatlar: ListeFiyat['listeFiyat'] | undefined;
  change: (fields: Partial<EklemeFormu>) => void;
}

/** What is sold, for how long, and what a year of it costs. */
export function PackageBox({ form, fiyatlar, change }: Props) {
  const premium = form.paket === 'premium';
  const bitis = cihazAni(yilSonra(new Date(), form.yil));
  const sonra = premium
    ? 'Süre dolunca premium hakları kapanır, kuyumcu ÜYE haklarıyla sürer.'
    : 'Süre dolunca üyelik kapanmaz; yalnız Dikkat listesinde uyarı çıkar.';
  return (
    <Box border={premium && fixed.gold}>
      <View role="radiogroup" style={styles.choice}>
        <Muted tone="ink" style={styles.label}>
          Paket
        </Muted>
        <View style={[panelStyles.wrap, styles.chips]}>
          {PAKETLER.map((paket) => (
            <Chip
              key={paket}
              role="radio"
              label={`★ ${PAKET_ADLARI[paket]}`}
              spoken={`Paket: ${PAKET_ADLARI[paket]}`}
              selected={paket === form.paket}
              onPress={() => change({ paket })}
            />
          ))}
        </View>
      </View>
      <View role="radiogroup" style={styles.choice}>
        <Muted tone="ink" style={styles.label}>
          Süre
        </Muted>
        <View style={[panelStyles.wrap, styles.chips]}>
          {UYELIK_YIL_SECENEKLERI.map((yil) => (
            <Chip
              key={yil}
              role="radio"
              label={`${yil} yıl`}
              spoken={`Süre: ${yil} yıl`}
              selected={yil === form.yil}
              onPress={() => change({ yil })}
            />
          ))}
        </View>
      </View>
      {fiyatlar && (
        <Muted tone="ink">
          <Bold color={premium ? fixed.starGold : undefined}>{PAKET_ADLARI[form.paket]}</Bold>
          {` · ${listeTutarYazi(fiyatlar[form.paket])} / yıl (KDV ${kdvYazi(fiyatlar.kdvDahil)})`}
        </Muted>
      )}
      <Note>{`Bugün başlar, ${bitis.gun} ${AYLAR[bitis.ay]} ${bitis.yil} biter. ${sonra} Kuyumcu ilk girişte sözleşmede bu paketi ve fiyatı görür.`}</Note>
    </Box>
  );
}

const styles = StyleSheet.create({
  choice: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  chips: { flex: 1 },
  label: { minWidth: 44, fontWeight: '700' },
});
