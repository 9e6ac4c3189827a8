import { useState } from 'react';
import { ActivityIndicator, Pressable, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { TANITIM_VIDEO_URL } from '@/core/settings';
import { fixed } from '@/core/theme';
import { useVideo } from '@/platform/media/video';
import { Icon } from '@/ui/icon';
import { useAyril } from '@/ui/screen/use-leave';

/** Plays the film about the app. */
export function TanitimVideoEkrani() {
  const kapat = useAyril('/');
  const kenar = useSafeAreaInsets();
  const [sessiz, setSessiz] = useState(false);
  const [bitti, setBitti] = useState(false);
  const video = useVideo(TANITIM_VIDEO_URL, { muted: sessiz, onEnd: () => setBitti(true) });
  const yeniden = (oynat: () => void) => () => {
    setBitti(false);
    oynat();
  };

  return (
    <View style={styles.ekran}>
      {video.view}
      {video.status === 'loading' && !bitti && (
        <View style={styles.katman}>
          <ActivityIndicator size="large" color={fixed.goldBright} />
        </View>
      )}
      {video.status === 'error' && (
        <View style={styles.katman}>
          <Icon name="cloud-offline-outline" size={52} color={fixed.goldBright} />
          <Text role="alert" style={styles.metin}>
            Video yüklenemedi. İnternet bağlantını kontrol edip tekrar dene.
          </Text>
          <Dugme yazi="Tekrar dene" bas={yeniden(video.reload)} />
        </View>
      )}
      {video.status === 'ready' && !bitti && (
        <Pressable
          role="button"
          aria-label={video.playing ? 'Duraklat' : 'Oynat'}
          onPress={video.playing ? video.pause : video.play}
          style={styles.katman}
        >
          {!video.playing && (
            <View style={styles.oynat}>
              <Icon name="play" size={44} color={fixed.cream} style={styles.oynatSimgesi} />
            </View>
          )}
        </Pressable>
      )}
      {bitti && video.status !== 'error' && (
        <View style={[styles.katman, styles.perde]}>
          <Dugme yazi="Başla" bas={kapat} />
          <Pressable
            role="button"
            onPress={yeniden(video.replay)}
            style={({ pressed }) => [styles.baglanti, pressed && styles.soluk]}
          >
            <Text style={styles.baglantiYazisi}>↺ Tekrar izle</Text>
          </Pressable>
        </View>
      )}
      <View style={[styles.ust, { top: kenar.top + 10 }]}>
        <Pressable
          role="button"
          aria-label={sessiz ? 'Sesi aç' : 'Sesi kapat'}
          onPress={() => setSessiz(!sessiz)}
          style={({ pressed }) => [styles.ses, pressed && styles.soluk]}
        >
          <Icon name={sessiz ? 'volume-mute' : 'volume-high'} size={22} color={fixed.cream} />
        </Pressable>
        <Pressable
          role="button"
          onPress={kapat}
          style={({ pressed }) => [styles.gec, pressed && styles.soluk]}
        >
          <Text maxFontSizeMultiplier={1.6} style={styles.gecYazisi}>
            {bitti ? 'Kapat' : 'Geç'}
          </Text>
        </Pressable>
      </View>
    </View>
  );
}

function Dugme({ yazi, bas }: { yazi: string; bas: () => void }) {
  return (
    <Pressable
      role="button"
      onPress={bas}
      style={({ pressed }) => [styles.dugme, pressed && { backgroundColor: fixed.gold }]}
    >
      <Text style={styles.dugmeYazisi}>{yazi}</Text>
    </Pressable>
  );
}

const KOYU_CAM = 'rgba(0, 0, 0, 0.5)';

const styles = StyleSheet.create({
  ekran: { flex: 1, backgroundColor: '#000' },
  katman: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 32,
    gap: 18,
  },
  perde: { backgroundColor: 'rgba(0, 0, 0, 0.62)' },
  metin: { fontSize: 16.5, lineHeight: 24, color: fixed.cream, textAlign: 'center', maxWidth: 320 },
  oynat: {
    width: 92,
    height: 92,
    borderRadius: 46,
    borderWidth: 2,
    borderColor: fixed.goldBright,
    backgroundColor: KOYU_CAM,
    alignItems: 'center',
    justifyContent: 'center',
  },
  // The triangle's weight lies left of its middle.
  oynatSimgesi: { marginLeft: 6 },
  ust: { position: 'absolute', left: 14, right: 14, flexDirection: 'row', justifyContent: 'space-between' },
  ses: {
    width: 46,
    height: 46,
    borderRadius: 23,
    backgroundColor: KOYU_CAM,
    alignItems: 'center',
    justifyContent: 'center',
  },
  gec: {
    minHeight: 46,
    borderRadius: 23,
    paddingHorizontal: 22,
    backgroundColor: KOYU_CAM,
    alignItems: 'center',
    justifyContent: 'center',
  },
  gecYazisi: { fontSize: 16, fontWeight: '700', color: fixed.cream },
  soluk: { opacity: 0.6 },
  dugme: {
    minWidth: 200,
    minHeight: 52,
    borderRadius: 26,
    paddingHorizontal: 28,
    backgroundColor: fixed.goldBright,
    alignItems: 'center',
    justifyContent: 'center',
  },
  dugmeYazisi: { fontSize: 17, fontWeight: '700', color: fixed.bordo2 },
  baglanti: { minHeight: 46, paddingHorizontal: 18, justifyContent: 'center' },
  baglantiYazisi: { fontSize: 16, fontWeight: '600', color: fixed.cream },
});
