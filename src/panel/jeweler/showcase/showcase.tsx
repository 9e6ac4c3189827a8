import { useEffect, useRef, useState } from 'react';
import { getJewelerStats } from '@/core/api/jeweler';
import type { VitrinUrunu } from '@/core/members/showcase';
import { olmadi, onayIste } from '@/panel/kit/dialogs';
import { panelStyles } from '@/panel/kit/styles';
import { Muted, TextLink } from '@/panel/kit/text';
import { uploadImage } from '@/platform/media/upload';
import { useApp } from '@/shell/state/use-app';
import { useActionLocks } from '@/ui/controls/use-action-lock';
import { TouchRest } from '@/ui/touch-rest';
import { useInSight } from '@/ui/use-in-sight';
import { useLoad } from '@/ui/use-load';
import { useOnChange } from '@/ui/use-on-change';
import { useStore } from '@/ui/use-store';
import { useBizeYaz, YENILEME_MESAJI } from '../offers/contact';
import { HikayeSirasi } from '../stories/row';
import { useHikayelerim } from '../stories/use-stories';
import { ProductForm } from './form/form';
import { type UrunFormu, urunFormu } from './form/values';
import { keeperOf } from './keeper';
import { ProductList } from './list';
import type { UrunIslemleri } from './row';
import { urunDurumlari, vitrinDoluMu } from './rules';
import { ShareDialog } from './sharing/dialog';
import { VitrinOzeti } from './summary';

interface Props {
  paketAdi?: string | null;
  /** A premium has run out. */
  doldu?: boolean;
  hikayeAcik?: boolean;
  /** Scrolls to the top, and gives the way back: the form takes the place of a list that may be long. */
  basaDon?: () => () => void;
}

export function UrunVitrini({ paketAdi, doldu = false, hikayeAcik = false, basaDon }: Props) {
  const { jewelerToken, rehberYenile } = useApp();
  const keeper = keeperOf({ token: jewelerToken ?? '', upload: uploadImage, written: rehberYenile });
  const { cevap, okunamadi } = useStore(keeper.state);
  const bakilma = useLoad(jewelerToken, getJewelerStats).value?.urunBakilma;
  const hikayeler = useHikayelerim(hikayeAcik);
  const { running: deleting, run } = useActionLocks<VitrinUrunu['id']>();
  const [form, setForm] = useState<UrunFormu | null>(null);
  const [paylasilan, setPaylasilan] = useState<VitrinUrunu | null>(null);

  useEffect(() => {
    if (jewelerToken) keeper.yukle();
  }, [keeper]);
  // An employee may have changed something on another phone.
  useInSight(keeper.yukle, false);

  const backToRow = useRef<() => void>(undefined);
  useOnChange(form, () => form ?? backToRow.current?.());

  const operations: UrunIslemleri = {
    formAc(urun) {
      setForm(urunFormu(urun));
      backToRow.current = basaDon?.();
    },
    yayinDegistir: (urun) => keeper.yayinDegistir(urun).catch(olmadi),
    siraDegistir: (index, step) => keeper.siraDegistir(index, step).catch(olmadi),
    paylasimAc: setPaylasilan,
    sil: ({ id, name }) =>
      onayIste(
        'Ürünü sil?',
        `"${name}" vitrininden kaldırılacak.`,
        'Sil',
        () => run(id, () => keeper.sil(id).catch(olmadi)),
        true,
      ),
  };
  const states = cevap ? urunDurumlari(cevap) : [];
  const dolu = cevap !== null && vitrinDoluMu(cevap);
  const sinirsiz = cevap?.sinirsiz === true;
  const yayinda = states.filter((durum) => durum === 'yayinda').length;

  return (
    <TouchRest since={form ? 'form' : 'list'} style={{ gap: panelStyles.content.gap }}>
      {form ? (
        <ProductForm
          start={form}
          kayitBaslat={keeper.kayitBaslat}
          // A slow save may end when another form is open.
          onClose={() => setForm((open) => (open === form ? null : open))}
        />
      ) : (
        <>
          <VitrinOzeti
            urun={cevap && { sayi: cevap.products.length, sinir: cevap.limit, sinirsiz, yayinda }}
            hikayeAcik={hikayeAcik}
            hak={hikayeler.hak}
            urunEkle={() => operations.formAc(null)}
            urunEkleKapali={dolu || !cevap || okunamadi}
          >
            {dolu && (
              <Muted tone="down">{`Vitrin sınırına ulaştın (${cevap.limit} ürün). Yeni ürün için birini silebilirsin.`}</Muted>
            )}
            {paketAdi === 'standart' && !sinirsiz && (dolu || states.includes('sinirDisi')) && (
              <PremiumLink doldu={doldu} />
            )}
          </VitrinOzeti>
          <HikayeSirasi acik={hikayeAcik} veri={hikayeler} />
          <ProductList
            cevap={cevap}
            okunamadi={okunamadi}
            durumlar={states}
            bakilma={bakilma}
            yukle={keeper.yukle}
            siliniyor={deleting}
            islemler={operations}
          />
          {paylasilan && <ShareDialog urun={paylasilan} onClose={() => setPaylasilan(null)} />}
        </>
      )}
    </TouchRest>
  );
}

function PremiumLink({ doldu }: { doldu: boolean }) {
  const yaz = useBizeYaz();
  return (
    <TextLink
      label={
        doldu
          ? '★ Premium süren doldu — yenilersen vitrin yine sınırsız. Yenilemek için bize yaz ›'
          : "★ Premium'da vitrin sınırsız — bilgi için bize yaz ›"
      }
      tone="goldDim"
      style={{ paddingRight: 24 }}
      onPress={() =>
        yaz(
          doldu
            ? YENILEME_MESAJI
            : 'Merhaba, Premium paket (sınırsız vitrin) hakkında bilgi almak istiyorum.',
        )
      }
    />
  );
}
