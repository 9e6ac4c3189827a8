import { Image, StyleSheet, View } from 'react-native';
import { gorsel } from '@/core/api/images';
import { URUN_FOTO_EN_COK } from '@/core/members/showcase';
import { fixed } from '@/core/theme';
import { panelStyles } from '@/panel/kit/styles';
import { Muted, PanelText, TextLink } from '@/panel/kit/text';
import { Press } from '@/ui/controls/press';
import { Step } from '@/ui/controls/step';
import { Caption } from '@/ui/text/caption';
import { useTheme } from '@/ui/theme';
import { Waiting } from '@/ui/waiting';

interface Props {
  images: string[];
  disabled: boolean;
  /** One more is on its way. */
  coming: boolean;
  onAdd: () => void;
  onChange: (next: (images: string[]) => string[]) => void;
}

export function Photos({ images, disabled, coming, onAdd, onChange }: Props) {
  const { colors } = useTheme();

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
              <Step
                sign="‹"
                spoken="Fotoğrafı sola al"
                disabled={disabled || index === 0}
                onPress={() => fotoKaydir(index, -1)}
                style={styles.step}
              />
              <TextLink
                label="Sil"
                spoken="Fotoğrafı sil"
                tone="down"
                disabled={disabled}
                onPress={() => fotoSil(index)}
              />
              <Step
                sign="›"
                spoken="Fotoğrafı sağa al"
                disabled={disabled || index === images.length - 1}
                onPress={() => fotoKaydir(index, 1)}
                style={styles.step}
              />
            </View>
          </View>
        ))}
        {images.length < URUN_FOTO_EN_COK && (
          <View style={styles.place}>
            {coming ? (
              <Waiting
                spoken="Fotoğraf hazırlanıyor"
                color={colors.accent}
                style={[styles.tile, styles.add, { borderColor: colors.goldDim }]}
              />
            ) : (
              <Press
                spoken="Fotoğraf ekle"
                disabled={disabled}
                onPress={onAdd}
                style={[styles.tile, styles.add, { borderColor: colors.goldDim }]}
              >
                <PanelText tone="goldDim" style={styles.plus}>
                  +
                </PanelText>
                <PanelText tone="inkDim" style={panelStyles.rowDetail}>
                  Fotoğraf
                </PanelText>
              </Press>
            )}
          </View>
        )}
      </View>
    </>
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
  tools: { flexDirection: 'row', alignItems: 'center' },
  // Not framed, and as wide as the photo leaves room for.
  step: { flex: 1, width: undefined, borderColor: 'transparent' },
});
