import { StatusBar as SystemBar } from 'expo-status-bar';
import { useEffect, useState } from 'react';
import { createStore } from '@/core/base/store';
import { RUNNING_PLATFORM } from '@/platform/running-platform';

type Style = 'light' | 'dark';

/** In the order of asking: the last is served. */
const asked = new Map<object, Style>();
const served = () => (RUNNING_PLATFORM === 'ios' ? ([...asked.values()].at(-1) ?? 'light') : undefined);

/** An iPhone goes by the screens of the root stack alone, so that one hands this on to them. Android needs no such help. */
export const iphoneBarStyle = createStore<Style | undefined>(served());

/** The shade of the clock and the signs beside it, for as long as this is drawn. */
export function StatusBar({ style }: { style: Style }) {
  const [self] = useState(() => ({}));
  useEffect(() => {
    asked.set(self, style);
    iphoneBarStyle.set(served());
  }, [self, style]);
  useEffect(
    () => () => {
      asked.delete(self);
      iphoneBarStyle.set(served());
    },
    [self],
  );
  return <SystemBar style={style} />;
}
