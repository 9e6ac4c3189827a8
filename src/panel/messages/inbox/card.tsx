import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getAdminJewelers } from '@/core/api/admin/accounts';
import { deleteInquiry, getInquiries, markInquiryRead } from '@/core/api/admin/messages';
import { certain } from '@/core/api/certain';
import type { IletisimMesaji, Kimlik } from '@/core/api/records';
import { inForce } from '@/panel/kit/changes/outcome';
import { onayIste } from '@/panel/kit/dialogs';
import { Spinner } from '@/panel/kit/frame/page';
import { panelStyles } from '@/panel/kit/styles';
import { Muted, PanelText, TextLink } from '@/panel/kit/text';
import { useApp } from '@/shell/state/use-app';
import { Card } from '@/ui/card';
import { Choices } from '@/ui/controls/chip';
import { RetryButton } from '@/ui/controls/retry-button';
import { TouchRest } from '@/ui/touch-rest';
import { useInSight } from '@/ui/use-in-sight';
import { useLoad } from '@/ui/use-load';
import { MINUTE_MS, useDakika } from '@/ui/use-now';
import { SILME_SURESI_GUN, silmeTalebiMi } from './deletion';
import { Amber } from './record-block';
import { MesajSatiri } from './row';
import { hataMetni, sonGuneGore } from './rules';

const PAGE = 30;

type Change = (liste: IletisimMesaji[]) => IletisimMesaji[];

/** `degisti` hears of every mark and deletion that went through. */
export function GelenKutusuKarti({ degisti }: { degisti?: () => void }) {
  const { adminToken } = useApp();
  const { value: mesajlar, error, loading, reload, set } = useLoad(adminToken, getInquiries);
  useInSight(reload, false);
  const talepler = sonGuneGore(mesajlar?.filter(silmeTalebiMi) ?? []);
  const uyeler = useLoad(talepler.length > 0 ? adminToken : null, getAdminJewelers);
  const [filtre, setFiltre] = useState<'tumu' | 'okunmamis'>('tumu');
  const [gorunen, setGorunen] = useState(PAGE);
  const [acik, setAcik] = useState<Kimlik | null>(null);
  const [working, setWorking] = useState<Record<string, 'okundu' | 'sil' | undefined>>({});
  const now = useDakika() * MINUTE_MS;

  async function act(what: 'okundu' | 'sil', id: Kimlik, change: Change) {
    if (!adminToken) return;
    setWorking((current) => ({ ...current, [id]: what }));
    const outcome = await certain({
      send: () => (what === 'sil' ? deleteInquiry : markInquiryRead)(adminToken, id),
      read: reload,
      holds: (now) => !now.some((mesaj) => mesaj.id === id && (what === 'sil' || !mesaj.read)),
    });
    if (outcome.kind === 'done' && !outcome.now) set((liste = []) => change(liste));
    // A colleague may have deleted it.
    if (outcome.kind === 'refused' && !outcome.now) void reload();
    if (inForce(outcome, outcome.now !== null)) degisti?.();
    setWorking((current) => ({ ...current, [id]: undefined }));
  }

  const okundu = ({ id }: IletisimMesaji) =>
    act('okundu', id, (liste) => liste.map((each) => (each.id === id ? { ...each, read: true } : each)));

  function sil(mesaj: IletisimMesaji) {
    const remove = () => act('sil', mesaj.id, (liste) => liste.filter(({ id }) => id !== mesaj.id));
    if (silmeTalebiMi(mesaj))
      onayIste(
        'Talep kaydı silinsin mi?',
        "Bu yalnız talebi gelen kutusundan kaldırır; kuyumcunun hesabını SİLMEZ. Hesabı Üyeler › Üyelikler'deki Sil ile kaldırdıysan ya da kuyumcu talebi doğrulamadıysa (sahte talep) silebilirsin — 30 günlük süre takibi ve Özet'teki uyarı da kalkar.",
        'Talebi Sil',
        remove,
        true,
      );
    else
      onayIste('Mesaj silinsin mi?', 'Mesaj gelen kutusundan kalıcı olarak kaldırılır.', 'Sil', remove, true);
  }

  function yenile() {
    reload();
    uyeler.reload();
  }

  if (!mesajlar)
    return (
      <Card title="Gelen Kutusu">
        {error ? (
          <>
            <Muted tone="down">{hataMetni(error)}</Muted>
            <RetryButton busy={loading} onPress={yenile} />
          </>
        ) : (
          <Spinner />
        )}
      </Card>
    );

  const tumu = mesajlar.filter((mesaj) => !silmeTalebiMi(mesaj));
  const okunmamis = tumu.filter(({ read }) => !read);
  const rows = filtre === 'tumu' ? tumu : okunmamis;
  const satir = (mesaj: IletisimMesaji) => (
    <MesajSatiri
      key={mesaj.id}
      mesaj={mesaj}
      uyeler={uyeler.error ? 'okunamadi' : uyeler.value}
      now={now}
      acik={acik === mesaj.id}
      mesgul={working[mesaj.id]}
      onToggle={() => setAcik(acik === mesaj.id ? null : mesaj.id)}
      okundu={() => okundu(mesaj)}
      sil={() => sil(mesaj)}
    />
  );

  return (
    // A row that opens, closes or goes moves the others.
    <TouchRest since={`${acik} ${mesajlar.length} ${okunmamis.length}`} style={styles.cards}>
      {talepler.length > 0 && (
        <Card look="red" title={`Hesap Silme Talepleri (${talepler.length})`}>
          <Muted>{`Kuyumcuya hesabının ${SILME_SURESI_GUN} gün içinde kalıcı olarak silineceği söylendi.`}</Muted>
          <Amber>
            Doğrulanmamış talep: herkese açık iletişim formundan gelir, gönderen doğrulanmaz — herkes bir Üye
            No yazabilir. Hesabı silmeden önce kuyumcuyu KAYITLI telefonundan arayıp doğrula; sonra Üyeler ›
            Üyelikler'deki Sil ile kaldır ve talebi buradan sil. Sahte çıkan talebi de buradan silebilirsin.
          </Amber>
          {talepler.map(satir)}
        </Card>
      )}
      <Card>
        <View style={panelStyles.row}>
          <PanelText role="heading" tone="accent" style={[panelStyles.cardTitle, panelStyles.grow]}>
            Gelen Kutusu
          </PanelText>
          <TextLink
            label={loading ? 'Yükleniyor…' : '↻ Yenile'}
            spoken={loading ? 'Yükleniyor' : 'Yenile'}
            disabled={loading}
            onPress={yenile}
          />
        </View>
        <Muted>
          İletişim formundan gelen mesajlar. Satıra dokununca mesajın tamamı ve iletişim bilgisi açılır.
        </Muted>
        <Choices
          label="Süz"
          options={[
            { key: 'tumu', label: `Tümü (${tumu.length})` },
            { key: 'okunmamis', label: `Okunmamış (${okunmamis.length})` },
          ]}
          value={filtre}
          onChange={(key) => {
            setFiltre(key);
            setGorunen(PAGE);
          }}
        />
        {error && <Muted tone="down">{hataMetni(error)}</Muted>}
        {rows.length === 0 && (
          <Muted tone="inkFaint">{filtre === 'tumu' ? 'Henüz mesaj yok.' : 'Okunmamış mesaj yok.'}</Muted>
        )}
        {rows.slice(0, gorunen).map(satir)}
        {rows.length > gorunen && (
          <TextLink
            label={`Daha fazla göster (${rows.length - gorunen})`}
            onPress={() => setGorunen(gorunen + PAGE)}
          />
        )}
      </Card>
    </TouchRest>
  );
}

const styles = StyleSheet.create({ cards: { gap: panelStyles.content.gap } });
