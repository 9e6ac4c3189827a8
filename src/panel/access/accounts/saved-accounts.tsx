import { StyleSheet, View } from 'react-native';
import { fixed } from '@/core/theme';
import { onayIste } from '@/panel/kit/dialogs';
import { DialogBox } from '@/panel/kit/frame/dialog-box';
import { Strip } from '@/panel/kit/strip';
import { panelStyles } from '@/panel/kit/styles';
import { Muted, PanelText, TextLink } from '@/panel/kit/text';
import type { HesapSatiri } from '@/shell/state/app-state';
import { useApp } from '@/shell/state/use-app';
import { Card } from '@/ui/card';
import { Button } from '@/ui/controls/button';
import { Press } from '@/ui/controls/press';
import { Icon } from '@/ui/icon';
import { useTheme } from '@/ui/theme';

/** The jeweler accounts that this phone keeps: go to one without its password, leave one, add one. */
export function KayitliHesaplarKarti({ hesapEkle }: { hesapEkle: () => void }) {
  const { colors, vekil, kuyumcuHesaplari, kuyumcuHesapSiniri, kuyumcuHesabinaGec, kuyumcuHesabiKaldir } =
    useApp();
  if (vekil !== null) return null;
  if (kuyumcuHesaplari.length <= 1)
    return (
      <Strip
        sign="＋"
        title="Başka bir hesap ekle"
        detail="Yönetim hesabın ya da ikinci bir hesabın varsa ekle; sonra şifresiz geçersin"
        action="Ekle"
        onPress={hesapEkle}
      />
    );
  const cik = ({ ad, yuva }: HesapSatiri) =>
    onayIste(
      `${ad} hesabından çıkılsın mı?`,
      'Bu hesap telefondan kaldırılır; öbür hesapların açık kalır. Yeniden eklemek için şifreyle giriş gerekir.',
      'Çıkış Yap',
      () => kuyumcuHesabiKaldir(yuva),
      true,
    );
  return (
    <Card title="Bu telefondaki hesaplar">
      <Muted>
        Panelin üstündeki “Hesap” düğmesiyle şifresiz geçersin. Her hesap kendi yetkisiyle çalışır; birinden
        çıkmak öbürlerini kapatmaz.
      </Muted>
      {kuyumcuHesaplari.map((hesap) => (
        <View key={hesap.yuva} style={[panelStyles.row, panelStyles.ruled, { borderTopColor: colors.hair }]}>
          <AccountName hesap={hesap} prefix={hesap.aktif ? 'Şu an açık · ' : ''} />
          {!hesap.aktif && (
            <TextLink
              label="Geç"
              spoken={`${hesap.ad} hesabına geç`}
              onPress={() => kuyumcuHesabinaGec(hesap.yuva)}
            />
          )}
          <TextLink
            label="Çık"
            spoken={`${hesap.ad} hesabından çık`}
            tone="down"
            onPress={() => cik(hesap)}
          />
        </View>
      ))}
      {kuyumcuHesaplari.length >= kuyumcuHesapSiniri ? (
        <Muted tone="inkFaint">{`Bu telefonda en çok ${kuyumcuHesapSiniri} hesap tutulur.`}</Muted>
      ) : (
        <TextLink label="＋ Hesap ekle" spoken="Hesap ekle" onPress={hesapEkle} />
      )}
    </Card>
  );
}

/** The same accounts, one press away from anywhere in the panel. */
export function HesapSecici({
  acik,
  kapat,
  leave,
  hesapEkle,
}: {
  acik: boolean;
  kapat: () => void;
  /** Goes on from the open account, unless the user wants to save something there first. */
  leave: (go: () => void) => void;
  hesapEkle: () => void;
}) {
  const { kuyumcuHesaplari, kuyumcuHesapSiniri, kuyumcuHesabinaGec } = useApp();
  const { colors } = useTheme();
  return (
    <DialogBox open={acik} title="Hesap değiştir" onClose={kapat}>
      <Muted>
        Bu telefondaki hesaplar. Dokunduğun hesaba şifresiz geçersin; her hesap kendi yetkisiyle açılır.
      </Muted>
      {kuyumcuHesaplari.map((hesap) => (
        <Press
          key={hesap.yuva}
          spoken={`${hesap.ad}${hesap.gizli ? ', yönetim hesabı' : ''}, ${hesap.aktif ? 'şu an açık' : 'bu hesaba geç'}`}
          aria-selected={hesap.aktif}
          onPress={() =>
            hesap.aktif
              ? kapat()
              : leave(() => {
                  kapat();
                  kuyumcuHesabinaGec(hesap.yuva);
                })
          }
          style={[
            panelStyles.row,
            styles.choice,
            hesap.aktif
              ? { borderColor: fixed.gold, backgroundColor: colors.seciliZemin }
              : { borderColor: colors.hair },
          ]}
        >
          <AccountName hesap={hesap} />
          <PanelText tone={hesap.aktif ? 'goldDim' : 'accent'} style={styles.word}>
            {hesap.aktif ? 'Açık' : 'Geç'}
          </PanelText>
        </Press>
      ))}
      {kuyumcuHesaplari.length < kuyumcuHesapSiniri ? (
        <Button
          look="dashed"
          icon="add-circle-outline"
          label="Hesap ekle"
          onPress={() =>
            leave(() => {
              kapat();
              hesapEkle();
            })
          }
        />
      ) : (
        <Muted tone="inkFaint">
          {`Bu telefonda en çok ${kuyumcuHesapSiniri} hesap tutulur; yenisi için Hesap sekmesinden birinden çık.`}
        </Muted>
      )}
      <Button low look="text" label="Kapat" onPress={kapat} />
    </DialogBox>
  );
}

function AccountName({
  hesap: { ad, gizli, kullanici },
  prefix = '',
}: {
  hesap: HesapSatiri;
  prefix?: string;
}) {
  const { colors } = useTheme();
  return (
    <>
      <Icon
        name={gizli ? 'shield-checkmark-outline' : 'storefront-outline'}
        size={20}
        color={colors.goldDim}
      />
      <View style={panelStyles.grow}>
        <PanelText numberOfLines={1} style={panelStyles.rowTitle}>
          {ad}
        </PanelText>
        <PanelText numberOfLines={1} tone="inkDim" style={panelStyles.rowDetail}>
          {`${prefix}${gizli ? 'Yönetim hesabı' : 'Kuyumcu hesabı'}${kullanici ? ` · ${kullanici}` : ''}`}
        </PanelText>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  choice: { minHeight: 52, borderWidth: 1, borderRadius: 14, paddingHorizontal: 12, paddingVertical: 10 },
  word: { fontSize: 14, fontWeight: '700' },
});
