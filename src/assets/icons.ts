/**
 * Builds the inner SVG markup of the icons as strings, without the svg element around them.
 * Outlines made here inherit fill and stroke, so the surrounding element must set both: SVG's own
 * defaults are a black fill and no line. Shapes that serve several icons are kept as bare path
 * data, which one of the wrappers turns into an element; finished elements are joined with `+`
 * afterwards. Data may be extended before it is wrapped, as long as the added piece starts with an
 * absolute `M`.
 */
const path = (d: string) => `<path d="${d}"/>`
/**
 * Sets its own fill against an inherited "none", but leaves the stroke alone. An inherited line is
 * therefore still drawn around the shape and makes it larger by half the line's width on each
 * side.
 */
const solid = (d: string) => `<path fill="currentColor" d="${d}"/>`
/**
 * Reaches from 3.5 to 20.5 both ways, plus half the line's width. This is a finished element and
 * not path data: it is added beside `path(...)`, because inside it would land in the `d` attribute
 * and spoil the path.
 */
const ring = '<circle cx="12" cy="12" r="8.5"/>'
/**
 * Without a stroke the dot stays 2.2 across, whatever line width is inherited. In `more` the
 * centres are 6.5 apart, which leaves 4.3 between the edges.
 */
const dot = (x: number, y: number) => `<circle cx="${x}" cy="${y}" r="1.1" fill="currentColor" stroke="none"/>`
/**
 * The second subpath is the folded corner, from 14,3.5 down to 8 and out to the right edge. The
 * marks for word, excel, ppt and pdf stay below that fold; the zip's begins higher up, but keeps
 * left of x 14. A mark that began with a relative `m` would be counted from the end of the fold at
 * 18.5,8.
 */
const sheet = 'M6.5 3.5h7.5L18.5 8v11a1.5 1.5 0 0 1-1.5 1.5H6.5A1.5 1.5 0 0 1 5 19V5a1.5 1.5 0 0 1 1.5-1.5zM14 3.5V8h4.5'
/**
 * The body runs from 4 to 20 across and from 4.5 to 17.5 down, with the tail below it to 21. Its
 * middle is therefore 12,11 and not 12,12, which is why the dots of `comment` sit at y 11.
 */
const bubble = 'M5.5 4.5h13A1.5 1.5 0 0 1 20 6v10a1.5 1.5 0 0 1-1.5 1.5h-6L8.5 21v-3.5h-3A1.5 1.5 0 0 1 4 16V6a1.5 1.5 0 0 1 1.5-1.5z'
/**
 * Nine relative steps give ten corners, and `z` draws the last edge. Changing one step moves all
 * corners after it, so its mirrored step on the other side has to change too. This is the outline
 * of `collect` and `collected`; the icon named `star` has a smaller one of its own.
 */
const star = 'M12 3.8l2.5 5.2 5.7.8-4.1 4 1 5.7-5.1-2.7-5.1 2.7 1-5.7-4.1-4 5.7-.8z'
/**
 * No curve comes before the `S`, so SVG takes the starting point as its first control point. The
 * last curve ends with its second control point on that same spot, 12,19.8, and so the two halves
 * mirror each other and meet in a sharp tip.
 */
const heart = 'M12 19.8S4 15.2 4 9.3A4.3 4.3 0 0 1 12 7a4.3 4.3 0 0 1 8 2.3c0 5.9-8 10.5-8 10.5z'
/**
 * The hand alone, with its left edge at x 7.5. The cuff is left out because the two states draw it
 * differently: `like` adds an open line that goes out to x 4 and back, `liked` a filled bar from 4
 * to 4.5 that stands apart from the hand.
 */
const thumb = 'M7.5 11l3.3-7.2c1.5 0 2.5 1 2.5 2.5v3.2h4.8a1.8 1.8 0 0 1 1.8 2.1l-1.2 6.9a1.8 1.8 0 0 1-1.8 1.5H7.5z'
/**
 * Ends at x 12 and lies evenly about y 12. That leaves the right side free for what is added from
 * x 15.5 on: two waves for `volume`, a cross for `mute`, both centred on the same height.
 */
const speaker = 'M4 9.5v5h3.5l4.5 4v-13l-4.5 4z'
/**
 * `fill-opacity` thins only the fill, so the inherited line keeps its full strength; `opacity`
 * would fade both. A chosen tab uses the same outline as the one at rest, so nothing shifts when
 * the state changes.
 */
const tinted = (d: string) => `<path fill="currentColor" fill-opacity=".25" d="${d}"/>`
/**
 * Square and star run the same way round. Under SVG's default nonzero rule `tinted` therefore
 * fills the star as well instead of cutting a hole, and only its line sets it off. Drawing one of
 * them in the other direction would change that.
 */
const party = 'M5.5 4h13A1.5 1.5 0 0 1 20 5.5v13a1.5 1.5 0 0 1-1.5 1.5h-13A1.5 1.5 0 0 1 4 18.5v-13A1.5 1.5 0 0 1 5.5 4zM12 7.5l1.4 2.9 3.1.4-2.3 2.2.6 3.1-2.8-1.5-2.8 1.5.6-3.1-2.3-2.2 3.1-.4z'
/**
 * The top sheet is closed and kept apart from the two below it, so that it alone takes the tint in
 * `special-on`.
 */
const layer = 'M12 3.5l8.5 4.3L12 12 3.5 7.8z'
/**
 * Already wrapped, since both states add it unchanged. The lines are open, and a fill would close
 * each of them to a triangle. Their ends lie 4.2 below one another, continuing from the top sheet:
 * 7.8, 12, 16.2.
 */
const layers = path('M3.5 12l8.5 4.2 8.5-4.2M3.5 16.2l8.5 4.3 8.5-4.3')
/**
 * The head is written as two half arcs, because an arc that ends where it starts draws nothing. As
 * path data it can share one string with the shoulders, and `tinted` fills both at once; a circle
 * element could not be part of it.
 */
const friends = 'M9 5a3.5 3.5 0 1 1 0 7 3.5 3.5 0 0 1 0-7zM2.5 19.5c.4-3.7 3-5.5 6.5-5.5s6.1 1.8 6.5 5.5z'
/**
 * The second figure, of which only the right side shows. It starts at x 15.7, clear of the front
 * figure, whose shoulders end at 15.5. Being wrapped already, it stays an outline when the tab is
 * chosen.
 */
const behind = path('M15.7 5.2a3.4 3.4 0 0 1 0 6.5M17.7 14.3c2.2.7 3.5 2.4 3.8 5.2h-2.5')
/**
 * The head ends at y 12.2 and the shoulders begin at 14.3, so the two lines do not touch. The
 * shoulders are closed with `z`, which gives the tint a straight lower edge; the similar icon
 * `person` leaves them open.
 */
const me = 'M12 3.8a4.2 4.2 0 1 1 0 8.4 4.2 4.2 0 0 1 0-8.4zM4 20.3c.6-4 3.8-6 8-6s7.4 2 8 6z'

/** Drawn on 24 by 24, lines of one width, in the colour of the text. */
export const icons = {
  // directions
  back: path('M15 4.5L7.5 12l7.5 7.5'),
  close: path('M5.5 5.5l13 13M18.5 5.5l-13 13'),
  'arrow-left': path('M14.5 6l-6 6 6 6'),
  'arrow-right': path('M9.5 6l6 6-6 6'),
  'arrow-up': path('M6 14.5l6-6 6 6'),
  'arrow-down': path('M6 9.5l6 6 6-6'),
  'caret-up': solid('M7 14.5h10L12 9z'),
  'caret-down': solid('M7 9.5h10L12 15z'),
  top: path('M5 4.5h14M12 20V9M7 13.5l5-5 5 5'),
  more: dot(5.5, 12) + dot(12, 12) + dot(18.5, 12),
  menu: path('M4 6.5h16M4 12h16M4 17.5h16'),
  grid: path('M4 4h6.5v6.5H4zM13.5 4H20v6.5h-6.5zM4 13.5h6.5V20H4zM13.5 13.5H20V20h-6.5z'),
  fullscreen: path('M9 4H4v5M15 4h5v5M20 15v5h-5M4 15v5h5'),
  exit: path('M14 4.5H5v15h9M10 12h10.5M17 8.5l3.5 3.5-3.5 3.5'),

  // doing something
  search: '<circle cx="10.8" cy="10.8" r="6.3"/>' + path('M15.5 15.5L20 20'),
  scan: path('M4 8.5V6a2 2 0 0 1 2-2h2.5M15.5 4H18a2 2 0 0 1 2 2v2.5M20 15.5V18a2 2 0 0 1-2 2h-2.5M8.5 20H6a2 2 0 0 1-2-2v-2.5M4 12h16'),
  qrcode: path('M4 4h6v6H4zM14 4h6v6h-6zM4 14h6v6H4zM14 17v-3h3M20 14v3h-3v3h-3M20 20v.01'),
  filter: path('M4 5h16l-6 7.5V19l-4-2v-4.5z'),
  sort: path('M7.5 5v14M4.5 16l3 3 3-3M16.5 19V5M13.5 8l3-3 3 3'),
  refresh: path('M19.5 12a7.5 7.5 0 1 1-2.2-5.3L19.5 9M19.5 4.5V9H15'),
  plus: path('M12 5v14M5 12h14'),
  minus: path('M5 12h14'),
  edit: path('M4.5 19.5l.9-4.2L16 4.7a1.5 1.5 0 0 1 2.1 0l1.2 1.2a1.5 1.5 0 0 1 0 2.1L8.7 18.6zM14 6.7l3.3 3.3'),
  delete: path('M4.5 7h15M9.5 7V4.5h5V7M6.5 7l.8 12.5h9.4L17.5 7M10.3 10.5v5.5M13.7 10.5v5.5'),
  copy: path('M8.5 8.5H20V20H8.5zM15.5 8.5V4H4v11.5h4.5'),
  share: path('M13.5 5.5l7 6-7 6v-3.7c-5 0-7.8 1.5-10 4.7.5-5.5 4-9 10-9.5z'),
  send: path('M20.5 3.8l-17 7 6.5 3 3 6.5zM10 13.8l4.5-4.5'),
  reply: path('M9.5 6l-5 5 5 5M4.5 11H14a5.5 5.5 0 0 1 5.5 5.5V18'),
  download: path('M12 4v11.5M7.5 11l4.5 4.5 4.5-4.5M4.5 19.5h15'),
  upload: path('M12 15.5V4.5M7.5 9L12 4.5 16.5 9M4.5 19.5h15'),
  attach: path('M19.5 11l-7.7 7.7a4.7 4.7 0 0 1-6.6-6.6l8.2-8.2a3.1 3.1 0 0 1 4.4 4.4l-8 8a1.6 1.6 0 0 1-2.2-2.2l7-7'),
  link: path('M10 14a4 4 0 0 0 5.7 0l3-3A4 4 0 0 0 13 5.3l-1.2 1.2M14 10a4 4 0 0 0-5.7 0l-3 3a4 4 0 0 0 5.7 5.7l1.2-1.2'),
  settings: path('M12 3l7.8 4.5v9L12 21l-7.8-4.5v-9z') + '<circle cx="12" cy="12" r="3"/>',

  // liked and kept
  like: path(thumb + 'M7.5 11H4v9h3.5'),
  liked: solid(thumb) + solid('M4 11.5h.5V20H4z'),
  collect: path(star),
  collected: solid(star),
  heart: path(heart),
  'heart-on': solid(heart),
  flower: '<circle cx="12" cy="8.5" r="1.8"/>' + path('M12 6.7c-1.5-4 3-4 1.5-.6 2-2.5 4.5.8 1.2 1.9 3.3 1.1.8 4.4-1.2 1.9 1.5 3.4-4.5 3.4-3 0-2 2.5-4.5-.8-1.2-1.9-3.3-1.1-.8-4.4 1.2-1.9M12 12.5v8M12 18.5c0-2.5 2-4 5-4 0 2.5-2 4-5 4z'),
  smile: ring + path('M8 14c.8 1.7 2.2 2.5 4 2.5s3.2-.8 4-2.5') + dot(9, 9.8) + dot(15, 9.8),
  plain: ring + path('M8.5 15h7') + dot(9, 9.8) + dot(15, 9.8),
  sad: ring + path('M8 16.5c.8-1.7 2.2-2.5 4-2.5s3.2.8 4 2.5') + dot(9, 9.8) + dot(15, 9.8),

  // talking
  message: path(bubble + 'M8 9h8M8 13h5'),
  comment: path(bubble) + dot(8.3, 11) + dot(12, 11) + dot(15.7, 11),
  chat: path('M10 4c4.1 0 7 2.5 7 5.7s-2.9 5.7-7 5.7c-.8 0-1.6-.1-2.3-.3L4.5 16.5l.6-2.8C3.8 12.7 3 11.3 3 9.7 3 6.5 5.9 4 10 4zM19.3 9.5c1 .9 1.7 2.1 1.7 3.5 0 1.5-.7 2.7-1.8 3.6l.5 2.4-2.7-1.2c-2.2.5-4.4.1-6-1'),
  mail: path('M5 5.5h14A1.5 1.5 0 0 1 20.5 7v10a1.5 1.5 0 0 1-1.5 1.5H5A1.5 1.5 0 0 1 3.5 17V7A1.5 1.5 0 0 1 5 5.5zM4 7l8 6 8-6'),
  phone: path('M6.3 3.8h2.9l1.4 4.2-2 1.5a11 11 0 0 0 5.9 5.9l1.5-2 4.2 1.4v2.9a2 2 0 0 1-2.2 2A16 16 0 0 1 4.3 6a2 2 0 0 1 2-2.2z'),
  bell: path('M6.5 16v-5a5.5 5.5 0 0 1 11 0v5l1.5 2H5zM10 20.7h4M12 5.5V3.8'),
  notice: path('M4 9.5h4l9-4.5v14l-9-4.5H4zM8 14.5l1.2 5.5h2.8l-1-4M20 10v4'),
  question: ring + path('M9.6 9.7a2.4 2.4 0 1 1 3.5 2.1c-.8.4-1.1.9-1.1 1.7') + dot(12, 16.3),
  answer: path(bubble + 'M8.3 11l2.6 2.6 4.8-5'),
  idea: path('M9 16.5c0-1.5-3-3-3-6.5a6 6 0 0 1 12 0c0 3.5-3 5-3 6.5zM9.5 20h5'),

  // sound and pictures
  play: solid('M8 5.5v13l10-6.5z'),
  pause: solid('M7.5 5.5h2.5v13H7.5zM14 5.5h2.5v13H14z'),
  'play-circle': ring + solid('M10.3 8.8v6.4l5-3.2z'),
  volume: path(speaker + 'M15.5 9a4 4 0 0 1 0 6M18 6.5a7.5 7.5 0 0 1 0 11'),
  mute: path(speaker + 'M15.5 9.5l5 5M20.5 9.5l-5 5'),
  mic: path('M12 3.5a3 3 0 0 1 3 3V11a3 3 0 0 1-6 0V6.5a3 3 0 0 1 3-3zM5.5 11a6.5 6.5 0 0 0 13 0M12 17.5v3M9 20.5h6'),
  podcast: path('M4 17v-5a8 8 0 0 1 16 0v5M4 14h1.5A1.5 1.5 0 0 1 7 15.5v3A1.5 1.5 0 0 1 5.5 20 1.5 1.5 0 0 1 4 18.5zM20 14h-1.5a1.5 1.5 0 0 0-1.5 1.5v3a1.5 1.5 0 0 0 3 0z'),
  video: path('M5 6.5h8.5A1.5 1.5 0 0 1 15 8v8a1.5 1.5 0 0 1-1.5 1.5H5A1.5 1.5 0 0 1 3.5 16V8A1.5 1.5 0 0 1 5 6.5zM15 10.5l5.5-3v9l-5.5-3'),
  camera: path('M4.5 7.5h3.1L9.2 5h5.6l1.6 2.5h3.1A1.5 1.5 0 0 1 21 9v9a1.5 1.5 0 0 1-1.5 1.5h-15A1.5 1.5 0 0 1 3 18V9a1.5 1.5 0 0 1 1.5-1.5z') + '<circle cx="12" cy="13" r="3.4"/>',
  image: path('M5 4.5h14A1.5 1.5 0 0 1 20.5 6v12a1.5 1.5 0 0 1-1.5 1.5H5A1.5 1.5 0 0 1 3.5 18V6A1.5 1.5 0 0 1 5 4.5zM4 17l5-4.5 3.5 3 3.5-3.5 4.5 4.5') + dot(8.5, 9),
  eye: path('M2.5 12S6 5.5 12 5.5 21.5 12 21.5 12 18 18.5 12 18.5 2.5 12 2.5 12z') + '<circle cx="12" cy="12" r="3"/>',
  'eye-off': path('M3 9.5c2 3.2 5.2 5 9 5s7-1.8 9-5M12 14.5V18M6.8 13.3L5 16.3M17.2 13.3l1.8 3'),

  // papers
  file: path(sheet + 'M8.5 12.5h6.5M8.5 16H13'),
  'file-word': path(sheet + 'M8.3 12l1.6 5 1.9-4.2 1.9 4.2 1.6-5'),
  'file-excel': path(sheet + 'M9.5 12l4.6 5M14.1 12l-4.6 5'),
  'file-ppt': path(sheet + 'M10.2 17.3V12h2a1.7 1.7 0 0 1 0 3.4h-2'),
  'file-pdf': path(sheet + 'M8.3 17c2.2-1.2 3.6-3.6 3.5-5.5 0-1-1.3-1-1.3 0 .1 2.2 1.9 4 4.7 4.1M9.8 15.6c1.6-.6 3.2-.8 5.4 0'),
  'file-zip': path(sheet + 'M10.5 4.5v1M12 7v1M10.5 9.5v1M10 13h2.5v3.5H10z'),
  folder: path('M5 5.5h4.5l2 2.5H19a1.5 1.5 0 0 1 1.5 1.5V18a1.5 1.5 0 0 1-1.5 1.5H5A1.5 1.5 0 0 1 3.5 18V7A1.5 1.5 0 0 1 5 5.5z'),
  news: path('M4 4.5h13V18a1.8 1.8 0 0 0 1.8 1.8H5.8A1.8 1.8 0 0 1 4 18zM17 9h3.5v9a1.8 1.8 0 0 1-1.7 1.8M7 8.5h7M7 12h7M7 15.5h4'),
  book: path('M12 6.5C10 5 7 4.5 3.5 5v13c3.5-.5 6.5 0 8.5 1.5 2-1.5 5-2 8.5-1.5V5C17 4.5 14 5 12 6.5zM12 6.5v13'),
  task: path('M9 5H5.5v15.5h13V5H15M9 3.5h6v3H9zM8.5 13.5l2.3 2.3 4.4-4.6'),
  calendar: path('M5.5 5.5h13A1.5 1.5 0 0 1 20 7v11.5a1.5 1.5 0 0 1-1.5 1.5h-13A1.5 1.5 0 0 1 4 18.5V7a1.5 1.5 0 0 1 1.5-1.5zM4 10h16M8.5 3.5v4M15.5 3.5v4'),
  clock: ring + path('M12 7v5l3.5 2'),
  history: path('M5 8a8.5 8.5 0 1 1-1.5 4M4.5 4v4.5H9M12 7.5V12l3 2'),

  // people and places
  person: '<circle cx="12" cy="8" r="3.8"/>' + path('M4.5 20c.6-4 3.6-6 7.5-6s6.9 2 7.5 6'),
  'person-add': '<circle cx="10" cy="8" r="3.8"/>' + path('M2.8 20c.6-4 3.3-6 7.2-6 1.3 0 2.5.2 3.5.7M18 14v6M15 17h6'),
  people: '<circle cx="9" cy="8.5" r="3.3"/>' + path('M2.8 19c.4-3.5 2.9-5.3 6.2-5.3s5.8 1.8 6.2 5.3M15.5 5.4a3.3 3.3 0 0 1 0 6.2M17.5 14.2c2.2.6 3.5 2.2 3.7 4.8'),
  'id-card': path('M5 5.5h14A1.5 1.5 0 0 1 20.5 7v10a1.5 1.5 0 0 1-1.5 1.5H5A1.5 1.5 0 0 1 3.5 17V7A1.5 1.5 0 0 1 5 5.5zM6 15.7c.4-1.6 1.3-2.3 2.7-2.3s2.3.7 2.7 2.3M14.5 10h3M14.5 14h3') + '<circle cx="8.7" cy="10.2" r="1.7"/>',
  branch: path('M9 3.5h6V8H9zM3.5 16H9v4.5H3.5zM15 16h5.5v4.5H15zM12 8v4M6.2 16v-4h11.6v4'),
  meeting: '<circle cx="6" cy="8.5" r="1.9"/><circle cx="12" cy="6.5" r="1.9"/><circle cx="18" cy="8.5" r="1.9"/>' + path('M3.5 14.5h17M6 14.5V19M18 14.5V19M9 14.5c0-2.3 1.2-3.5 3-3.5s3 1.2 3 3.5'),
  location: path('M12 21s-7-6.2-7-11a7 7 0 1 1 14 0c0 4.8-7 11-7 11z') + '<circle cx="12" cy="10" r="2.5"/>',
  map: path('M3.5 6.5L9 4l6 2.5L20.5 4v13.5L15 20l-6-2.5L3.5 20zM9 4v13.5M15 6.5V20'),
  home: path('M3.5 11.5L12 4l8.5 7.5M5.5 9.8V20h13V9.8M10 20v-5.5h4V20'),
  village: path('M2.5 12L8.5 6l6 6M4.5 10v9.5h8V10M8.5 19.5v-4M13.5 7.5l2.5-2.5 5.5 5.5M19.5 8.5v11h-7'),
  building: path('M5 20.5v-17h9v17M14 9.5h5v11M3 20.5h18M8 7.5h3M8 11h3M8 14.5h3'),

  // what the organization is about
  flag: path('M6 21V4M6 4.8c2-1 4-1 6 0s4 1 6.5 0v8.7c-2.5 1-4.5 1-6.5 0s-4-1-6 0'),
  fire: solid('M12.4 2.8c.3 3.6 5.6 5.4 5.6 10.9a6 6 0 0 1-12 0c0-2.6 1.2-4.2 2.5-5.5.2 1.9.8 2.9 1.9 3.3-.3-3.4.3-6.5 2-8.7z'),
  star: ring + solid('M12 7.8l1.2 2.7 2.9.3-2.2 1.9.7 2.9-2.6-1.5-2.6 1.5.7-2.9-2.2-1.9 2.9-.3z'),
  volunteer: path('M12 12.5S7.5 10 7.5 6.8a2.4 2.4 0 0 1 4.5-1.2 2.4 2.4 0 0 1 4.5 1.2c0 3.2-4.5 5.7-4.5 5.7zM3.5 14.5H7l3 1.2h2.8a1.3 1.3 0 0 1 0 2.6H10M14 17.3l4.5-2a1.4 1.4 0 0 1 1.2 2.5L13 21l-5.5-1.3h-4'),
  medal: '<circle cx="12" cy="15" r="5.3"/>' + path('M8.8 10.7L5.5 3.5h4.7L12 7.3l1.8-3.8h4.7l-3.3 7.2') + solid('M12 12.8l.7 1.5 1.6.2-1.2 1.1.3 1.6-1.4-.8-1.4.8.3-1.6-1.2-1.1 1.6-.2z'),
  trophy: path('M7.5 4h9v5.5a4.5 4.5 0 0 1-9 0zM7.5 5.5h-3c0 3 1 4.5 3.2 4.8M16.5 5.5h3c0 3-1 4.5-3.2 4.8M12 14v3M8 20.5h8M9 20.5c0-2 1-3.5 3-3.5s3 1.5 3 3.5'),
  training: path('M2.5 9.5L12 5l9.5 4.5L12 14zM6.5 11.5V16c3 2.7 8 2.7 11 0v-4.5M21.5 9.5V15'),
  mall: path('M5 8h14l1 12.5H4zM8.5 11V7a3.5 3.5 0 0 1 7 0v4'),
  shop: path('M5 12v8.5h14V12M5.5 4h13l2 5a2.1 2.1 0 0 1-4.2.5 2.2 2.2 0 0 1-4.3 0 2.2 2.2 0 0 1-4.3 0A2.1 2.1 0 0 1 3.5 9zM10 20.5V15h4v5.5'),
  gift: path('M4 8.5h16v4H4zM5.5 12.5v8h13v-8M12 8.5v12M12 8.5C11 5 7 3 6.5 5.8 6.2 8 9 8.5 12 8.5zM12 8.5c1-3.5 5-5.5 5.5-2.7C17.8 8 15 8.5 12 8.5z'),
  ticket: path('M3.5 6.5h17v3.7a1.8 1.8 0 0 0 0 3.6v3.7h-17v-3.7a1.8 1.8 0 0 0 0-3.6zM14.5 9v1M14.5 11.5v1M14.5 14v1'),
  points: '<ellipse cx="12" cy="7" rx="7.5" ry="3.2"/>' + path('M4.5 7v5c0 1.8 3.4 3.2 7.5 3.2s7.5-1.4 7.5-3.2V7M4.5 12v5c0 1.8 3.4 3.2 7.5 3.2s7.5-1.4 7.5-3.2v-5'),
  chart: path('M4 20h16M7 16.5v-4M12 16.5v-10M17 16.5v-7'),
  pie: path('M11 5a8 8 0 1 0 8 8h-8zM14.5 3.5a7 7 0 0 1 6 6h-6z'),
  rank: path('M9 20.5V7h6v13.5M9 11.5H3.5v9h17v-6.5H15'),

  // the tab bar, at rest and chosen
  party: path(party),
  'party-on': tinted(party),
  special: path(layer) + layers,
  'special-on': tinted(layer) + layers,
  friends: path(friends) + behind,
  'friends-on': tinted(friends) + behind,
  me: path(me),
  'me-on': tinted(me),

  // how things stand
  check: path('M5 12.5l4.7 4.7L19.5 7.3'),
  radio: ring,
  'radio-on': ring + '<circle cx="12" cy="12" r="4.5" fill="currentColor" stroke="none"/>',
  box: path('M6 4h12a2 2 0 0 1 2 2v12a2 2 0 0 1-2 2H6a2 2 0 0 1-2-2V6a2 2 0 0 1 2-2z'),
  'box-on': solid('M6 4h12a2 2 0 0 1 2 2v12a2 2 0 0 1-2 2H6a2 2 0 0 1-2-2V6a2 2 0 0 1 2-2z') + '<path stroke="#fff" d="M8 12.2l2.8 2.8 5.2-5.6"/>',
  success: ring + path('M8 12.3l2.8 2.7 5.2-5.6'),
  fail: ring + path('M9 9l6 6M15 9l-6 6'),
  info: ring + path('M12 11.3v5') + dot(12, 8),
  warning: path('M12 4l9 15.5H3zM12 10v4.5') + dot(12, 16.8),
  lock: path('M6.5 10.5h11A1.5 1.5 0 0 1 19 12v7a1.5 1.5 0 0 1-1.5 1.5h-11A1.5 1.5 0 0 1 5 19v-7a1.5 1.5 0 0 1 1.5-1.5zM8 10.5V8a4 4 0 0 1 8 0v2.5M12 14.5V17'),
  shield: path('M12 3.5l7.5 2.8v5.2c0 4.5-3 7.7-7.5 9.5-4.5-1.8-7.5-5-7.5-9.5V6.3zM8.8 12l2.3 2.3 4.2-4.5'),
}

/**
 * The union of the exact keys, which follows the object by itself when an icon is added or
 * renamed. It depends on `icons` having no annotation: as a `Record<string, string>` its keys
 * would widen to any string, and a misspelt name would no longer fail to compile.
 */
export type IconName = keyof typeof icons
