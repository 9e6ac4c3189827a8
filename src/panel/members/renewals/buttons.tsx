import { View } from 'react-native';
import { updateJeweler, uyeligiBirYilUzat } from '@/core/api/admin/accounts';
import { yanitBelirsizMi } from '@/core/api/client';
import { paketOf } from '@/panel/kit/membership';
import { panelStyles } from '@/panel/kit/styles';
import { islemBelirsiz } from '@/panel/messages/outcome';
import { Chip } from '@/ui/controls/chip';
import type { UyeProps } from '../changes';
import { useAdmin, useChanges } from '../use-admin';
import { otuzGunSonra } from './rules';

/** "Try again" would be bad advice where the time may have been added. */
function explain(error: unknown): never {
  throw yanitBelirsizMi(error) ? new Error(islemBelirsiz(false)) : error;
}

export function UyelikUzatDugmeleri({ j, islem }: UyeProps) {
  const { token } = useAdmin();
  const { run, changing } = useChanges({ j, islem });
  const paket = paketOf(j) === 'premium' ? 'premium' : 'standart';

  const chip = (label: string, request: () => Promise<unknown>) => (
    <Chip
      label={label}
      tone="accent"
      busy={changing('membershipExpiresAt', label)}
      disabled={changing('membershipExpiresAt')}
      onPress={() =>
        run({ membershipExpiresAt: label }, () =>
          islem(`${j.name} ${label} (${paket})`, () => request().catch(explain)),
        )
      }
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
