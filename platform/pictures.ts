// The pictures of the sample records: drawn here, so that there is one for every number.

interface Colors { sky: [string, string], sun: string, far: string, mid: string, near: string, light: string, red: string }

/**
 * The position in this list is what `scene` computes, so a new order or length changes the colours
 * of existing numbers. The two `sky` colours run from top to bottom.
 */
const palettes: Colors[] = [
  { sky: ['#fff1dc', '#f8b88b'], sun: '#fffaf0', far: '#eda07c', mid: '#cf6a52', near: '#8c3230', light: '#ffe6c7', red: '#d8232a' },
  { sky: ['#ffe3d3', '#e4716a'], sun: '#ffe9c9', far: '#cf5d5e', mid: '#a23a47', near: '#611f30', light: '#ffd3b5', red: '#f04438' },
  { sky: ['#e9f4f1', '#f6e2bd'], sun: '#fff6dc', far: '#a9cabb', mid: '#6d9f8d', near: '#2f5d54', light: '#fdf6e3', red: '#d8232a' },
  { sky: ['#fef4d8', '#f3c25f'], sun: '#fffdf2', far: '#e6a94b', mid: '#c27a2c', near: '#7c431c', light: '#fff0c2', red: '#cf2a27' },
  { sky: ['#e6eefb', '#f9d5c8'], sun: '#fff4ea', far: '#b3bcdc', mid: '#7f86b5', near: '#3b3f6b', light: '#f7ecec', red: '#dc3a3a' },
]

/**
 * A ridge across the full width of 600: `y` is its middle height, `rise` the furthest it strays
 * from that, and `shift` moves the waves so that two ridges in one scene differ.
 */
const hills = (y: number, rise: number, shift: number, fill: string) => {
  // Thirteen points, 50 apart, reach from 0 to 600. Half the sum of two sines stays between -1 and
  // 1; it is subtracted because y grows downwards in SVG. With 230, 40 and 1 the first point is
  // 0,195.
  const points = Array.from({ length: 13 }, (_, i) => `${i * 50},${Math.round(y - rise * (Math.sin(i * 0.9 + shift) + Math.sin(i * 0.37 + shift * 2)) / 2)}`)
  // The outline goes down to 400 on both sides, so the hill is filled to the bottom edge. The
  // thick round stroke in the same colour softens the corners between the points and lifts the
  // ridge by about 12.
  return `<path fill="${fill}" d="M0,400 L0,${y} ${points.map(point => `L${point}`).join(' ')} L600,400Z" stroke="${fill}" stroke-width="24" stroke-linejoin="round"/>`
}
/**
 * Joins without a separator, since an array put straight into a template would leave commas
 * between the shapes. `i` counts from 0.
 */
const repeat = (count: number, draw: (i: number) => string) => Array.from({ length: count }, (_, i) => draw(i)).join('')
/**
 * Scales around the drawing's own origin and then moves that origin to x,y. The figures below
 * stand on y=0 and grow into negative y, so `y` is the ground they stand on, whatever the scale.
 */
const at = (x: number, y: number, scale: number, what: string) => `<g transform="translate(${x} ${y}) scale(${scale})">${what}</g>`

/**
 * Just the crown takes the colour, the trunk stays brown. A circle without `cx` sits at 0, above
 * the trunk, and the top of the crown is at -62.
 */
const tree = (fill: string) => `<path d="M-3,0h6v-30h-6z" fill="#6b4331"/><circle cy="-42" r="20" fill="${fill}"/><circle cx="-12" cy="-32" r="13" fill="${fill}"/><circle cx="13" cy="-33" r="14" fill="${fill}"/>`
/**
 * The pole stands on the origin and the cloth hangs to its right, from 1 to 45, so a row of flags
 * needs about that much space between them. The star keeps its colour whatever `red` is.
 */
const flag = (red: string) => `<path d="M0,0v-74" stroke="#7a5a4a" stroke-width="3"/><path d="M1,-74c14,-7 26,7 44,0v27c-18,7 -30,-7 -44,0z" fill="${red}"/><path d="M11,-67l1.8,4.4 4.7,.3 -3.6,3 1.2,4.6 -4.1,-2.5 -4,2.5 1.1,-4.6 -3.6,-3 4.7,-.3z" fill="#ffd75e"/>`
/**
 * The roof is drawn after the wall and overlaps it by 2, which leaves no gap between them. Door
 * and windows use the roof colour at lower opacity and so suit every palette.
 */
const house = ({ near, light }: Colors) => `<path d="M-34,0v-38h68v38z" fill="${light}"/><path d="M-42,-36l12,-20h60l12,20z" fill="${near}"/><path d="M-8,0v-20h16v20z" fill="${near}" opacity=".75"/><path d="M-27,-27h12v11h-12zM15,-27h12v11h-12z" fill="${near}" opacity=".5"/>`
/**
 * The head rests on the shoulders at -34. The hair comes last and is half a unit wider than the
 * head, so no skin shows around it.
 */
const person = (coat: string, hair = '#3b2a2a') => `<path d="M-13,0c0,-26 3,-34 13,-34s13,8 13,34z" fill="${coat}"/><circle cy="-43" r="9" fill="#f7cfae"/><path d="M-9.5,-43a9.5,9.5 0 0 1 19,0c-5,-5 -12,-5 -19,0z" fill="${hair}"/>`
/**
 * The remainders scatter the strokes without chance, so a picture looks the same each time. Stroke
 * 6 starts at x 22 (582 % 560), y 348, and is 72 long (30 + 222 % 60).
 */
const water = ({ light }: Colors) => repeat(16, i => `<path d="M${(i * 97) % 560},${318 + i * 5}h${30 + (i * 37) % 60}" stroke="${light}" stroke-width="2.5" stroke-linecap="round" opacity=".55"/>`)

/**
 * Each entry fills 600 by 400 from back to front, later shapes covering earlier ones. `scene` has
 * already painted sky and sun, so the meeting, the desk and the street first cover them with a
 * full rectangle. The place in the list is the last digit of a picture's number: the quiz asks for
 * scene-3 beside a question on meetings, so add new scenes with care for that.
 */
const scenes: ((colors: Colors) => string)[] = [
  // A stone bridge
  colors => `${hills(230, 40, 1, colors.far)}${hills(270, 26, 3, colors.mid)}<path d="M0,300h600v100H0z" fill="${colors.far}"/>${water(colors)}
    <path fill="${colors.near}" fill-rule="evenodd" d="M0,318v-22c150,-8 200,-66 300,-66s150,58 300,66v22h-62a44,44 0 0 0 -88,0h-34a66,66 0 0 0 -132,0h-34a44,44 0 0 0 -88,0z"/>
    <path d="M0,290c150,-8 200,-66 300,-66s150,58 300,66" fill="none" stroke="${colors.light}" stroke-width="5"/>
    ${at(250, 232, 0.6, person(colors.red))}${at(278, 229, 0.6, person(colors.light))}${at(345, 233, 0.5, person('#f3a73c'))}${at(540, 400, 1.4, tree(colors.mid))}`,
  // A village between fields
  colors => `${hills(220, 50, 2, colors.far)}${hills(262, 24, 5, colors.mid)}<path d="M0,282c200,-20 400,-14 600,6v112H0z" fill="${colors.light}"/><path d="M0,282c200,-20 400,-14 600,6v112H0z" fill="${colors.far}" opacity=".45"/>
    ${repeat(9, i => `<path d="M${i * 75 - 40},400c30,-50 60,-80 ${120 - i * 12},-112" stroke="${colors.mid}" stroke-width="5" fill="none" opacity=".45"/>`)}
    ${at(130, 306, 1.2, house(colors))}${at(232, 300, 0.95, house(colors))}${at(420, 308, 1.35, house(colors))}${at(330, 302, 0.9, tree(colors.mid))}${at(52, 318, 1.2, tree(colors.near))}${at(520, 316, 1.1, tree(colors.mid))}${at(300, 330, 1.1, flag(colors.red))}`,
  // The town on the lake
  colors => `${hills(240, 30, 4, colors.far)}${repeat(11, i => `<path d="M${i * 56 - 8},310v-${70 + (i * 53) % 120}h40v200z" fill="${i % 2 ? colors.mid : colors.near}"/>${repeat(5, j => `<path d="M${i * 56},${298 - j * 15}h8M${i * 56 + 14},${298 - j * 15}h8" stroke="${colors.light}" stroke-width="5" opacity=".6"/>`)}`)}
    <path d="M0,308h600v92H0z" fill="${colors.mid}"/>${water(colors)}${at(410, 372, 1.2, `<path d="M-46,0h92l-14,16h-64z" fill="${colors.near}"/><path d="M0,0v-58l34,50z" fill="${colors.light}"/><path d="M-4,0v-50l-26,42z" fill="${colors.red}"/>`)}`,
  // A branch meeting
  colors => `<path d="M0,0h600v400H0z" fill="${colors.light}"/><path d="M70,34h460v176H70z" fill="${colors.red}"/><path d="M70,34h460v10H70z" fill="#000" opacity=".12"/>
    ${repeat(5, i => at(206 + i * 47, 205, 1.05, flag(i % 2 ? '#b81c22' : '#c9252b')))}<path d="M180,78h240M220,100h160" stroke="#ffe08a" stroke-width="9" stroke-linecap="round"/>
    ${at(300, 262, 1.5, person(colors.near))}<path d="M252,236h96l-10,70h-76z" fill="#a4683f"/>
    ${repeat(8, i => at(38 + i * 75, 372, 1.7, person([colors.mid, '#f3a73c', colors.near, colors.far][i % 4], i % 3 ? '#3b2a2a' : '#77605a')))}<path d="M0,352h600v48H0z" fill="#8f5a38"/>`,
  // Tea terraces
  colors => `${hills(190, 50, 0.5, colors.far)}${repeat(7, i => `<path d="M-10,${240 + i * 26}c140,${-40 + i * 4} 250,26 620,${-14 - i * 3}v180H-10z" fill="${i % 2 ? colors.mid : colors.near}" opacity="${0.55 + i * 0.07}"/>`)}
    ${repeat(4, i => at(110 + i * 120, 318 + (i % 2) * 36, 1, `${person([colors.red, colors.light, '#f3a73c', colors.red][i])}<path d="M-18,-46l18,-13 18,13z" fill="#f5dfa8"/><path d="M8,-20h18v16h-18z" fill="#c08a4e"/>`))}`,
  // Volunteers plant trees
  colors => `${hills(240, 34, 2.5, colors.far)}<path d="M0,290c180,-34 420,-30 600,0v110H0z" fill="${colors.mid}"/>
    ${repeat(6, i => at(50 + i * 104, 298 - (i % 2) * 10, 0.75 + (i % 3) * 0.15, tree(colors.near)))}
    ${repeat(4, i => at(110 + i * 130, 376, 1.55, `${person(colors.red)}<path d="M-6,-30h12v8h-12z" fill="#fff" opacity=".9"/>`))}${at(240, 384, 0.9, tree('#7fae6a'))}${at(500, 384, 0.9, tree('#7fae6a'))}`,
  // A desk by the window
  colors => `<path d="M0,0h600v400H0z" fill="${colors.light}"/><path d="M330,30h210v200H330z" fill="${colors.far}"/><circle cx="480" cy="90" r="26" fill="${colors.sun}"/><path d="M330,190c60,-50 130,-10 210,-40v80H330z" fill="${colors.mid}"/><path d="M435,30v200M330,130h210" stroke="#fff" stroke-width="8"/><path d="M326,26h218v208H326z" fill="none" stroke="#fff" stroke-width="10"/>
    <path d="M0,300h600v100H0z" fill="#a8683f"/><path d="M0,300h600v12H0z" fill="#8d5230"/>${repeat(7, i => `<path d="M${60 + i * 22},300V${224 - (i * 31) % 40}h20V300z" fill="${[colors.red, colors.near, '#f3a73c', colors.mid][i % 4]}"/>`)}
    <path d="M300,340c40,-22 80,-14 100,0c20,-14 60,-22 100,0v30c-40,-18 -80,-14 -100,2c-20,-16 -60,-20 -100,-2z" fill="#fffaf0" stroke="${colors.mid}" stroke-width="3"/><path d="M400,340v32" stroke="${colors.mid}" stroke-width="3"/>
    ${at(256, 302, 1, `<path d="M-20,0h40v-5h-40zM-3,-5h6v-60h-6z" fill="${colors.near}"/><path d="M-34,-62l14,-32h40l14,32z" fill="${colors.red}"/>`)}`,
  // The bus into the hills
  colors => `${hills(210, 56, 3.3, colors.far)}${hills(270, 30, 1.2, colors.mid)}<path d="M0,316h600v84H0z" fill="${colors.near}"/>${repeat(7, i => `<path d="M${i * 96},366h52" stroke="${colors.light}" stroke-width="6"/>`)}
    ${at(300, 346, 1.25, `<path d="M-130,-18v-64q0,-12 12,-12h226q18,0 22,18l6,34v24z" fill="${colors.red}"/><path d="M-116,-82h34v28h-34zM-74,-82h34v28h-34zM-32,-82h34v28h-34zM10,-82h34v28h-34zM54,-82h50l10,28h-60z" fill="#fff5e6"/><path d="M-130,-40h266v7h-266z" fill="#ffe08a"/><circle cx="-78" cy="-16" r="19" fill="#2b2326"/><circle cx="-78" cy="-16" r="8" fill="#e9ded6"/><circle cx="82" cy="-16" r="19" fill="#2b2326"/><circle cx="82" cy="-16" r="8" fill="#e9ded6"/>`)}${at(60, 318, 1.1, tree(colors.mid))}`,
  // Lanterns in the old street
  colors => `<path d="M0,0h600v400H0z" fill="${colors.mid}"/>${repeat(3, i => at(90 + i * 210, 340, 2.7, house(colors)))}<path d="M0,338h600v62H0z" fill="${colors.near}"/>
    <path d="M-10,60c200,70 420,70 620,0" stroke="${colors.near}" stroke-width="4" fill="none"/>${repeat(7, i => at(50 + i * 84, 78 + Math.sin((i + 0.5) * Math.PI / 7) * 38, 0.9, `<path d="M0,-12v14M0,42v20" stroke="#ffd75e" stroke-width="3"/><ellipse cy="22" rx="25" ry="21" fill="${colors.red}"/><ellipse cy="22" rx="11" ry="21" fill="#fff" opacity=".14"/><path d="M-12,1h24v5h-24zM-12,38h24v5h-24z" fill="#ffd75e"/>`))}
    ${at(190, 388, 1.5, person('#f3a73c'))}${at(232, 388, 1.2, person(colors.red))}${at(420, 390, 1.5, person(colors.light))}`,
  // Harvest
  colors => `${hills(230, 40, 6, colors.far)}<path d="M0,270c200,-20 400,-14 600,0v130H0z" fill="#eeb54a"/>${repeat(60, i => `<path d="M${(i * 41) % 600},${396 - (i * 17) % 100}c2,-14 6,-20 12,-24" stroke="#c9842b" stroke-width="4" fill="none" stroke-linecap="round"/>`)}
    ${at(330, 330, 1.1, `<path d="M-70,-20v-44h70v-34h56v78z" fill="${colors.red}"/><path d="M8,-88h38v28h-38z" fill="#fff5e6"/><path d="M-112,-16l42,-26v34h-42z" fill="${colors.near}"/><circle cx="30" cy="-10" r="27" fill="#2b2326"/><circle cx="30" cy="-10" r="11" fill="#ffe08a"/><circle cx="-44" cy="-4" r="17" fill="#2b2326"/><circle cx="-44" cy="-4" r="7" fill="#ffe08a"/>`)}${at(110, 380, 1.4, person(colors.light))}${at(150, 384, 1.3, person(colors.red))}`,
]

/**
 * Others rewrite this opening tag as text: `poster` looks for the width and height exactly as
 * written here, and `sample` for viewBox, width and height in this order. After a change of
 * spacing or order those replacements would silently do nothing.
 */
const svg = (width: number, height: number, inside: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" width="${width}" height="${height}">${inside}</svg>`

/**
 * Ten scenes in five palettes make 50; from there on the pairs of scene and palette repeat.
 */
export const sceneCount = scenes.length * palettes.length

/** One of fifty pictures; two numbers that follow each other show different things in different light. */
export function scene(number: number) {
  // The number of tens is added because ten is a multiple of five: without it a scene would keep
  // one palette for ever. So 2 and 12 both show scene 2, but in palettes 2 and 3. The number must
  // be whole and not negative, or there is no entry to take.
  const colors = palettes[(number + Math.floor(number / scenes.length)) % palettes.length]
  // The sun moves between x 130 and 469; for 12 it is at 130 + 804 % 340 = 254. It comes before
  // the scene, so hills can hide it. The id `sky` must differ from the ids in `poster`, which puts
  // this picture inside its own.
  return svg(600, 400, `<defs><linearGradient id="sky" x2="0" y2="1"><stop stop-color="${colors.sky[0]}"/><stop offset="1" stop-color="${colors.sky[1]}"/></linearGradient></defs>
    <path d="M0,0h600v400H0z" fill="url(#sky)"/><circle cx="${130 + (number * 67) % 340}" cy="92" r="36" fill="${colors.sun}"/>${scenes[number % scenes.length](colors)}`)
}

/**
 * Seven coats, six grounds and four hair colours are each picked by a remainder, so their
 * combination returns after 84 numbers. Another length would give existing numbers new faces.
 */
const coats = ['#c8372f', '#2f6f8f', '#3d7d62', '#d98a2b', '#5b4b8a', '#8a3c4f', '#42556b']
const grounds = ['#fbe3d4', '#e2eef2', '#f7ecc9', '#f5dada', '#e6ecd9', '#e7e2f1']

/** The picture of a person: the same number always gives the same face. */
export function portrait(number: number, woman: boolean) {
  // For 1001 the remainders are 0 for the coat, 5 for the ground and 1 for the hair; the remainder
  // 1 by five also adds glasses.
  const coat = coats[number % coats.length]
  const hair = ['#2f2526', '#4a342d', '#3a3a44', '#6a5a55'][number % 4]
  // Layers from back to front. A woman's long hair comes before the coat and face so that it falls
  // behind them, and reaches further down for odd numbers; the hair over the forehead follows
  // after the face.
  return svg(200, 200, `<path d="M0,0h200v200H0z" fill="${grounds[number % grounds.length]}"/>
    ${woman ? `<path d="M52,92c0,-76 96,-76 96,0v${number % 2 ? 62 : 36}h-96z" fill="${hair}"/>` : ''}
    <path d="M26,200c0,-44 30,-54 74,-54s74,10 74,54z" fill="${coat}"/><path d="M82,120h36v30q-18,18 -36,0z" fill="#eebd97"/><path d="M78,146l22,22 22,-22 8,4 -30,36 -30,-36z" fill="#fff"/>
    <ellipse cx="100" cy="92" rx="38" ry="44" fill="#f9d3b4"/><path d="${woman ? 'M60,92c0,-54 80,-54 80,0c-12,-6 -24,-14 -32,-28c-10,16 -28,24 -48,28z' : 'M60,88c-6,-60 86,-62 80,0c-4,-12 -8,-18 -14,-24c-18,6 -40,4 -52,0c-6,6 -10,12 -14,24z'}" fill="${hair}"/>
    <circle cx="86" cy="96" r="4" fill="#33282a"/><circle cx="114" cy="96" r="4" fill="#33282a"/><path d="M88,115q12,10 24,0" stroke="#c0584a" stroke-width="4" fill="none" stroke-linecap="round"/>
    ${number % 5 === 1 ? '<g fill="none" stroke="#5b4a48" stroke-width="3"><circle cx="85" cy="96" r="12"/><circle cx="115" cy="96" r="12"/><path d="M97,96h6"/></g>' : ''}<circle cx="74" cy="108" r="6" fill="#f2a58d" opacity=".5"/><circle cx="126" cy="108" r="6" fill="#f2a58d" opacity=".5"/>`)
}

/** A picture with a title of its own: wide as a strip, or tall as a page. */
export function poster(number: number, title: string, line: string, isTall: boolean) {
  const [width, height] = isTall ? [600, 800] : [720, 183]
  // `y` is the baseline of the title, and the second line sits one `size` lower: 88 and 128 on the
  // strip. Nothing wraps, so a long title runs on.
  const words = (x: number, y: number, size: number) => `<g fill="#fff" font-family="sans-serif"><text x="${x}" y="${y}" font-size="${size}" font-weight="bold">${title}</text><text x="${x}" y="${y + size}" font-size="${size * 0.55}" opacity=".9">${line}</text></g>`
  // Place and width of the picture; its height is two thirds of the width, as in the scene. On the
  // page it is 520 high and overhangs 90 on each side, enough for the curved edge, whose lowest
  // point is 515. On the strip it overhangs above and below.
  const [x, y, w] = isTall ? [-90, 0, 780] : [410, -12, 310]
  // An inner `svg` needs a position and a size of its own; the viewBox stays and scales the
  // drawing to fit.
  const picture = scene(number).replace('width="600" height="400"', `x="${x}" y="${y}" width="${w}" height="${w * 2 / 3}"`)
  // The pale band follows the same edge as the clip path, a curve on the page and a slant on the
  // strip, so the two paths must change together. The words come last, to lie on top.
  return svg(width, height, `<defs><linearGradient id="a" x2="1"><stop stop-color="#d80f12"/><stop offset="1" stop-color="#fb7a1e"/></linearGradient><clipPath id="b"><path d="${isTall ? 'M0,0h600v470q-300,90 -600,0z' : 'M470,0h250v183H410z'}"/></clipPath></defs>
    <path d="M0,0h${width}v${height}H0z" fill="url(#a)"/><path d="${isTall ? 'M0,470q300,90 600,0v26q-300,90 -600,0z' : 'M446,0h24L410,183h-24z'}" fill="#ffe3b8"/>
    <g clip-path="url(#b)">${picture}</g>
    ${isTall ? words(48, 640, 56) : words(40, 88, 40)}`)
}
