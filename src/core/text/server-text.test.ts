import { duzMetin } from './server-text';

test.each([
  [null, ''],
  ['&lt;b&gt; &quot;A&amp;B&quot; &#39;x&#x27; &lt;', `<b> "A&B" 'x' <`],
  ['&amp;lt;', '&lt;'],
  // Languages spell an apostrophe, a quote and a slash in their own ways.
  ['10:00&#039;da &#34;al&#x2F;sat&#34;', `10:00'da "al/sat"`],
  // Some escape every letter that has a name.
  ['D&uuml;kk&acirc;nda &frac14; altın', 'Dükkânda ¼ altın'],
])('%p reads %p', (stored, shown) => expect(duzMetin(stored)).toBe(shown));
