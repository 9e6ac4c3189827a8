import { useVideoPlayer, VideoView } from 'expo-video';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';
import { quietly } from '@/core/base/async';
import type { Video, VideoOptions } from './video.types';

const STATUSES = { idle: 'loading', loading: 'loading', readyToPlay: 'ready', error: 'error' } as const;

export function useVideo(uri: string, { muted, onEnd }: VideoOptions): Video {
  const player = useVideoPlayer(uri, (created) => {
    created.loop = false;
    created.play();
  });
  const [status, setStatus] = useState(player.status);
  const [playing, setPlaying] = useState(player.playing);
  const ended = useEffectEvent(onEnd);

  useEffect(() => {
    const listeners = [
      player.addListener('statusChange', ({ status }) => setStatus(status)),
      player.addListener('playingChange', ({ isPlaying }) => setPlaying(isPlaying)),
      player.addListener('playToEnd', () => ended()),
    ];
    // It may have got further before anybody listened.
    setStatus(player.status);
    setPlaying(player.playing);
    return () => {
      for (const listener of listeners) listener.remove();
    };
  }, [player]);
  useEffect(() => {
    player.muted = muted;
  }, [player, muted]);

  return {
    status: STATUSES[status],
    playing,
    play: () => player.play(),
    pause: () => player.pause(),
    replay: () => player.replay(),
    // A second failure comes as a change of the status.
    reload: () => quietly(player.replaceAsync(uri).then(() => player.play())),
    view: (
      <VideoView
        player={player}
        style={StyleSheet.absoluteFill}
        contentFit="contain"
        nativeControls={false}
        fullscreenOptions={{ enable: false }}
        allowsPictureInPicture={false}
      />
    ),
  };
}
