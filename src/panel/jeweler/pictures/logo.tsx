// The shop's logo on a picture that is shared.

import { useEffect, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { gorsel } from '@/core/api/images';
import { bashar } from '@/core/text/initials';
import { fixed } from '@/core/theme';
import { Yazi } from '@/ui/picture/text';

const LOGO_WAIT_MS = 3000;

export interface LogoProps {
  /** Without it the initials are drawn. */
  logoUri?: string;
  /** It has loaded, or failed to. */
  logoBitti: () => void;
  logoHatali: () => void;
}

/** A picture waits for its logo, but only so long. Nothing is drawn, or loaded, before the fonts are ready. */
export function useLogo(
  logo: string | null | undefined,
  fontsReady: boolean,
): { settled: boolean; props: LogoProps } {
  const uri = gorsel(logo, 200);
  const [ended, setEnded] = useState(false);
  const [failed, setFailed] = useState(false);
  const settled = !uri || ended || failed;

  useEffect(() => {
    if (!fontsReady || settled) return;
    const timer = setTimeout(() => setEnded(true), LOGO_WAIT_MS);
    return () => clearTimeout(timer);
  }, [fontsReady, settled]);

  const logoBitti = () => setEnded(true);
  const logoHatali = () => setFailed(true);
  return { settled, props: { logoUri: failed ? undefined : uri, logoBitti, logoHatali } };
}

interface Props extends LogoProps {
  name: string;
  size: number;
  ring: number;
  fontSize: number;
}

export function RoundLogo({ name, size, ring, fontSize, logoUri, logoBitti, logoHatali }: Props) {
  const inner = size - 2 * ring;
  return (
    <View style={[styles.frame, { width: size, height: size, borderRadius: size / 2, borderWidth: ring }]}>
      {logoUri ? (
        <Image
          source={{ uri: logoUri }}
          fadeDuration={0}
          onLoadEnd={logoBitti}
          onError={logoHatali}
          style={{ width: inner, height: inner, borderRadius: inner / 2 }}
        />
      ) : (
        <Yazi style={[styles.initials, { fontSize }]}>{bashar(name)}</Yazi>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: {
    alignItems: 'center',
    justifyContent: 'center',
    borderColor: fixed.goldBright,
    backgroundColor: '#fff',
  },
  initials: { fontFamily: 'KartSerif', color: fixed.bordo },
});
