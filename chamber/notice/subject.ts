import { readText } from '@/core/base/readers';
import { logActivity } from '../activity/activity';
import { subject } from '../base/subject';
import { refuse } from '../http/reply';
import { Notice } from './notice';

export const notice = subject({
  state: Notice,
  operations: {
    bildiriDurum: ({ documents }) => ({
      acik: false,
      metin: '',
      tur: 'bilgi',
      ...documents.get('app/bildiri'),
    }),

    bildiriAyarla(call, body) {
      const acik = body.acik === true;
      const metin = readText(body.metin).trim().slice(0, 200);
      if (acik && !metin) refuse(400, 'Bildiri metni gerekli.');
      const record = { acik, metin, tur: body.tur === 'uyari' ? 'uyari' : 'bilgi' };
      call.documents.set('app/bildiri', record);
      logActivity(call, 'ayar', acik ? `Bildiri yayında: ${metin}` : 'Bildiri kaldırıldı');
      return record;
    },
  },
  switches(state, { documents }) {
    const { acik, tur } = documents.get('app/bildiri') ?? {};
    const switches = [
      {
        label: 'Bilgi',
        turn: () => state.bildiri('Oda genel kurulu cumartesi 14:00’te Saathane Salonu’nda.'),
        on: acik === true && tur !== 'uyari',
      },
      {
        label: 'Uyarı',
        turn: () => state.bildiri('Çarşıda sahte gram altın görüldü; sertifikasına bakın.', 'uyari'),
        on: acik === true && tur === 'uyari',
      },
      { label: 'Bildiriyi kaldır', turn: () => state.bildiri(null) },
    ];
    return [{ title: 'Bildiri', switches }];
  },
});
