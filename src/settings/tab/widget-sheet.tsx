import { useEffect, useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { quietly } from '@/core/base/async';
import { fixed, serif } from '@/core/theme';
import { shared } from '@/settings/kit';
import { Button } from '@/ui/controls/button';
import { Chip } from '@/ui/controls/chip';
import { SheetFrame } from '@/ui/sheet/sheet-frame';
import { Caption } from '@/ui/text/caption';
import { useTheme } from '@/ui/theme';
import { widgetSecimOku, widgetSecimYaz } from '@/widget/choice';
import { WIDGET_AD, WIDGET_SIRA } from '@/widget/products';

const TITLE = "Ana ekran widget'ı";
const STEPS = [
  'Ana ekranda boş bir yere basılı tut',
  `"Widget'lar"a dokun`,
  '"Tolvaz Altın Fiyatları"nı bul, basılı tutup ana ekrana sürükle',
];
const OTHER_WIDGET = `Dolar, euro ve gram gümüş için ayrı bir "Döviz · Gümüş" widget'ı da var; aynı listede bulunur. Aşağıdaki seçim yalnız altın widget'ını etkiler.`;
const NONE_CHOSEN = 'Hiçbiri seçili değil: widget boyutuna göre en çok bakılanları gösterir.';
const SOME_CHOSEN =
  "Seçtiklerin fiyat tahtasındaki sırayla görünür; widget küçükse sığmayanlar gizlenir. Değişiklik widget'a hemen yansır.";

async function storeAndRedraw(secim: string[]) {
  await widgetSecimYaz(secim);
  const { widgetTazele } = await import('@/widget/widget-task-handler');
  await widgetTazele();
}

function useWidgetChoice() {
  const [secim, setSecim] = useState<string[]>([]);
  // Two taps can come before the next drawing.
  const latest = useRef(secim);
  const show = (next: string[]) => {
    latest.current = next;
    setSecim(next);
  };
  useEffect(() => quietly(widgetSecimOku().then(show)), []);
  const toggle = (kod: string) => {
    const before = latest.current;
    show(before.includes(kod) ? before.filter((each) => each !== kod) : [...before, kod]);
    quietly(storeAndRedraw(latest.current));
  };
  return { secim, toggle };
}

export function WidgetSheet({ open, onClose }: { open: boolean; onClose: () => void }) {
  const { colors } = useTheme();
  const { secim, toggle } = useWidgetChoice();
  const note = [styles.note, { color: colors.inkDim }];
  return (
    <SheetFrame
      open={open}
      onClose={onClose}
      label={TITLE}
      background={colors.appBg}
      grabBar={colors.hair}
      footer={<Button label="Tamam" onPress={onClose} style={styles.done} />}
    >
      <Text role="heading" style={[styles.title, { color: colors.accent }]}>
        {TITLE}
      </Text>
      <Caption role="heading" tone="inkFaint">
        NASIL EKLENİR
      </Caption>
      {STEPS.map((step, i) => (
        <View key={step} style={styles.step}>
          <View style={styles.disc}>
            <Text allowFontScaling={false} style={styles.digit}>
              {i + 1}
            </Text>
          </View>
          <Text style={[styles.stepText, { color: colors.ink }]}>{step}</Text>
        </View>
      ))}
      <Text style={note}>{OTHER_WIDGET}</Text>
      <Caption role="heading" tone="inkFaint">
        GÖRÜNECEK ÜRÜNLER
      </Caption>
      <View style={shared.chips}>
        {WIDGET_SIRA.map((kod) => (
          <Chip
            key={kod}
            look="bordo"
            label={WIDGET_AD[kod]}
            selected={secim.includes(kod)}
            onPress={() => toggle(kod)}
          />
        ))}
      </View>
      <Text style={note}>{secim.length === 0 ? NONE_CHOSEN : SOME_CHOSEN}</Text>
    </SheetFrame>
  );
}

const styles = StyleSheet.create({
  title: { fontFamily: serif, fontSize: 20, fontWeight: '700' },
  step: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  disc: {
    width: 22,
    height: 22,
    borderRadius: 11,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: fixed.bordo,
  },
  digit: { fontSize: 12, fontWeight: '700', color: fixed.cream },
  stepText: { flex: 1, fontSize: 14, lineHeight: 19 },
  note: { fontSize: 12.5, lineHeight: 18 },
  done: { marginTop: 14, marginHorizontal: 18 },
});
