import { useEffect, useRef, useState } from 'react';
import { quietly } from '@/core/base/async';
import type { Video, VideoOptions } from './video.types';

/** A browser needs no player beside its own. */
export function useVideo(uri: string, { muted, onEnd }: VideoOptions): Video {
  const video = useRef<HTMLVideoElement>(null);
  const [status, setStatus] = useState<Video['status']>('loading');
  const [playing, setPlaying] = useState(false);
  // It may have got further before it stood on the page, where nobody listened.
  useEffect(() => {
    const { error, readyState, paused } = video.current!;
    if (error) setStatus('error');
    else if (readyState >= HTMLMediaElement.HAVE_FUTURE_DATA) setStatus('ready');
    setPlaying(!paused);
  }, []);
  // A browser that wants a tap first refuses; the video then stands still under its play sign.
  const play = () => {
    if (video.current) quietly(video.current.play());
  };
  return {
    status,
    playing,
    play,
    pause: () => video.current?.pause(),
    replay: () => {
      if (video.current) video.current.currentTime = 0;
      play();
    },
    reload: () => {
      video.current?.load();
      play();
    },
    view: (
      <video
        ref={video}
        src={uri}
        muted={muted}
        autoPlay
        playsInline
        disablePictureInPicture
        onLoadStart={() => setStatus('loading')}
        onWaiting={() => setStatus('loading')}
        onCanPlay={() => setStatus('ready')}
        onError={() => setStatus('error')}
        onPlay={() => setPlaying(true)}
        onPause={() => setPlaying(false)}
        onEnded={onEnd}
        style={{ position: 'absolute', inset: 0, width: '100%', height: '100%', objectFit: 'contain' }}
      />
    ),
  };
}
