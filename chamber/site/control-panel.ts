import type { IncomingMessage } from 'node:http';
import type { Switch, SwitchForm, SwitchGroup } from '../base/switches';
import { readBody } from '../http/body';
import { Reply, refuse, toRefusal } from '../http/reply';
import { escapeHtml, page } from './page';

// "/kumanda": draws what the subjects offer, for trying the app by hand.

type Group = Required<SwitchGroup>;

const byTitle = (offered: SwitchGroup[]): Group[] =>
  [...new Set(offered.map(({ title }) => title))].map((title) => {
    const alike = offered.filter((group) => group.title === title);
    return {
      title,
      switches: alike.flatMap(({ switches = [] }) => switches),
      forms: alike.flatMap(({ forms = [] }) => forms),
      lines: alike.flatMap(({ lines = [] }) => lines),
    };
  });

const STYLE = `
section{scroll-margin-top:1rem;background:var(--card);border:1px solid var(--edge);border-radius:14px;padding:1rem;margin-top:1rem}
form{display:flex;flex-wrap:wrap;gap:.5rem;margin:0}
button,select,input{font:inherit;font-size:.92rem;color:inherit;background:transparent;border:1px solid var(--edge);border-radius:10px;padding:.5rem .8rem;min-height:2.6rem}
button{cursor:pointer}button:hover{border-color:var(--gold)}
button[aria-pressed=true]{background:var(--accent);border-color:var(--accent);color:var(--card)}
input{width:8rem}select{max-width:100%}form+form,p+form{margin-top:.75rem}
nav{display:flex;flex-wrap:wrap;gap:.2rem 1rem;margin-top:.75rem;font-size:.9rem}`;

const button = ({ label, on }: Pick<Switch, 'label' | 'on'>) =>
  `<button name="dugme" value="${escapeHtml(label)}"${on === undefined ? '' : ` aria-pressed="${on}"`}>${escapeHtml(label)}</button>`;

function field({ name, label, options }: SwitchForm['fields'][number]) {
  const named = `name="${escapeHtml(name)}" aria-label="${escapeHtml(label)}"`;
  if (!options)
    return `<input ${named} type="number" step="any" required placeholder="${escapeHtml(label)}">`;
  const choices = options.map(
    (each) => `<option value="${escapeHtml(each.value)}">${escapeHtml(each.label)}</option>`,
  );
  return `<select ${named}>${choices.join('')}</select>`;
}

const line = ({ text, href }: Group['lines'][number]) =>
  `<p>${href ? `<a href="${escapeHtml(href)}">${escapeHtml(text)}</a>` : escapeHtml(text)}</p>`;

function section({ title, switches, forms, lines }: Group, place: number) {
  const rows = [switches.map(button), ...forms.map((form) => [...form.fields.map(field), button(form)])]
    .filter((row) => row.length > 0)
    .map(
      (row) =>
        `<form method="post" action="/kumanda"><input type="hidden" name="grup" value="${escapeHtml(title)}">${row.join('')}</form>`,
    );
  return `<section id="g${place}"><h2>${escapeHtml(title)}</h2>${lines.map(line).join('')}${rows.join('')}</section>`;
}

function panel(groups: Group[]): Reply {
  const contents = groups.map(({ title }, place) => `<a href="#g${place}">${escapeHtml(title)}</a>`);
  const body = `<p>Yerel odanın durumunu buradan değiştir.</p><nav>${contents.join('')}</nav>${groups.map(section).join('')}`;
  return page('Kumanda', body, { style: STYLE });
}

const LOOPBACK = /^(::ffff:)?127\.|^::1$/;

/** Only this machine's own browser, on a page that the chamber itself served, may press the buttons. */
function checkPeer({ socket, headers }: IncomingMessage) {
  const host = headers.host ?? '';
  const isLocal =
    LOOPBACK.test(socket.remoteAddress ?? '') && /^(127\.0\.0\.1|localhost|\[::1\])(:\d+)?$/.test(host);
  const isOwnPage = headers.origin === undefined || headers.origin === `http://${host}`;
  if (!isLocal || !isOwnPage) refuse(403, 'Kumanda yalnız bu bilgisayardan açılır.');
}

export async function controlPanel(offer: () => SwitchGroup[], request: IncomingMessage): Promise<Reply> {
  try {
    checkPeer(request);
    if (request.method !== 'POST') return panel(byTitle(offer()));
    const form = new URLSearchParams((await readBody(request, 10_000)).toString('utf8'));
    const groups = byTitle(offer());
    const place = groups.findIndex(({ title }) => title === form.get('grup'));
    const isPressed = ({ label }: { label: string }) => label === form.get('dugme');
    groups[place]?.switches.find(isPressed)?.turn();
    groups[place]?.forms.find(isPressed)?.submit(Object.fromEntries(form));
    // Back to the pressed button, not to the top of a long page.
    return new Reply('', 'text/plain', 303, { Location: `/kumanda${place > 0 ? `#g${place}` : ''}` });
  } catch (error) {
    return toRefusal(error);
  }
}
