import { useEffect, useState } from 'react';
import { pictureSize } from '@/platform/media/capture';

/** Height to width from which a photo fills the canvas. */
const TALL = 1.6;
const PHOTO_WAIT_MS = 20_000;

/** How far a story's photo is from being fit for a capture. */
export function useStoryPhoto(uri: string | undefined) {
  const [dikey, setDikey] = useState<boolean | null>(null);
  const [loaded, setLoaded] = useState({ on: false, arka: false });
  const [broken, setBroken] = useState(false);
  const ready = dikey !== null && loaded.on && (dikey || loaded.arka);
  const failed = !uri || broken;

  useEffect(() => {
    if (!uri) return;
    let current = true;
    pictureSize(uri).then(
      ({ width, height }) => current && setDikey(!(height / width < TALL)),
      () => current && setDikey(true),
    );
    return () => {
      current = false;
    };
  }, [uri]);

  useEffect(() => {
    if (ready || failed) return;
    const timer = setTimeout(() => setBroken(true), PHOTO_WAIT_MS);
    return () => clearTimeout(timer);
  }, [ready, failed]);

  const fotoYuklendi = (kopya: 'on' | 'arka') =>
    setLoaded((before) => (before[kopya] ? before : { ...before, [kopya]: true }));
  const fotoHatali = () => setBroken(true);
  return { dikey, ready, failed, fotoYuklendi, fotoHatali };
}
