import { useIsFocused } from 'expo-router';
import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { type FlatList, Image } from 'react-native';
import { gorsel } from '@/core/api/images';
import { quietly } from '@/core/base/async';
import { steadyNow } from '@/core/base/steady-clock';
import type { RehberKuyumcusu } from '@/core/members/types';
import { useHareketAzalt } from '@/platform/accessibility/reduce-motion';
import { useScreenReader } from '@/platform/accessibility/screen-reader';
import { dragStartProps } from '@/platform/screen/paging';
import { useSwipeEnd } from '@/ui/screen/use-swipe-end';
import { contentKey, type Slayt, slaytKur } from './slides';

const ADVANCE_MS = 4500;
const DRAG_PAUSE_MS = 6000;

/** Shuffled anew at every focus and when what the slides show has changed; never for a new list of the same. */
function useSlides(shops: readonly RehberKuyumcusu[], focused: boolean): Slayt[] {
  const [slides, setSlides] = useState<Slayt[]>([]);
  const key = contentKey(shops);
  const builtFor = useRef<string>(undefined);
  // Before the frame is drawn, so that the list below does not jump.
  useLayoutEffect(() => {
    if (!focused && builtFor.current === key) return;
    builtFor.current = key;
    setSlides(slaytKur(shops));
  }, [key, focused]);
  return slides;
}

/** The slides, the one in front, and the props of the list that shows them, each slide `width` wide. */
export function useSlideshow(shops: readonly RehberKuyumcusu[], width: number) {
  const focused = useIsFocused();
  const reducedMotion = useHareketAzalt();
  const screenReader = useScreenReader();
  const slides = useSlides(shops, focused);
  const list = useRef<FlatList<Slayt>>(null);
  const [index, setIndex] = useState(0);
  // The timer reads these two, so that a swipe takes effect without starting it again.
  const current = useRef(0);
  const draggedAt = useRef(Number.NEGATIVE_INFINITY);

  const arrive = (i: number) => {
    current.current = i;
    setIndex(i);
  };
  const goTo = (i: number, animated: boolean) => {
    arrive(i);
    list.current?.scrollToOffset({ offset: i * width, animated });
  };

  useEffect(() => {
    if (slides.length === 0) return;
    const start = Math.floor(Math.random() * slides.length);
    const frame = requestAnimationFrame(() => goTo(start, false));
    return () => cancelAnimationFrame(frame);
  }, [slides, width]);

  const advancing = focused && !reducedMotion && !screenReader && slides.length > 1;
  useEffect(() => {
    if (!advancing) return;
    const timer = setInterval(() => {
      if (steadyNow() - draggedAt.current < DRAG_PAUSE_MS) return;
      const next = (current.current + 1) % slides.length;
      goTo(next, true);
      const coming = gorsel(slides[(next + 1) % slides.length]?.foto, 600);
      if (coming) quietly(Image.prefetch(coming));
    }, ADVANCE_MS);
    return () => clearInterval(timer);
  }, [advancing, slides, width]);

  const swipeEnd = useSwipeEnd(width, slides.length, arrive);
  const dragStart = dragStartProps(() => {
    draggedAt.current = steadyNow();
  });
  return { slides, index, list, scrollProps: { ...swipeEnd, ...dragStart } };
}
