import { Image, Pressable, StyleSheet, View } from 'react-native';
import { gorsel } from '@/core/api/images';
import { URUN_FOTO_EN_COK } from '@/core/members/showcase';
import { fixed } from '@/core/theme';
import { panelStyles } from '@/panel/kit/styles';
import { Muted, PanelText, type Tone } from '@/panel/kit/text';
import { useApp } from '@/shell/state/use-app';
import { Caption } from '@/ui/text/caption';
import { pickSquare } from '../../pick-square';

interface Props {
  images: string[];
  onChange: (next: (images: string[]) => string[]) => void;
}

export function Photos({ images, onChange }: Props) {
  const { colors } = useApp();

  async function gorselSec() {
    const uri = await pickSquare(0.7, 'Görsel seçmek için galeri izni vermelisin.');
    if (uri) onChange((list) => (list.length < URUN_FOTO_EN_COK ? [...list, uri] : list));
  }
  const fotoSil = (index: number) => onChange((list) => list.filter((_, i) => i !== index));
  const fotoKaydir = (index: number, step: -1 | 1) =>
    onChange((list) => {
      const [photo, neighbour] = [list[index], list[index + step]];
      if (!photo || !neighbour) return list;
      return list.map((uri, i) => (i === index ? neighbour : i === index + step ? photo : uri));
    });

  return (
    <>
      <Caption>{`FOTOĞRAFLAR (${images.length}/${URUN_FOTO_EN_COK})`}</Caption>
      <Muted>İlk fotoğraf kapak olur; vitrinde o görünür. Sırayı ok tuşlarıyla değiştirebilirsin.</Muted>
      <View style={styles.row}>
        {images.map((uri, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the same photo may be picked twice
          <View key={index} style={styles.place}>
            <View style={[styles.tile, { backgroundColor: colors.appBg2 }]}>
              <Image source={{ uri: gorsel(uri, 300) }} style={StyleSheet.absoluteFill} />
              {index === 0 && <PanelText style={styles.cover}>KAPAK</PanelText>}
            </View>
            <View style={styles.tools}>
              <Tool
                label="‹"
                spoken="Fotoğrafı sola al"
                disabled={index === 0}
                onPress={() => fotoKaydir(index, -1)}
              />
              <Tool label="Sil" spoken="Fotoğrafı sil" tone="down" onPress={() => fotoSil(index)} />
              <Tool
                label="›"
                spoken="Fotoğrafı sağa al"
                disabled={index === images.length - 1}
                onPress={() => fotoKaydir(index, 1)}
              />
            </View>
          </View>
        ))}
        {images.length < URUN_FOTO_EN_COK && (
          <View style={styles.place}>
            <Pressable
              role="button"
              aria-label="Fotoğraf ekle"
              onPress={gorselSec}
              style={({ pressed }) => [
                styles.tile,
                styles.add,
                { borderColor: colors.goldDim },
                pressed && panelStyles.dimmed,
              ]}
            >
              <PanelText tone="goldDim" style={styles.plus}>
                +
              </PanelText>
              <PanelText tone="inkDim" style={panelStyles.rowDetail}>
                Fotoğraf
              </PanelText>
            </Pressable>
          </View>
        )}
      </View>
    </>
  );
}

interface ToolProps {
  label: string;
  spoken: string;
  onPress: () => void;
  tone?: Tone;
  disabled?: boolean;
}

function Tool({ label, spoken, onPress, tone = 'accent', disabled }: ToolProps) {
  return (
    <Pressable
      role="button"
      aria-label={spoken}
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => [styles.tool, (pressed || disabled) && styles.faded]}
    >
      <PanelText tone={tone} style={[panelStyles.bold, { fontSize: label.length > 1 ? 13 : 22 }]}>
        {label}
      </PanelText>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', marginHorizontal: -4 },
  place: { width: `${100 / URUN_FOTO_EN_COK}%`, paddingHorizontal: 4 },
  tile: { aspectRatio: 1, borderRadius: 12, overflow: 'hidden' },
  add: { alignItems: 'center', justifyContent: 'center', borderWidth: 1, borderStyle: 'dashed' },
  plus: { fontSize: 26 },
  cover: {
    alignSelf: 'flex-start',
    paddingHorizontal: 8,
    paddingVertical: 3,
    fontSize: 9.5,
    fontWeight: '800',
    letterSpacing: 0.6,
    color: fixed.cream,
    backgroundColor: fixed.bordo,
  },
  tools: { flexDirection: 'row' },
  tool: { flex: 1, minHeight: 40, alignItems: 'center', justifyContent: 'center' },
  faded: { opacity: 0.3 },
});
