import { StyleSheet, View } from 'react-native';
import { kendi } from '@/core/base/readers';
import type { Davetli } from '@/core/invites/campaigns/records';
import { Note } from '@/panel/kit/pieces';
import { panelStyles } from '@/panel/kit/styles';
import { TextLink } from '@/panel/kit/text';
import { Icon, type IconName } from '@/ui/icon';
import { useTheme } from '@/ui/theme';
import { Waiting } from '@/ui/waiting';
import type { ControlState } from '../writes';
import { inviteLine, marksOf, usageLine } from './texts';

const PLATFORM_ICONS: Record<string, IconName> = { ios: 'logo-apple', android: 'logo-android' };

interface Props extends ControlState {
  davetli: Davetli;
  onFlip: () => void;
}

export function InviteeRow({ davetli, busy, disabled, onFlip }: Props) {
  const { colors } = useTheme();
  const { platform, gecersiz, azKullanim } = davetli;
  const marks = marksOf(davetli);
  return (
    <View style={[styles.row, { borderTopColor: colors.hair }, gecersiz && panelStyles.dimmed]}>
      <View style={styles.top}>
        <Icon
          name={kendi(PLATFORM_ICONS, platform) ?? 'phone-portrait-outline'}
          size={16}
          color={colors.inkDim}
        />
        {/* Never cut: whether the invite counts is its last word. */}
        <Note tone={gecersiz ? 'inkFaint' : 'ink'} style={[panelStyles.grow, gecersiz && styles.struck]}>
          {inviteLine(davetli)}
        </Note>
        {busy ? (
          <Waiting spoken="Kaydediliyor" size="small" color={colors.accent} />
        ) : (
          <TextLink
            label={gecersiz ? 'Geçerli say' : 'Geçersiz say'}
            tone={gecersiz ? 'up' : 'down'}
            disabled={disabled}
            onPress={onFlip}
            style={styles.action}
          />
        )}
      </View>
      <Note numberOfLines={1} tone="inkFaint" amber={azKullanim} style={[styles.below, styles.small]}>
        {usageLine(davetli)}
      </Note>
      {marks.length > 0 && (
        <Note amber bold numberOfLines={2} style={styles.below}>
          {marks.join(' · ')}
        </Note>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { gap: 2, borderTopWidth: 1, paddingTop: 10 },
  top: { flexDirection: 'row', alignItems: 'flex-start', gap: 8 },
  // Its padding would push it below the first line.
  action: { marginTop: -4 },
  below: { marginLeft: 24 },
  small: { fontSize: 11 },
  struck: { textDecorationLine: 'line-through' },
});
