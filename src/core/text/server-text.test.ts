import { duzMetin } from './server-text';

test.each([
  [null, ''],
  ['&lt;b&gt; &quot;A&amp;B&quot; &#39;x&#x27; &lt;', `<b> "A&B" 'x' <`],
  ['&amp;lt;', '&lt;'],
  // Languages spell an apostrophe, a quote and a slash in their own ways.
  ['10:00&#039;da &#34;al&#x2F;sat&#34;', `10:00'da "al/sat"`],
])('%p reads %p', (stored, shown) => expect(duzMetin(stored)).toBe(shown));
