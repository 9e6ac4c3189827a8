// For tests: draws a piece of the gold tool inside the real provider, against a server that the test answers by hand.
import AsyncStorage from '@react-native-async-storage/async-storage';
import { act, screen } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { ORNEK_HAM, ornekKural } from '@/core/gold/example';
import { hesapTablosu } from '@/core/gold/pricing';
import type { FiyatKurali, HasCifti } from '@/core/gold/types';
import { testPanel } from '@/panel/access/test-panel';
import type { DuzenlemeEylemi } from '../state/types';
import { type AltinAyarBaglami, useAltinAyar } from './context';
import { AltinAyarSaglayici, type SaglayiciProps } from './provider';

/** A status as the server sends it: the example's rules, on air in mode "kendi". */
export const ornekDurum = (change: object = {}, ham: HasCifti = ORNEK_HAM) => ({
  kural: ornekKural(),
  _surum: 's1',
  mod: 'kendi',
  piyasaAcik: true,
  kaynak: { ham, hamZamani: new Date().toISOString(), hamTaze: true, esikOrani: 0 },
  ...change,
});

function Probe({ see }: { see: (context: AltinAyarBaglami) => void }) {
  see(useAltinAyar());
  return null;
}

type Settings = Partial<Omit<SaglayiciProps, 'children'>>;

/**
 * The caller mocks `@/platform/alert`, and `expo-router` with `useIsFocused`. `requests` and `answer` are `testPanel`'s:
 * `answer('GET /api/admin/altin-ayar', ornekDurum())`, `answer('/gecmis', …)`.
 */
export function testTool() {
  const panel = testPanel();
  let context: AltinAyarBaglami;
  let drawn: { piece: ReactNode; settings: Settings };

  // The last test's provider stored its draft as it went away.
  beforeEach(async () => {
    await new Promise((done) => setTimeout(done));
    await AsyncStorage.clear();
  });

  const see = (latest: AltinAyarBaglami) => {
    context = latest;
  };

  const tree = () => (
    <AltinAyarSaglayici rol="super" token="jeton" kullanici="1" aktif {...drawn.settings}>
      <Probe see={see} />
      {drawn.piece}
    </AltinAyarSaglayici>
  );

  /** Answers the oldest open read of the status. */
  const answerStatus = (durum: unknown = ornekDurum(), options?: Parameters<typeof panel.answer>[2]) =>
    panel.answer(`GET /api/${context.rol === 'super' ? 'admin' : 'jeweler'}/altin-ayar`, durum, options);

  return {
    requests: panel.requests,
    answer: panel.answer,
    answerStatus,

    /** The context, as last drawn. */
    tool: () => context,

    /** Draws the piece as the super admin's and answers the first load; `durum` null leaves that open. */
    async open(piece: ReactNode, { durum = ornekDurum(), ...settings }: Settings & { durum?: unknown } = {}) {
      drawn = { piece, settings };
      await panel.open(tree());
      if (durum !== null) await answerStatus(durum);
    },

    /** Draws again with other props of the provider, or another piece in it. */
    async redraw(settings: Settings, piece = drawn.piece) {
      drawn = { piece, settings: { ...drawn.settings, ...settings } };
      await screen.rerender(tree());
    },

    dispatch: (...actions: DuzenlemeEylemi[]) =>
      act(async () => {
        for (const action of actions) context.d(action);
      }),

    /** A poll that brings this status. */
    async refresh(durum: unknown) {
      await act(async () => void context.tazele());
      await answerStatus(durum, { newest: true });
    },

    /** Answers the review's newest check with the table that the tool itself computes. */
    agree(more: object = {}) {
      const asked = panel.requests.findLast(({ line }) => line.endsWith('/onizle'))?.body;
      if (!asked) throw new Error('No review is being checked');
      const { kural, ham } = asked as { kural: FiyatKurali; ham: HasCifti };
      return panel.answer('/onizle', { tablo: hesapTablosu(kural, ham), ...more }, { newest: true });
    },
  };
}
