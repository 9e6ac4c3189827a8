import { Image, StyleSheet, Text, View } from 'react-native';
import { gorsel } from '@/core/api/images';
import type { KampanyaSponsoru } from '@/core/invites/state';
import { muhurHarfi } from '@/core/text/initials';
import { fixed } from '@/core/theme';
import { useAppValue } from '@/shell/state/use-app';
import { usePicture } from '@/ui/picture/use-picture';
import { useTheme } from '@/ui/theme';

/** The sponsor's own logo, else its logo in the directory, else its first letter. The name stands beside it. */
export function SponsorLogo({ sponsor, boy = 40 }: { sponsor: KampanyaSponsoru; boy?: number }) {
  const { colors } = useTheme();
  const listed = useAppValue(({ shops }) => shops.find(({ id }) => id === String(sponsor.id))?.logo ?? null);
  const { uri, onError } = usePicture(gorsel(sponsor.logo || listed, 200));
  return (
    <View
      aria-hidden
      style={[
        styles.ring,
        { width: boy, height: boy, borderRadius: boy / 2, backgroundColor: uri ? '#fff' : colors.appBg2 },
      ]}
    >
      {uri ? (
        <Image
          source={{ uri }}
          onError={onError}
          resizeMode="contain"
          style={{ width: boy - 8, height: boy - 8 }}
        />
      ) : (
        <Text
          allowFontScaling={false}
          style={[styles.initial, { color: colors.accent, fontSize: 0.42 * boy }]}
        >
          {muhurHarfi(sponsor.name) || '?'}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  ring: {
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: fixed.gold,
  },
  initial: { fontWeight: '700' },
});
