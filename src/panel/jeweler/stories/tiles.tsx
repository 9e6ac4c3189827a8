import { router } from 'expo-router';
import { Image, StyleSheet, View } from 'react-native';
import { gorsel } from '@/core/api/images';
import type { ListedStory } from '@/core/stories/lists';
import { sayiYaz } from '@/core/text/numbers';
import { fixed } from '@/core/theme';
import { MAX_FONT_SCALE, panelStyles } from '@/panel/kit/styles';
import { PanelText } from '@/panel/kit/text';
import { Chip } from '@/ui/controls/chip';
import { Press } from '@/ui/controls/press';
import { Icon } from '@/ui/icon';
import { FittingText } from '@/ui/text/fitting-text';
import { useTheme } from '@/ui/theme';

const openPublishing = () => router.navigate('/hikaye-paylas');

export function StoryTile({ h, onShare }: { h: ListedStory; onShare: () => void }) {
  const { colors } = useTheme();
  const { gor, begen, wa, ara, magaza } = h.sayac;
  const live = h.durum === 'yayinda';
  const photo = gorsel(h.gorsel, 300);
  const ulasan = wa + ara + magaza;
  const spoken = [
    h.baslik,
    live && 'yayında',
    `${sayiYaz(gor)} görüntülenme`,
    `${sayiYaz(begen)} beğeni`,
    `${sayiYaz(ulasan)} iletişim`,
  ];
  return (
    <View style={styles.tile}>
      <Press spoken={spoken.filter(Boolean).join(', ')} onPress={openPublishing} style={styles.tile}>
        <View style={[styles.cover, styles.dark, { borderColor: live ? fixed.gold : colors.hair }]}>
          {photo && <Image source={{ uri: photo }} resizeMode="cover" style={StyleSheet.absoluteFill} />}
          <View style={styles.veil} />
          {live && (
            <View style={styles.live}>
              <PanelText style={styles.liveText}>YAYINDA</PanelText>
            </View>
          )}
          <PanelText numberOfLines={1} style={styles.views}>{`👁 ${sayiYaz(gor)}`}</PanelText>
        </View>
        <FittingText
          maxFontSizeMultiplier={MAX_FONT_SCALE}
          style={[styles.caption, { color: colors.inkDim }]}
        >
          {`♥ ${sayiYaz(begen)} · ✆ ${sayiYaz(ulasan)}`}
        </FittingText>
      </Press>
      {photo && (
        <Chip
          oneLine
          label="Paylaş"
          spoken={`${h.baslik} hikâyesini görsel olarak paylaş`}
          before={<Icon name="share-outline" size={14} color={colors.accent} />}
          onPress={onShare}
          style={styles.chip}
        />
      )}
    </View>
  );
}

export function NewStoryTile() {
  const { colors } = useTheme();
  return (
    <Press spoken="Yeni paylaş" onPress={openPublishing} style={styles.tile}>
      <View style={[styles.cover, styles.blank, { backgroundColor: colors.card }]}>
        <PanelText tone="goldDim" style={styles.plus}>
          +
        </PanelText>
      </View>
      <PanelText tone="accent" style={[styles.caption, panelStyles.bold]}>
        Yeni paylaş
      </PanelText>
    </Press>
  );
}

/** Stands in the row's place while there is no story to show. */
export function InviteCard({ title, text, dashed }: { title: string; text: string; dashed?: boolean }) {
  const { colors } = useTheme();
  return (
    <Press
      onPress={openPublishing}
      style={[
        panelStyles.row,
        styles.invite,
        { backgroundColor: colors.card, borderStyle: dashed ? 'dashed' : 'solid' },
      ]}
    >
      <View aria-hidden style={styles.ring}>
        <PanelText tone="goldDim" allowFontScaling={false} style={styles.plus}>
          +
        </PanelText>
      </View>
      <View style={panelStyles.grow}>
        <PanelText style={panelStyles.rowTitle}>{title}</PanelText>
        <PanelText tone="inkDim" style={panelStyles.rowDetail}>
          {text}
        </PanelText>
      </View>
    </Press>
  );
}

const styles = StyleSheet.create({
  tile: { width: 84, gap: 5 },
  cover: { width: 84, height: 118, overflow: 'hidden', borderRadius: 14, borderWidth: 2 },
  dark: { justifyContent: 'flex-end', backgroundColor: '#1a060b' },
  blank: { alignItems: 'center', justifyContent: 'center', borderStyle: 'dashed', borderColor: fixed.gold },
  veil: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0,0,0,0.22)' },
  live: {
    position: 'absolute',
    top: 5,
    right: 5,
    borderRadius: 5,
    paddingHorizontal: 4,
    paddingVertical: 1,
    backgroundColor: fixed.goldBright,
  },
  liveText: { fontSize: 8.5, fontWeight: '800', letterSpacing: 0.4, color: fixed.bordo },
  views: { margin: 5, fontSize: 12, fontWeight: '800', color: '#fff' },
  caption: { fontSize: 11.5, textAlign: 'center' },
  chip: { minHeight: 32, gap: 4, paddingHorizontal: 6 },
  plus: { fontSize: 28, fontWeight: '300' },
  invite: { borderWidth: 1, borderColor: fixed.gold, borderRadius: 16, padding: 14 },
  ring: {
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 24,
    borderWidth: 2,
    borderColor: fixed.gold,
  },
});
