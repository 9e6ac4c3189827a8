import { StyleSheet, View } from 'react-native';
import { cikisYapilmadiUyarisi, onayIste } from '@/panel/kit/dialogs';
import { Page } from '@/panel/kit/frame/page';
import { panelStyles } from '@/panel/kit/styles';
import { TextLink } from '@/panel/kit/text';
import { useApp } from '@/shell/state/use-app';
import { SetupCard } from './card';

interface Props {
  calisan: boolean;
  gizli: boolean;
  onDone: () => void;
  kapat: () => void;
  /** Opens the account picker, where there is another account to go to. */
  hesapDegistir?: () => void;
}

/** All that a login sees until its setup is done, with the ways out of it. */
export function SetupFace({ kapat, hesapDegistir, ...setup }: Props) {
  const { cikisJetonu, cikisYap } = useApp();
  const cik = () =>
    onayIste(
      'Bu hesaptan çıkılsın mı?',
      'Kurulum tamamlanmadı; sonra yeniden giriş yapıp kurabilirsin.',
      'Çıkış Yap',
      () => cikisYap(false, cikisJetonu) || cikisYapilmadiUyarisi(),
      true,
    );
  return (
    <Page>
      <SetupCard {...setup} />
      <View style={[panelStyles.wrap, styles.links]}>
        <TextLink label="Kapat" tone="inkDim" onPress={kapat} />
        {hesapDegistir && <TextLink label="Hesap değiştir" onPress={hesapDegistir} />}
        <TextLink label="Bu hesaptan çık" tone="down" onPress={cik} />
      </View>
    </Page>
  );
}

const styles = StyleSheet.create({ links: { justifyContent: 'center', columnGap: 24 } });
