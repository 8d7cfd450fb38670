/*
 * Draws pictures of vessels as SVG from nothing but their address. photoOf writes seed, type,
 * label and number into the address, and the route at the end reads them back. The seed picks the
 * colours, and the label picks a room or, when there is none by that name, the ship from outside.
 * The pieces are texts of SVG joined in order, so what comes later lies on top.
 */
import { Hono } from 'hono'
import { html, raw } from 'hono/html'
import { SOURCE_URL } from '@/core/settings/ApiEndpoints'

/** What a photograph of a vessel shows, drawn: from outside by her type, else one of her rooms. */
export const vesselPhotos = new Hono()

/** The same vessel has the same colours on all her pictures. */
export const photoOf = (seed: string, type = '', labelKey = 'PROFILE', index = 0) =>
  `${SOURCE_URL}/pictures/vessels/${encodeURIComponent(type || 'OTHER')}/${labelKey}/${seed}-${index}.svg`

/**
 * Colours are picked by the remainder of a number divided by the length, so adding, removing or
 * moving one repaints existing vessels.
 */
const HULLS = ['#23374d', '#7a2230', '#1d4e3c', '#2b2f36', '#0e4a78', '#5b3a1e']
const PAINTS = ['#c8401a', '#e0a526', '#2f7fb8', '#3d8f5a', '#8d99a6', '#b5532c']

/**
 * Calls draw `count` times and joins the texts: row(4, 214, 112, …) draws at 214, 326, 438 and
 * 550. Starting from 0 with a step of 1 makes x a plain counter for levels, decks and floors.
 */
const row = (count: number, from: number, step: number, draw: (x: number, index: number) => string) =>
  [...Array(count).keys()].map((index) => draw(from + index * step, index)).join('')

/** Between the forecastle and the accommodation, on a deck at the height 300. */
const CARGO: Record<string, (paint: string) => string> = {
  'DRY BULK': (paint) =>
    row(
      7,
      190,
      56,
      (x) =>
        `<path d="M${x} 300h44v-12h-44z" fill="${paint}"/><path d="M${x + 4} 288h36v-5h-36z" fill="#fff5"/>`,
    ) +
    row(4, 214, 112, (x) => `<path d="M${x} 300v-62h7v62zM${x + 7} 240l44 26-2 4-44-24z" fill="#d9dee3"/>`),
  // The nine posts stand from 196 to 564, within the pipes that run from 180 to 584.
  TANKER: (paint) =>
    `<path d="M180 286h404v5H180zM180 294h404v3H180z" fill="${paint}"/>` +
    row(9, 196, 46, (x) => `<path d="M${x} 300v-20h4v20z" fill="#d9dee3"/>`) +
    `<path d="M372 300v-54h9v54zM381 250l60 20-2 4-58-18z" fill="#d9dee3"/>`,
  // The stacks are 3, 4, 5, 3, 4… boxes high. Boxes are 15 high and rise by 17, which leaves a gap
  // of 2. Colours come from the whole palette and not from the ship's paint: column 2, level 1
  // gives (6 + 2) % 6 = 2, the third colour.
  CONTAINER: () =>
    row(11, 182, 37, (x, column) =>
      row(
        3 + (column % 3),
        0,
        1,
        (_, level) =>
          `<path d="M${x} ${300 - level * 17}h34v-15h-34z" fill="${PAINTS[(column * 3 + level * 2) % PAINTS.length]}"/>`,
      ),
    ),
  // Each tank reaches from 238 to 318, so its lowest part covers the hull below the deck at 300.
  // This needs the hull to be drawn first.
  GAS: (paint) =>
    row(
      4,
      236,
      98,
      (x) =>
        `<circle cx="${x}" cy="278" r="40" fill="${paint}"/><path d="M${x - 40} 280h80" stroke="#fff6" stroke-width="3"/>`,
    ),
  CHEMICAL: (paint) =>
    `<path d="M180 280h404v4H180zM180 287h404v4H180zM180 294h404v3H180z" fill="#d9dee3"/>` +
    row(6, 214, 64, (x) => `<path d="M${x} 300v-16q0-8 14-8t14 8v16z" fill="${paint}"/>`),
  // The cargo starts only at 330 because the house of this type stands forward, from 190 to 242.
  OFFSHORE: (paint) => row(5, 330, 48, (x) => `<path d="M${x} 300h36v-16h-36z" fill="${paint}"/>`),
  // The counter `deck` puts the three lines of windows at 240, 260 and 280. The step of 16.5 ends
  // the last window at 579.5, inside the wall that ends at 590.
  PASSENGER: (paint) =>
    `<path d="M180 300v-66h410v66z" fill="#f3f5f7"/><path d="M180 252h410v3H180z" fill="${paint}"/>` +
    row(3, 0, 1, (_, deck) =>
      row(24, 190, 16.5, (x) => `<path d="M${x} ${240 + deck * 20}h10v8h-10z" fill="#48627a"/>`),
    ),
  YACHT: (paint) =>
    `<path d="M230 300l40-36h320v36zM360 264l36-30h194v30z" fill="#f3f5f7"/><path d="M276 290l20-16h294v16zM404 256l16-14h170v14z" fill="#48627a"/><path d="M230 297h360v3H230z" fill="${paint}"/>`,
}

/**
 * The fill url(#sky) refers to the gradient that the route defines in its svg, so this piece shows
 * its sky only inside that one.
 */
const sea = `<rect width="750" height="340" fill="url(#sky)"/><circle cx="640" cy="90" r="34" fill="#fff8"/>
  <path d="M0 330q60-16 120-6t120-4 140 6 150-8 220 8v174H0z" fill="#1b68a8"/><path d="M0 392q90-10 190 0t190-2 370 4v106H0z" fill="#155a93"/>`

function outside(type: string, hull: string, paint: string) {
  const isOffshore = type === 'OFFSHORE'
  // The house stands aft for all types but OFFSHORE. Windows, roof, funnel and mast are placed
  // from this value and move with it.
  const house = isOffshore ? 190 : 590
  // Hull, cargo and house follow in this order so that each covers the one before. A type without
  // an entry, such as OTHER, gets the cargo of DRY BULK. The group is scaled and then shifted, so
  // the deck at 300 lands at 300 * 1.2 - 84 = 276.
  return `${sea}
    <g transform="translate(-82 -84) scale(1.2)"><path d="M110 300h540l-6 74H168q-34-8-58-74z" fill="${hull}"/><path d="M130 344h516l-2 30H168q-20-6-38-30z" fill="#9c2f2f"/>
    <path d="M110 300l-14-26h66v26z" fill="${hull}"/>
    ${(CARGO[type] ?? CARGO['DRY BULK'])?.(paint) ?? ''}
    <path d="M${house} 300v-92h52v92z" fill="#f3f5f7"/><path d="M${house - 10} 214h72v-16h-72z" fill="#e4e9ee"/>
    ${row(4, 0, 1, (_, floor) => row(4, house + 6, 11, (x) => `<path d="M${x} ${226 + floor * 18}h7v7h-7z" fill="#48627a"/>`))}
    <path d="M${house + 18} 198v-30h18v30z" fill="${paint}"/><path d="M${house + 4} 198v-44h3v44z" fill="#8d99a6"/></g>`
}

/**
 * The wall fills the whole picture, so it must come before the furniture. The floor narrows from
 * 750 to 450 at the height 350, where the lighter back wall stands.
 */
const room = (floor: string, wall: string) =>
  `<rect width="750" height="500" fill="${wall}"/><path d="M0 500l150-150h450l150 150z" fill="${floor}"/><path d="M150 350V90H600v260z" fill="#fff2"/>`

/** Each looks along the room, with what stands there. */
const ROOMS: Record<string, (hull: string, paint: string) => string> = {
  // The four hatches grow towards the viewer: the first is 150 wide at the height 262, the last
  // 462 wide at 448.
  DECK: (hull, paint) =>
    `<rect width="750" height="240" fill="url(#sky)"/><rect y="230" width="750" height="270" fill="#1b68a8"/><path d="M0 500L250 220h250l250 280z" fill="${paint}"/>
     ${row(4, 0, 1, (_, index) => `<path d="M${300 - index * 52} ${262 + index * 62}h${150 + index * 104}l${14 + index * 8} ${26 + index * 12}h-${178 + index * 120}z" fill="${hull}"/>`)}
     <path d="M250 220v-70h250v70z" fill="#f3f5f7"/>${row(9, 264, 25, (x) => `<path d="M${x} 168h16v18h-16z" fill="#48627a"/>`)}`,
  // This key is a label for a view inside the ship, apart from the table CARGO, whose keys are
  // types.
  CARGO: (_, paint) =>
    `${room('#8a6f5a', '#6d7c89')}${row(7, 176, 62, (x) => `<path d="M${x} 90h10v260h-10z" fill="#55636f"/>`)}<path d="M210 0h330l-40 60H250z" fill="#dcefff"/><path d="M420 350V120h8v230z" fill="${paint}"/>`,
  // Six bars from 40 to 710 stand at both ends of the window and between its panes.
  BRIDGE: (hull) =>
    `<rect width="750" height="500" fill="#dfe6ec"/><path d="M40 90h670v130H40z" fill="url(#sky)"/><path d="M40 180h670v40H40z" fill="#1b68a8"/>
     ${row(6, 40, 134, (x) => `<path d="M${x - 5} 80h10v150h-10z" fill="#b9c4ce"/>`)}<path d="M90 290h570l40 120H50z" fill="${hull}"/>
     ${row(5, 130, 104, (x) => `<path d="M${x} 306h74v44h-74z" fill="#0f2a3f"/><path d="M${x + 10} 328q20-18 54 0" stroke="#3fd08a" fill="none" stroke-width="3"/>`)}`,
  // The six cylinders span 178 to 554 and so stay on the engine block, which runs from 160 to 580.
  ENGINE: (_, paint) =>
    `${room('#7d8791', '#c9d2d9')}<path d="M160 380V210h420v170z" fill="${paint}"/>${row(6, 178, 66, (x) => `<path d="M${x} 210v-64h46v64z" fill="#dfe6ec"/><circle cx="${x + 23}" cy="300" r="20" fill="#0003"/>`)}<path d="M140 400h460v14H140z" fill="#e0a526"/>`,
  ACCOMMODATION: (hull, paint) =>
    `${room('#b98f63', '#efe6d8')}<path d="M200 330h350v22H200zM220 352h14v60h-14zM516 352h14v60h-14z" fill="#7a5230"/><circle cx="300" cy="170" r="34" fill="url(#sky)"/><circle cx="450" cy="170" r="34" fill="url(#sky)"/>
     ${row(4, 220, 84, (x) => `<path d="M${x} 300h50v30h-50z" fill="${paint}"/>`)}<path d="M150 90h450v10H150z" fill="${hull}"/>`,
  // It takes neither colour, so it looks the same for each vessel, apart from being mirrored.
  BALLAST: () =>
    `${room('#8b5f4a', '#a9745c')}${row(5, 130, 105, (x) => `<path d="M${x} 60h16v330h-16zM${x + 16} 120h89v10h-89zM${x + 16} 240h89v10h-89z" fill="#7c4f3d"/>`)}<circle cx="375" cy="250" r="62" fill="#4a2f26"/>`,
  INTERIOR: (_, paint) =>
    `${room('#c9a273', '#f4efe6')}<path d="M180 300q195-50 390 0v70H180z" fill="${paint}"/><path d="M200 120h350v110H200z" fill="url(#sky)"/><path d="M200 190h350v40H200z" fill="#1b68a8"/>`,
}

vesselPhotos.get('/pictures/vessels/:type/:label/:name{[\\w-]+\\.svg}', (c) => {
  const { type, label, name } = c.req.param()
  // "9123456-2.svg" gives the seed 9123456 and the index 2. Only the first two parts are read, so
  // a hyphen within the seed would cut it short and spoil the index.
  const [seed = '', index = '0'] = name.replace('.svg', '').split('-')
  // Turns the seed into a steady number from 0 to 9972. The seed "A" gives 7 * 31 + 65 = 282,
  // hence hull 282 % 6 = 0 and paint 35 % 6 = 5.
  const place = [...seed].reduce((sum, letter) => sum * 31 + letter.charCodeAt(0), 7) % 9973
  const hull = HULLS[place % HULLS.length] ?? ''
  // Both palettes have six colours. Without the shift each hull colour would come with one paint
  // only.
  const paint = PAINTS[(place >> 3) % PAINTS.length] ?? ''
  // PROFILE has no entry among the rooms and so leads to the view from outside.
  const drawing = ROOMS[label]?.(hull, paint) ?? outside(type, hull, paint)
  // Another picture of the same place is taken from the other side.
  const view = Number.parseInt(index, 10) % 2 ? 'translate(750 0) scale(-1 1)' : ''
  // The drawing is markup already, and raw keeps html from escaping its tags. The sky's hues vary
  // with the seed as well: 282 gives 195 + 12 = 207 at the top.
  const picture = html`<svg xmlns="http://www.w3.org/2000/svg" width="750" height="500" viewBox="0 0 750 500" preserveAspectRatio="xMidYMid slice"><linearGradient id="sky" x2="0" y2="1"><stop stop-color="hsl(${195 + (place % 30)} 60% 58%)"/><stop offset="1" stop-color="hsl(${30 + (place % 20)} 80% 90%)"/></linearGradient><g transform="${view}">${raw(drawing)}</g></svg>`
  // Clients may keep a picture for 86400 seconds, one day, so a changed drawing can reach them
  // that much later.
  return c.body(String(picture), 200, { 'content-type': 'image/svg+xml', 'cache-control': 'max-age=86400' })
})
