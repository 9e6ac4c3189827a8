import { duzMetin } from './server-text';

test.each([
  [null, ''],
  ['&lt;b&gt; &quot;A&amp;B&quot; &#39;x&#x27; &lt;', `<b> "A&B" 'x' <`],
  ['&amp;lt;', '&lt;'],
])('%p reads %p', (stored, shown) => expect(duzMetin(stored)).toBe(shown));
