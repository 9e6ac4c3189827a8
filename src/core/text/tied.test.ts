import { tied } from './tied';

test.each([
  ['en yakını: 12 gün kaldı', 'en yakını: 12_gün kaldı'],
  ['5 Ocak · 2,5 gr · 60.000 ₺', '5_Ocak · 2,5_gr · 60.000_₺'],
  ['3 günlük, 2 saatçi', '3 günlük, 2 saatçi'],
])('%s', (text, ties) => expect(tied(text).replaceAll('\u00a0', '_')).toBe(ties));
