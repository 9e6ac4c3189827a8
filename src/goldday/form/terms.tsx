import { Pressable, StyleSheet, View } from 'react-native';
import { addDays } from '@/core/base/calendar';
import { ayEkle, tarihMetni } from '@/core/goldday/dates';
import { GRUP_ADI_SINIRI } from '@/core/goldday/shared-copy';
import { BIRIMLER, birimAd } from '@/core/goldday/units';
import { KISA_AYLAR } from '@/core/text/turkish';
import { Caption, Field, Metin, Note, shared } from '@/goldday/kit';
import { useApp } from '@/shell/state/use-app';
import { FittingText } from '@/ui/text/fitting-text';
import { Chips } from './chips';
import type { SectionProps } from './draft';

const SIKLIKLAR = [
  { k: 'ay', ad: 'Her ay' },
  { k: 'hafta', ad: 'Her hafta' },
] as const;

/** What the members have agreed on: the name, the amount and the calendar. */
export function Terms({ taslak, change }: SectionProps) {
  const { ilkGun } = taslak;
  const stepDays = (days: number) => change((t) => ({ ilkGun: addDays(t.ilkGun, days, 0) }));
  const stepMonths = (months: number) => change((t) => ({ ilkGun: ayEkle(t.ilkGun, months) }));
  return (
    <>
      <View style={shared.section}>
        <Caption>GÜNÜN ADI</Caption>
        <Field
          aria-label="Günün adı"
          placeholder="örn. Kuzenler, Komşular"
          maxLength={GRUP_ADI_SINIRI}
          value={taslak.ad}
          onChangeText={(ad) => change({ ad })}
        />
      </View>

      <View style={shared.section}>
        <Caption>NE GETİRİLİYOR?</Caption>
        <Chips<string>
          label="Ne getiriliyor?"
          options={BIRIMLER}
          value={taslak.birim}
          onChange={(birim) => change({ birim })}
        />
      </View>

      <View style={shared.section}>
        <Caption>KİŞİ BAŞI</Caption>
        <View style={shared.row}>
          <Field
            aria-label="Kişi başı miktar"
            keyboardType="decimal-pad"
            returnKeyType="done"
            selectTextOnFocus
            value={taslak.miktar}
            onChangeText={(miktar) => change({ miktar })}
            style={styles.amount}
          />
          <Metin color="inkDim" style={shared.fill}>
            {birimAd(taslak.birim)} getirir
          </Metin>
        </View>
      </View>

      <View style={shared.section}>
        <Caption>İLK GÜN</Caption>
        <View style={styles.boxes}>
          <Stepper word="Günü" text={String(ilkGun.getDate())} share={1} step={stepDays} />
          <Stepper word="Ayı" text={KISA_AYLAR[ilkGun.getMonth()] ?? ''} share={1.1} step={stepMonths} />
          <Stepper
            word="Yılı"
            text={String(ilkGun.getFullYear())}
            share={1.2}
            step={(n) => stepMonths(12 * n)}
          />
        </View>
        <Note size={14} accessibilityLiveRegion="polite">
          {tarihMetni(ilkGun, true)}
        </Note>
      </View>

      <View style={shared.section}>
        <Caption>NE SIKLIKLA?</Caption>
        <Chips
          label="Ne sıklıkla?"
          options={SIKLIKLAR}
          value={taslak.siklik}
          onChange={(siklik) => change({ siklik })}
          equal
        />
      </View>
    </>
  );
}

interface StepperProps {
  word: string;
  text: string;
  /** Of the row's width. */
  share: number;
  step: (by: number) => void;
}

function Stepper({ word, text, share, step }: StepperProps) {
  const { colors, buyukYazi } = useApp();
  const arrow = (sign: string, label: string, by: number) => (
    <Pressable
      role="button"
      aria-label={`${word} ${label}`}
      hitSlop={by < 0 ? { right: 10 } : { left: 10 }}
      onPress={() => step(by)}
      style={({ pressed }) => [styles.arrow, pressed && shared.pressed]}
    >
      <Metin size={24} color="accent" allowFontScaling={false}>
        {sign}
      </Metin>
    </Pressable>
  );
  return (
    <View style={[styles.box, { flex: share, backgroundColor: colors.card, borderColor: colors.hair }]}>
      {arrow('‹', 'bir geri al', -1)}
      <View pointerEvents="none" style={shared.fill}>
        <FittingText style={[styles.value, { color: colors.num, fontSize: buyukYazi ? 18 : 16 }]}>
          {text}
        </FittingText>
      </View>
      {arrow('›', 'bir ileri al', 1)}
    </View>
  );
}

const styles = StyleSheet.create({
  amount: { width: 124, fontWeight: '700', textAlign: 'center' },
  boxes: { flexDirection: 'row', gap: 8 },
  box: { flexDirection: 'row', alignItems: 'center', borderRadius: 13, borderWidth: 1 },
  arrow: { width: 30, minHeight: 46, alignItems: 'center', justifyContent: 'center' },
  value: { fontWeight: '700', textAlign: 'center' },
});
