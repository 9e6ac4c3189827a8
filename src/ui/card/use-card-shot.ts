import { type RefObject, useRef, useState } from 'react';
import type { View } from 'react-native';
import { sleep } from '@/core/base/async';
import { captureView } from '@/platform/capture';

/** What a card needs to be laid out and drawn before its picture is taken. */
export const YERLESME_MS = 120;

/** For a card that is drawn, out of sight, only while its picture is taken. */
export function useCardShot(): {
  kart: RefObject<View | null>;
  ciziliyor: boolean;
  cek: () => Promise<string>;
} {
  const kart = useRef<View>(null);
  const [ciziliyor, setCiziliyor] = useState(false);
  const cek = async () => {
    setCiziliyor(true);
    try {
      await sleep(YERLESME_MS);
      return await captureView(kart.current);
    } finally {
      setCiziliyor(false);
    }
  };
  return { kart, ciziliyor, cek };
}
