import { useRef, useState } from 'react';
import { quietly } from '@/core/base/async';
import type { Video, VideoSecenekleri } from './video.types';

/** A browser needs no player beside its own. */
export function useVideo(adres: string, { sessiz, bitince }: VideoSecenekleri): Video {
  const video = useRef<HTMLVideoElement>(null);
  const [durum, setDurum] = useState<Video['durum']>('yukleniyor');
  const [oynuyor, setOynuyor] = useState(false);
  // A browser that wants a tap first refuses; the video then stands still under its play sign.
  const oynat = () => {
    if (video.current) quietly(video.current.play());
  };
  return {
    durum,
    oynuyor,
    oynat,
    duraklat: () => video.current?.pause(),
    bastan: () => {
      if (video.current) video.current.currentTime = 0;
      oynat();
    },
    yenidenYukle: () => {
      video.current?.load();
      oynat();
    },
    goruntu: (
      <video
        ref={video}
        src={adres}
        muted={sessiz}
        autoPlay
        playsInline
        disablePictureInPicture
        onLoadStart={() => setDurum('yukleniyor')}
        onWaiting={() => setDurum('yukleniyor')}
        onCanPlay={() => setDurum('hazir')}
        onError={() => setDurum('hata')}
        onPlay={() => setOynuyor(true)}
        onPause={() => setOynuyor(false)}
        onEnded={bitince}
        style={{ position: 'absolute', inset: 0, width: '100%', height: '100%', objectFit: 'contain' }}
      />
    ),
  };
}
