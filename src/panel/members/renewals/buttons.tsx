import { View } from 'react-native';
import { updateJeweler, uyeligiBirYilUzat } from '@/core/api/admin/accounts';
import { yanitBelirsizMi } from '@/core/api/client';
import { createStore } from '@/core/base/store';
import { paketOf } from '@/panel/kit/membership';
import { panelStyles } from '@/panel/kit/styles';
import { islemBelirsiz } from '@/panel/messages/outcome';
import { Chip } from '@/ui/controls/chip';
import { useStore } from '@/ui/use-store';
import type { UyeProps } from '../changes';
import { useAdmin } from '../use-admin';
import { otuzGunSonra } from './rules';

/** The pressed chip, by member, until the list is read again. Closing the card must not unlock a second paid year. */
const running = createStore<Record<string, string | undefined>>({});

/** "Try again" would be bad advice where the time may have been added. */
function explain(error: unknown): never {
  throw yanitBelirsizMi(error) ? new Error(islemBelirsiz(false)) : error;
}

export function UyelikUzatDugmeleri({ j, islem }: UyeProps) {
  const { token } = useAdmin();
  const pressed = useStore(running)[j.id];

  async function extend(label: string, request: () => Promise<unknown>) {
    if (running.get()[j.id]) return;
    running.set((current) => ({ ...current, [j.id]: label }));
    await islem(`${j.name} ${label} (${paketOf(j) === 'premium' ? 'premium' : 'standart'})`, () =>
      request().catch(explain),
    );
    running.set((current) => ({ ...current, [j.id]: undefined }));
  }

  const chip = (label: string, request: () => Promise<unknown>) => (
    <Chip
      label={pressed === label ? '…' : label}
      spoken={label}
      tone="accent"
      disabled={pressed !== undefined}
      onPress={() => extend(label, request)}
    />
  );

  return (
    <View style={panelStyles.wrap}>
      {chip('+30 gün', () =>
        updateJeweler(token, j.id, { membershipExpiresAt: otuzGunSonra(j.membershipExpiresAt) }),
      )}
      {chip('+1 yıl', () => uyeligiBirYilUzat(token, j))}
    </View>
  );
}
