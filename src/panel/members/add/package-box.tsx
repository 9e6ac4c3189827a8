import { StyleSheet, View } from 'react-native';
import type { ListeFiyat } from '@/core/api/records';
import { yilSonra } from '@/core/base/calendar';
import { phoneClock } from '@/core/base/clock';
import { PAKETLER } from '@/core/members/packages';
import { gunAy } from '@/core/text/days';
import { fixed } from '@/core/theme';
import { Bold, Box, Note } from '@/panel/kit/pieces';
import { Muted } from '@/panel/kit/text';
import { Choices } from '@/ui/controls/chip';
import { useToday } from '@/ui/use-now';
import { kdvYazi, listeTutarYazi } from '../prices/draft';
import { PAKET_ADLARI } from '../status';
import { type EklemeFormu, UYELIK_YIL_SECENEKLERI } from './form';

interface Props {
  disabled: boolean;
  form: EklemeFormu;
  fiyatlar: ListeFiyat['listeFiyat'] | undefined;
  change: (fields: Partial<EklemeFormu>) => void;
}

const PAKET_SECENEKLERI = PAKETLER.map((key) => ({
  key,
  label: `★ ${PAKET_ADLARI[key]}`,
  spoken: `Paket: ${PAKET_ADLARI[key]}`,
}));
const YIL_SECENEKLERI = UYELIK_YIL_SECENEKLERI.map((key) => ({
  key,
  label: `${key} yıl`,
  spoken: `Süre: ${key} yıl`,
}));

/** What is sold, for how long, and what a year of it costs. */
export function PackageBox({ disabled, form, fiyatlar, change }: Props) {
  const premium = form.paket === 'premium';
  const bitis = phoneClock(yilSonra(new Date(useToday()), form.yil));
  const sonra = premium
    ? 'Süre dolunca premium hakları kapanır, kuyumcu ÜYE haklarıyla sürer.'
    : 'Süre dolunca üyelik kapanmaz; yalnız Dikkat listesinde uyarı çıkar.';
  return (
    <Box border={premium && fixed.gold}>
      <View style={styles.choice}>
        <Muted aria-hidden tone="ink" style={styles.label}>
          Paket
        </Muted>
        <Choices
          label="Paket"
          options={PAKET_SECENEKLERI}
          value={form.paket}
          disabled={disabled}
          onChange={(paket) => change({ paket })}
          style={styles.chips}
        />
      </View>
      <View style={styles.choice}>
        <Muted aria-hidden tone="ink" style={styles.label}>
          Süre
        </Muted>
        <Choices
          label="Süre"
          options={YIL_SECENEKLERI}
          value={form.yil}
          disabled={disabled}
          onChange={(yil) => change({ yil })}
          style={styles.chips}
        />
      </View>
      {fiyatlar && (
        <Muted tone="ink">
          <Bold color={premium ? fixed.starGold : undefined}>{PAKET_ADLARI[form.paket]}</Bold>
          {` · ${listeTutarYazi(fiyatlar[form.paket])} / yıl (KDV ${kdvYazi(fiyatlar.kdvDahil)})`}
        </Muted>
      )}
      <Note>{`Bugün başlar, ${gunAy(bitis)} ${bitis.yil} biter. ${sonra} Kuyumcu ilk girişte sözleşmede bu paketi ve fiyatı görür.`}</Note>
    </Box>
  );
}

const styles = StyleSheet.create({
  choice: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  chips: { flex: 1 },
  label: { minWidth: 44, fontWeight: '700' },
});
