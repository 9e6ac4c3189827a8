import { type RefObject, useRef, useState } from 'react';
import type { ViewInstance } from 'react-native';
import { sleep } from '@/core/base/async';
import { captureView } from '@/platform/media/capture';

/** What a card needs to be laid out and drawn before its picture is taken. */
export const LAYOUT_MS = 120;

/** For a card that is drawn, out of sight, only while its picture is taken. */
export function useCardShot(): {
  card: RefObject<ViewInstance | null>;
  drawing: boolean;
  capture: () => Promise<string>;
} {
  const card = useRef<ViewInstance>(null);
  const [drawing, setDrawing] = useState(false);
  const capture = async () => {
    setDrawing(true);
    try {
      await sleep(LAYOUT_MS);
      return await captureView(card.current);
    } finally {
      setDrawing(false);
    }
  };
  return { card, drawing, capture };
}
