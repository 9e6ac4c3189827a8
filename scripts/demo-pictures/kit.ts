// Pieces of SVG to put demo pictures together from. Each jewel lies around (0, 0) and is about 600 across.

export interface Drawing {
  /** Ends in .jpg or .png. */
  file: string;
  width: number;
  height: number;
  svg: string;
}

export const DEFS = `<defs>
  <linearGradient id="gold" x1="0" y1="0" x2="1" y2="1">
    <stop stop-color="#fff3c2"/><stop offset=".3" stop-color="#e9c25a"/><stop offset=".6" stop-color="#a9781c"/>
    <stop offset=".8" stop-color="#efcf74"/><stop offset="1" stop-color="#7d5410"/>
  </linearGradient>
  <radialGradient id="bead" cx=".35" cy=".3" r=".8">
    <stop stop-color="#fff6cf"/><stop offset=".4" stop-color="#e6ba4c"/><stop offset="1" stop-color="#75490b"/>
  </radialGradient>
  <filter id="shadow" x="-30%" y="-30%" width="160%" height="170%">
    <feDropShadow dy="22" stdDeviation="16" flood-opacity=".5"/>
  </filter>
</defs>`;

const times = (count: number, piece: (i: number) => string) =>
  Array.from({ length: count }, (_, i) => piece(i)).join('');

/** Velvet, lit from above. */
export const backdrop = (light: string, dark: string) =>
  `<radialGradient id="ground" cy=".38" r=".8"><stop stop-color="${light}"/><stop offset="1" stop-color="${dark}"/></radialGradient>
   <rect width="100%" height="100%" fill="url(#ground)"/>`;

export const place = (piece: string, x: number, y: number, scale = 1, turn = 0) =>
  `<g filter="url(#shadow)"><g transform="translate(${x} ${y}) rotate(${turn}) scale(${scale})">${piece}</g></g>`;

/** A twisted bangle, seen from the side. */
export const bangle = () =>
  times(58, (i) => {
    const angle = (i / 58) * 2 * Math.PI - Math.PI / 2;
    const [x, y] = [270 * Math.cos(angle), 165 * Math.sin(angle)];
    const lean = (Math.atan2(165 * Math.cos(angle), -270 * Math.sin(angle)) * 180) / Math.PI + 48;
    return `<ellipse rx="35" ry="13" fill="url(#bead)" transform="translate(${x} ${y}) rotate(${lean})"/>`;
  });

export const coin = () =>
  `<circle r="300" fill="url(#gold)"/><circle r="276" fill="url(#bead)" stroke="#8a5e12" stroke-width="5"/>
   ${times(44, (i) => `<circle cy="-246" r="9" fill="#fbe9a8" transform="rotate(${(i * 360) / 44})"/>`)}
   ${times(12, (i) => `<path d="M0-50Q46-130 0-205Q-46-130 0-50" fill="url(#gold)" stroke="#8a5e12" stroke-width="4" transform="rotate(${i * 30})"/>`)}
   <circle r="40" fill="url(#bead)" stroke="#8a5e12" stroke-width="4"/>`;

/** A stone in the cut of a drop, 170 high. */
const drop = (color: string) =>
  `<path d="M0-95C30-45 68 0 68 36A68 66 0 0 1-68 36C-68 0-30-45 0-95Z" fill="${color}" stroke="url(#gold)" stroke-width="14"/>
   <path d="M0-48L34 28L20 62H-20L-34 28Z" fill="#fff" opacity=".28"/><path d="M0-82L0-48L-34 28L-58 30Z" fill="#fff" opacity=".42"/>
   <path d="M34 28L58 34L40 80L0 94L20 62Z" opacity=".25"/>`;

export const necklace = (stone = '#0f8a5f') =>
  `${times(57, (i) => {
    const x = (i - 28) * 11;
    return `<circle cx="${x}" cy="${110 - Math.abs(x) ** 1.55 / 16}" r="13" fill="url(#bead)"/>`;
  })}<g transform="translate(0 235) scale(1.2)">${drop(stone)}</g>`;

export const earrings = (stone = '#b3122f') =>
  times(
    2,
    (side) => `<g transform="translate(${side ? 150 : -150} 0)">
      <path d="M0-90V-190A42 42 0 1 1 80-170" fill="none" stroke="url(#gold)" stroke-width="10" stroke-linecap="round"/>
      ${times(3, (i) => `<circle cy="${i * 42 - 90}" r="${16 + i * 4}" fill="url(#bead)"/>`)}
      <g transform="translate(0 140) scale(1.3)">${drop(stone)}</g></g>`,
  );

export const ring = (stone = '#dff1fb') =>
  `<circle cy="70" r="195" fill="none" stroke="url(#gold)" stroke-width="44"/>
   <circle cy="70" r="204" fill="none" stroke="#fff3c2" stroke-width="4" opacity=".6"/>
   <path d="M-46-112L-84-226H84L46-112Z" fill="url(#gold)"/>
   <path d="M-62-296H62L112-238L0-128L-112-238Z" fill="${stone}"/>
   <path d="M-62-296L-42-238H-112ZM0-296L42-238H-42ZM-42-238H42L0-128Z" fill="#fff" opacity=".75"/>
   <path d="M62-296L112-238H42ZM42-238H112L0-128Z" fill="#35607d" opacity=".3"/>`;
