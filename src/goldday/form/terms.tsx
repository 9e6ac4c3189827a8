import { StyleSheet, View } from 'react-native';
import { addDays } from '@/core/base/calendar';
import { ayEkle, tarihMetni } from '@/core/goldday/dates';
import { GRUP_ADI_SINIRI } from '@/core/goldday/shared-copy';
import { BIRIMLER, birimAd } from '@/core/goldday/units';
import { KISA_AYLAR } from '@/core/text/turkish';
import { Metin, Note, shared } from '@/goldday/text';
import { Announced } from '@/ui/accessibility/announced';
import { Choices } from '@/ui/controls/chip';
import { Field } from '@/ui/controls/field';
import { Step } from '@/ui/controls/step';
import { Caption } from '@/ui/text/caption';
import { FittingText } from '@/ui/text/fitting-text';
import { useTheme } from '@/ui/theme';
import type { SectionProps } from './draft';

const UNITS = BIRIMLER.map(({ k, ad }) => ({ key: k as string, label: ad }));

const SIKLIKLAR = [
  { key: 'ay', label: 'Her ay' },
  { key: 'hafta', label: 'Her hafta' },
] as const;

/** What the members have agreed on: the name, the amount and the calendar. */
export function Terms({ taslak, change }: SectionProps) {
  const { ilkGun } = taslak;
  const stepDays = (days: number) => change((t) => ({ ilkGun: addDays(t.ilkGun, days, 0) }));
  const stepMonths = (months: number) => change((t) => ({ ilkGun: ayEkle(t.ilkGun, months) }));
  return (
    <>
      <View style={shared.section}>
        <Caption role="heading">GÜNÜN ADI</Caption>
        <Field
          aria-label="Günün adı"
          autoCapitalize="words"
          autoCorrect={false}
          placeholder="örn. Kuzenler, Komşular"
          maxLength={GRUP_ADI_SINIRI}
          value={taslak.ad}
          onChangeText={(ad) => change({ ad })}
        />
      </View>

      <View style={shared.section}>
        <Caption role="heading">NE GETİRİLİYOR?</Caption>
        <Choices
          label="Ne getiriliyor?"
          options={UNITS}
          value={taslak.birim}
          onChange={(birim) => change({ birim })}
        />
      </View>

      <View style={shared.section}>
        <Caption role="heading">KİŞİ BAŞI</Caption>
        <View style={shared.row}>
          <Field
            figures
            aria-label="Kişi başı miktar"
            keyboardType="decimal-pad"
            returnKeyType="done"
            selectTextOnFocus
            value={taslak.miktar}
            onChangeText={(miktar) => change({ miktar })}
            style={styles.amount}
          />
          <Metin tone="inkDim" style={shared.fill}>
            {birimAd(taslak.birim)} getirir
          </Metin>
        </View>
      </View>

      <View style={shared.section}>
        <Caption role="heading">İLK GÜN</Caption>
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
        <Announced text={tarihMetni(ilkGun, true)} atFirst={false}>
          <Note size={14}>{tarihMetni(ilkGun, true)}</Note>
        </Announced>
      </View>

      <View style={shared.section}>
        <Caption role="heading">NE SIKLIKLA?</Caption>
        <Choices
          even
          label="Ne sıklıkla?"
          options={SIKLIKLAR}
          value={taslak.siklik}
          onChange={(siklik) => change({ siklik })}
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
  const { colors, large } = useTheme();
  return (
    <View style={[styles.box, { flex: share, backgroundColor: colors.card, borderColor: colors.hair }]}>
      <Step
        sign="‹"
        spoken={`${word} bir geri al`}
        hitSlop={{ right: 10 }}
        onPress={() => step(-1)}
        style={styles.key}
      />
      <View pointerEvents="none" style={shared.fill}>
        <FittingText style={[styles.value, { color: colors.num, fontSize: large ? 18 : 16 }]}>
          {text}
        </FittingText>
      </View>
      <Step
        sign="›"
        spoken={`${word} bir ileri al`}
        hitSlop={{ left: 10 }}
        onPress={() => step(1)}
        style={styles.key}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  amount: { width: 124 },
  boxes: { flexDirection: 'row', gap: 8 },
  box: { flexDirection: 'row', alignItems: 'center', borderRadius: 12, borderWidth: 1 },
  key: { width: 30, height: 46, borderWidth: 0 },
  value: { fontWeight: '700', textAlign: 'center' },
});
