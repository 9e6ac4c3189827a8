import { useState } from 'react';
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { TANITIM_VIDEO_URL } from '@/core/settings';
import { fixed, onBordo } from '@/core/theme';
import { useVideo } from '@/platform/media/video';
import { Button } from '@/ui/controls/button';
import { Press } from '@/ui/controls/press';
import { Icon } from '@/ui/icon';
import { useLeave } from '@/ui/screen/use-leave';
import { Theme } from '@/ui/theme';

/** Plays the film about the app. */
export function TanitimVideoEkrani() {
  const leave = useLeave('/');
  const { top } = useSafeAreaInsets();
  const [muted, setMuted] = useState(false);
  const [ended, setEnded] = useState(false);
  const video = useVideo(TANITIM_VIDEO_URL, { muted, onEnd: () => setEnded(true) });
  const again = (play: () => void) => () => {
    setEnded(false);
    play();
  };

  return (
    <Theme colors={onBordo}>
      <View style={styles.screen}>
        {video.view}
        {video.status === 'loading' && !ended && (
          <View style={styles.layer}>
            <ActivityIndicator size="large" color={fixed.goldBright} />
          </View>
        )}
        {video.status === 'error' && (
          <View style={styles.layer}>
            <Icon name="cloud-offline-outline" size={52} color={fixed.goldBright} />
            <Text role="alert" style={styles.text}>
              Video yüklenemedi. İnternet bağlantını kontrol edip tekrar dene.
            </Text>
            <Button look="gold" label="Tekrar dene" onPress={again(video.reload)} style={styles.main} />
          </View>
        )}
        {video.status === 'ready' && !ended && (
          <Press
            spoken={video.playing ? 'Duraklat' : 'Oynat'}
            onPress={video.playing ? video.pause : video.play}
            dim={{ pressed: 1 }}
            style={styles.layer}
          >
            {!video.playing && (
              <View style={styles.playDisc}>
                <Icon name="play" size={44} color={fixed.cream} style={styles.play} />
              </View>
            )}
          </Press>
        )}
        {ended && video.status !== 'error' && (
          <View style={[styles.layer, styles.veil]}>
            <Button look="gold" label="Başla" onPress={leave} style={styles.main} />
            <Button look="text" label="↺ Tekrar izle" onPress={again(video.replay)} />
          </View>
        )}
        <View style={[styles.top, { top: top + 10 }]}>
          <Press
            spoken={muted ? 'Sesi aç' : 'Sesi kapat'}
            onPress={() => setMuted(!muted)}
            style={styles.sound}
          >
            <Icon name={muted ? 'volume-mute' : 'volume-high'} size={22} color={fixed.cream} />
          </Press>
          <Button
            look="text"
            tone="ink"
            label={ended ? 'Kapat' : 'Geç'}
            onPress={leave}
            style={styles.leave}
          />
        </View>
      </View>
    </Theme>
  );
}

const DARK_GLASS = 'rgba(0, 0, 0, 0.5)';

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: '#000' },
  layer: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 32,
    gap: 18,
  },
  veil: { backgroundColor: 'rgba(0, 0, 0, 0.62)' },
  text: { fontSize: 16.5, lineHeight: 24, color: fixed.cream, textAlign: 'center', maxWidth: 320 },
  playDisc: {
    width: 92,
    height: 92,
    borderRadius: 46,
    borderWidth: 2,
    borderColor: fixed.goldBright,
    backgroundColor: DARK_GLASS,
    alignItems: 'center',
    justifyContent: 'center',
  },
  // The triangle's weight lies left of its middle.
  play: { marginLeft: 6 },
  top: { position: 'absolute', left: 14, right: 14, flexDirection: 'row', justifyContent: 'space-between' },
  sound: {
    width: 46,
    height: 46,
    borderRadius: 23,
    backgroundColor: DARK_GLASS,
    alignItems: 'center',
    justifyContent: 'center',
  },
  leave: { borderRadius: 24, paddingHorizontal: 22, backgroundColor: DARK_GLASS },
  main: { minWidth: 200 },
});
