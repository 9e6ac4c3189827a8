import { type ComponentType, createElement, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { quietly } from '@/core/base/async';
import { RetryButton } from '@/ui/controls/retry-button';
import { useTheme } from '@/ui/theme';
import { useLoad } from '@/ui/use-load';
import { Waiting } from '@/ui/waiting';

type Screens = typeof import('./screens');

let screens: Screens | undefined;

async function load() {
  screens = await import('./screens');
  return screens;
}

/** A screen that the start does without: a browser would have to read all of them before the first price. */
export const later =
  (name: keyof Screens): ComponentType =>
  () =>
    createElement(Later, { name });

/** Ahead of the first tap. A screen that is opened after a failure asks again. */
export const fetchLaterScreens = (): void => quietly(load());

function Later({ name }: { name: keyof Screens }) {
  const { colors } = useTheme();
  const [ready] = useState(() => screens);
  const { value, error, loading, reload } = useLoad(ready ? null : 'screens', load);
  const Screen = (ready ?? value)?.[name];
  if (Screen) return <Screen />;
  return (
    <View style={[styles.waiting, { backgroundColor: colors.appBg }]}>
      {error ? (
        <>
          <Text style={[styles.text, { color: colors.inkDim }]}>
            Bağlantı kurulamadı — internetini kontrol edip tekrar dene.
          </Text>
          <RetryButton busy={loading} onPress={reload} />
        </>
      ) : (
        <Waiting spoken="Yükleniyor" color={colors.accent} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  waiting: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 18, padding: 32 },
  text: { fontSize: 14.5, lineHeight: 21, textAlign: 'center' },
});
