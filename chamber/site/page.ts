import { Reply } from '../http/reply';

export const escapeHtml = (text: unknown) =>
  String(text).replace(/[&<>"']/g, (sign) => `&#${sign.charCodeAt(0)};`);

const STYLE = `
:root{color-scheme:light dark;--ink:#2b1a14;--dim:#7b6a5f;--page:#f7f1e6;--card:#fffdf8;--edge:#e3d6bf;--accent:#7a1f2b;--gold:#b98a2f}
@media(prefers-color-scheme:dark){:root{--ink:#f3e9d8;--dim:#b6a692;--page:#1b1310;--card:#271c17;--edge:#423127;--accent:#c9828b;--gold:#d9ae57}}
*{box-sizing:border-box}
body{margin:0 auto;max-width:46rem;padding:2rem 1rem 4rem;background:var(--page);color:var(--ink);font:16px/1.55 system-ui,sans-serif}
h1{font:600 1.5rem/1.2 Georgia,serif;margin:0 0 .3rem}
h2{font-size:.9rem;font-weight:600;color:var(--dim);margin:0 0 .6rem}
p{margin:.4rem 0}
a{color:var(--accent)}`;

interface PageOptions {
  style?: string;
  status?: number;
  /** May replace the content policy, which allows no script and no picture. */
  headers?: Record<string, string>;
}

/** A small page of the chamber's own; `body` is HTML. */
export const page = (title: string, body: string, { style = '', status = 200, headers }: PageOptions = {}) =>
  new Reply(
    `<!doctype html><html lang="tr"><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>${escapeHtml(title)}</title><style>${STYLE}${style}</style><h1>${escapeHtml(title)}</h1>${body}</html>`,
    'text/html; charset=utf-8',
    status,
    {
      'Content-Security-Policy':
        "default-src 'none'; style-src 'unsafe-inline'; form-action 'self'; frame-ancestors 'none'; base-uri 'none'",
      ...headers,
    },
  );

export const welcome = () =>
  page(
    'Yerel oda çalışıyor',
    `<p>Uygulamanın tarayıcı sürümü bu adreste sunulmuyor; sunucuyu <code>--web KLASÖR</code> ile başlat.</p><p><a href="/kumanda">Kumanda</a></p>`,
  );
