// shots/index.html: every picture that lies in shots/, by area, a screen's looks side by side.
import { readdirSync, writeFileSync } from 'node:fs';
import { AREAS } from './screen-list';

export const LOOKS = [
  { name: 'acik', colorScheme: 'light', large: false },
  { name: 'koyu', colorScheme: 'dark', large: false },
  { name: 'buyuk', colorScheme: 'light', large: true },
] as const;

const STYLE = `
  body { margin: 0; padding: 24px; background: #e9e6e1; color: #222; font: 14px/1.5 system-ui, sans-serif }
  nav { display: flex; flex-wrap: wrap; gap: 4px 16px }
  a { color: #5a1520 }
  h2 { position: sticky; top: 0; margin: 32px 0 8px; padding: 8px 0; background: #e9e6e1; border-bottom: 1px solid #bbb }
  h3 { margin: 0 0 4px; font-size: 14px }
  .screens { display: flex; flex-wrap: wrap; gap: 24px 40px }
  .looks { display: flex; flex-wrap: wrap; gap: 8px }
  figure { margin: 0; color: #666 }
  img { display: block; height: 520px; min-width: 190px; max-width: 90vw; object-fit: contain; border-radius: 8px }`;

/** A shared picture bears its screen's name alone; the others add their look, and a width that is not the usual one. */
function picturesOf(screen: string, files: string[]) {
  const endings = ['', ...LOOKS.map(({ name }) => `-${name}(-\\d+)?`)];
  return endings.flatMap((ending) => {
    const rest = new RegExp(`^${ending}\\.png$`);
    return files.filter((file) => file.startsWith(screen) && rest.test(file.slice(screen.length)));
  });
}

function screenHtml(screen: string, pictures: string[]) {
  const figures = pictures.map((file) => {
    const look = file.slice(screen.length + 1, -'.png'.length) || 'shared';
    return `<figure><a href="${file}"><img src="${file}" alt="${screen}, ${look}" loading="lazy"></a><figcaption>${look}</figcaption></figure>`;
  });
  return `<article><h3>${screen}</h3><div class="looks">${figures.join('')}</div></article>`;
}

/** Reads the folder and not the run, so that taking a few pictures anew leaves the others on the page. */
export default function writeShotsPage() {
  const files = readdirSync('shots').sort();
  const areas = AREAS.map(({ area, screens }) => ({
    area,
    screens: screens.flatMap(({ name }) => {
      const pictures = picturesOf(name, files);
      return pictures.length ? [screenHtml(name, pictures)] : [];
    }),
  })).filter(({ screens }) => screens.length);

  const links = areas.map(({ area, screens }) => `<a href="#${area}">${area} (${screens.length})</a>`);
  const sections = areas.map(
    ({ area, screens }) =>
      `<section id="${area}"><h2>${area}</h2><div class="screens">\n${screens.join('\n')}\n</div></section>`,
  );
  writeFileSync(
    'shots/index.html',
    `<!doctype html>
<html lang="en">
<meta charset="utf-8">
<title>All screens</title>
<style>${STYLE}</style>
<h1>All screens</h1>
<nav>${links.join('\n')}</nav>
${sections.join('\n')}
</html>
`,
  );
}
