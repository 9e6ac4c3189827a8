// The question before one currency changes between live and manual pricing.

import { View } from 'react-native';
import { kurYaz } from '@/core/rates/format';
import { elleDenetle, elleUyariMetni, hamSaglam } from '@/core/rates/manual';
import { ayniKur, ciftYaz, farkVar, TARAF_ADLARI, TARAFLAR } from '@/core/rates/spreads';
import { unbroken } from '@/core/text/unbroken';
import { OnayPenceresi } from '@/panel/kit/frame/confirmation';
import { panelStyles } from '@/panel/kit/styles';
import { Muted } from '@/panel/kit/text';
import { kisaAd, uzunAd } from '../checks';
import { elleTaslakDegeri } from '../draft';
import type { EditorProps } from '../editor';
import { ElleKutusu } from '../rows/inputs';
import { Caution, ProviderLine, rowStyles } from '../rows/pieces';
import { canliOnizleme, type KipGecisi } from './plans';

type Props = EditorProps & { gecis: KipGecisi };

export function SwitchDialog(props: Props) {
  return props.gecis.kip === 'elle' ? <ToManual {...props} /> : <ToLive {...props} />;
}

function ToManual({ editor, editing: { kayit }, writing, gecis }: Props) {
  const { k, dolgu } = gecis;
  const ad = uzunAd(k);
  const ham = kayit.ham?.[k];
  const yayinda = !!kayit.yayinda[k];
  const { tur, kur } = elleTaslakDegeri(gecis.elle);
  const denetim = kur && elleDenetle(kur, null, ham);
  const engel =
    tur === 'eksik' ? 'Alış ve satışın ikisini de yazın ya da ikisini de boş bırakın.' : denetim?.ret;
  return (
    <OnayPenceresi
      acik
      baslik={`${ad}: elle fiyata geç`}
      onayYazi="Elle fiyata geç"
      engelli={!!engel}
      mesgul={!!writing}
      mesgulYazi="Kaydediliyor…"
      onVazgec={editor.vazgec}
      onOnay={() => editor.kipGonder(gecis)}
    >
      <Muted>
        {ad} bundan sonra girilen alış/satışla yayınlanır; piyasa verisi ve fark bu kurda kullanılmaz (kayıtlı
        fark saklanır, canlıya dönünce yeniden geçerli olur).
        {yayinda &&
          ' Kutular şu anki yayın değeriyle dolu: kur listede kaybolmaz, değeri şimdi ya da sonra düzeltebilirsiniz.'}
      </Muted>
      <View style={rowStyles.sides}>
        {TARAFLAR.map((taraf) => (
          <ElleKutusu
            key={taraf}
            kurAd={kisaAd(k)}
            etiket={TARAF_ADLARI[taraf]}
            metin={gecis.elle[taraf]}
            degis={(metin) => editor.gecisYaz(taraf, metin)}
            kilitli={!!writing}
            hatali={!!engel}
            degisti={tur !== 'bos'}
          />
        ))}
      </View>
      <ProviderLine ham={ham} />
      {kur && ayniKur(kur, dolgu) && (
        <Muted>
          Şu anki yayın değeri (canlı + fark + yuvarlama). Değiştirmezseniz kur kayıt anındaki yayın değeriyle
          elleye geçer; sonra elle satırından güncellenir.
        </Muted>
      )}
      {tur === 'bos' && (
        <Muted tone="goldDim">
          {yayinda
            ? `Boş bırakırsanız ${ad} kayıt anındaki yayın değeriyle elle fiyata geçer.`
            : `${ad} şu an yayında değil; fiyat girmezseniz elle fiyat girilene kadar listede görünmez.`}
        </Muted>
      )}
      {engel && <Muted tone="down">{engel}</Muted>}
      {kur &&
        denetim?.onay.map((uyari) => (
          <Caution key={uyari.neden} text={elleUyariMetni(uyari, kur, null, ham)} />
        ))}
    </OnayPenceresi>
  );
}

function ToLive({ editor, editing: { kayit, taslak }, writing, gecis }: Props) {
  const { k } = gecis;
  const ad = uzunAd(k);
  const ham = kayit.ham?.[k];
  const yuvarlanir = !!kayit.yuvarla?.[k];
  const elle = taslak.baz.elle[k];
  return (
    <OnayPenceresi
      acik
      baslik={`${ad}: canlı + farka geç`}
      onayYazi="Canlıya geç"
      engelli={!hamSaglam(ham)}
      mesgul={!!writing}
      mesgulYazi="Kaydediliyor…"
      onVazgec={editor.vazgec}
      onOnay={() => editor.kipGonder(gecis)}
    >
      {ham && hamSaglam(ham) ? (
        <Muted>
          {ad} piyasa kuruyla yayınlanacak: şu an{' '}
          <Muted style={panelStyles.bold}>{unbroken(ciftYaz(ham))}</Muted>
          {farkVar(kayit.fark[k]) || yuvarlanir ? (
            <>
              {' → '}
              <Muted tone="accent" style={panelStyles.bold}>
                {unbroken(ciftYaz(canliOnizleme(kayit, k, ham)))}
              </Muted>
              {yuvarlanir ? ' (kayıtlı fark ve yuvarlama).' : ' (kayıtlı fark).'}
            </>
          ) : (
            ' (fark yok).'
          )}
        </Muted>
      ) : (
        <Muted tone="down">
          {ham
            ? `${ad} piyasa verisi şu an tutarsız (alış ${kurYaz(ham.alis)} / satış ${kurYaz(ham.satis)}); canlıya alınamaz.`
            : `Piyasa verisi şu an yok; ${ad} canlıya alınamaz.`}
        </Muted>
      )}
      {elle && <Muted>Elle fiyat ({unbroken(ciftYaz(elle))}) kaldırılır.</Muted>}
    </OnayPenceresi>
  );
}
