import { subject } from '../base/subject';
import { Notice } from './notice';

export const notice = subject({
  state: Notice,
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
