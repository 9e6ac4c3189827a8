import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { quietly } from '@/core/base/async';
import { Metin, Note, shared } from '@/goldday/text';
import { contacts } from '@/platform/contacts';
import { Button } from '@/ui/controls/button';
import { Icon } from '@/ui/icon';
import { SheetFrame } from '@/ui/sheet/sheet-frame';
import { useTheme } from '@/ui/theme';
import { useLoad } from '@/ui/use-load';
import { Waiting } from '@/ui/waiting';
import { rehberKisileri } from './book';
import { type ChoiceProps, KisiListesi, type ListProps } from './contact-list';

/** Several people from the phone's contacts at once. They are read at each opening, and kept nowhere. */
export function RehberSecici({ acik, ...choice }: ChoiceProps & { acik: boolean }) {
  const { colors } = useTheme();
  // While it fades out it still stands: opened again at once, it would go on with the old answer.
  const [last, setLast] = useState({ acik, opening: 0 });
  // Outlasts the window, which gives way to a screen that comes over it.
  const [picked, setPicked] = useState<readonly string[]>([]);
  if (acik !== last.acik) {
    setLast({ acik, opening: last.opening + (acik ? 1 : 0) });
    if (acik) setPicked([]);
  }
  const header = (
    <View style={[styles.header, { borderBottomColor: colors.hair }]}>
      <View style={styles.side}>
        <Button look="text" label="Vazgeç" onPress={choice.kapat} />
      </View>
      <Metin
        role="heading"
        title
        size={18}
        tone="accent"
        center
        maxFontSizeMultiplier={1.3}
        style={shared.shrink}
      >
        Rehberden seç
      </Metin>
      <View style={styles.otherSide} />
    </View>
  );
  return (
    <SheetFrame
      open={acik}
      onClose={choice.kapat}
      tapBeside="nothing"
      background={colors.appBg}
      maxHeight={1}
      fill
      scroll={false}
      bottomSpace={12}
      header={header}
      contentStyle={styles.content}
    >
      <Body key={last.opening} picked={picked} setPicked={setPicked} {...choice} />
    </SheetFrame>
  );
}

async function readBook() {
  const access = await contacts.askAccess();
  return access === 'none' ? 'izinYok' : { access, kisiler: rehberKisileri(await contacts.readAll()) };
}

const OpenSettings = () => <Button label="Ayarları aç" onPress={() => quietly(contacts.openSettings())} />;

/** The system's own way to pick more of them inside an app opens an empty page on some iPhones. */
const HiddenOthers = () => (
  <View style={styles.others}>
    <Note size={14} center>
      Yalnız izin verdiğin kişiler görünüyor. Diğerleri için Ayarlar'dan izin ver ya da adlarını elle yaz.
    </Note>
    <OpenSettings />
  </View>
);

function Body(choice: ListProps) {
  const { colors } = useTheme();
  const { value, error } = useLoad('rehber', readBook);
  if (error || value === 'izinYok') {
    // In an iPhone's largest text it would otherwise lie over "Vazgeç", the only way out.
    return (
      <ScrollView contentContainerStyle={styles.middle}>
        <Icon name="people-outline" size={48} color={colors.goldDim} />
        <Metin role="heading" title size={19} center>
          Rehbere erişim izni yok
        </Metin>
        <Note size={14} center>
          Kişileri rehberden seçmek için Ayarlar'dan izin ver ya da adları elle yaz. Rehberin sunucuya
          gönderilmez.
        </Note>
        <OpenSettings />
      </ScrollView>
    );
  }
  if (value)
    return (
      <KisiListesi
        kisiler={value.kisiler}
        below={value.access === 'some' ? HiddenOthers : undefined}
        {...choice}
      />
    );
  return (
    <View style={styles.middle}>
      <Waiting spoken="Rehber yükleniyor" color={colors.accent} />
    </View>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', padding: 4, borderBottomWidth: 1 },
  // The title stands in the middle as long as there is room.
  side: { flexGrow: 1, minWidth: 90, alignItems: 'flex-start' },
  otherSide: { flexGrow: 1, flexShrink: 100, flexBasis: 90 },
  content: { paddingHorizontal: 0, gap: 0, flexBasis: 0 },
  others: { gap: 14, padding: 28 },
  middle: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 14, padding: 28 },
});
