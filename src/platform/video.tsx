import { useVideoPlayer, VideoView } from 'expo-video';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';
import { quietly } from '@/core/base/async';
import type { Video, VideoSecenekleri } from './video.types';

const DURUMLAR = { idle: 'yukleniyor', loading: 'yukleniyor', readyToPlay: 'hazir', error: 'hata' } as const;

export function useVideo(adres: string, { sessiz, bitince }: VideoSecenekleri): Video {
  const oynatici = useVideoPlayer(adres, (yeni) => {
    yeni.loop = false;
    yeni.play();
  });
  const [durum, setDurum] = useState(oynatici.status);
  const [oynuyor, setOynuyor] = useState(oynatici.playing);
  const bitti = useEffectEvent(bitince);

  useEffect(() => {
    const dinleyenler = [
      oynatici.addListener('statusChange', ({ status }) => setDurum(status)),
      oynatici.addListener('playingChange', ({ isPlaying }) => setOynuyor(isPlaying)),
      oynatici.addListener('playToEnd', () => bitti()),
    ];
    // It may have got further before anybody listened.
    setDurum(oynatici.status);
    setOynuyor(oynatici.playing);
    return () => {
      for (const dinleyen of dinleyenler) dinleyen.remove();
    };
  }, [oynatici]);
  useEffect(() => {
    oynatici.muted = sessiz;
  }, [oynatici, sessiz]);

  return {
    durum: DURUMLAR[durum],
    oynuyor,
    oynat: () => oynatici.play(),
    duraklat: () => oynatici.pause(),
    bastan: () => oynatici.replay(),
    // A second failure comes as a change of the status.
    yenidenYukle: () => quietly(oynatici.replaceAsync(adres).then(() => oynatici.play())),
    goruntu: (
      <VideoView
        player={oynatici}
        style={StyleSheet.absoluteFill}
        contentFit="contain"
        nativeControls={false}
        fullscreenOptions={{ enable: false }}
        allowsPictureInPicture={false}
      />
    ),
  };
}
