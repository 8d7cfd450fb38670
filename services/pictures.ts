/*
 * Builds the addresses of pictures and draws those pictures as SVG when they are asked for, so
 * none is stored. The text to show travels in the last part of the path: address encodes it,
 * textOf gets it back in the handler, and draw sends the markup. Colours follow from the text
 * through hueOf, so a name keeps its colour from one request to the next.
 */
import { type Context, Hono } from 'hono'
import { html } from 'hono/html'
import { SOURCE_URL } from '@/core/settings/ApiEndpoints'

/**
 * Encoding keeps a name with a slash or a question mark in one part of the path. The four
 * characters of the ending are what textOf cuts off again.
 */
const address = (path: string, text: string) =>
  `${SOURCE_URL}/pictures/${path}/${encodeURIComponent(text)}.svg`

/** The initials of a person or company, for portraits and logos. */
export const badgeOf = (name: string) => address('badge', name)

/** A ship at sea under a few words, for banners and articles. */
export const sceneOf = (words: string, width: number, height: number) =>
  address(`scene/${width}/${height}`, words)

/** A framed certificate. */
export const paperOf = (title: string) => address('paper', title)

/**
 * Multiplying by 31 before each letter makes their order count. For "A" it is 7 * 31 + 65 = 282;
 * for "AB" 282 * 31 + 66 = 8808, which leaves 168.
 */
const hueOf = (text: string) => [...text].reduce((sum, letter) => sum * 31 + letter.charCodeAt(0), 7) % 360

const textOf = (c: Context) => (c.req.param('name') ?? '').slice(0, -'.svg'.length)

const draw = (c: Context, picture: unknown) =>
  c.body(String(picture).trim(), 200, { 'content-type': 'image/svg+xml' })

export const pictures = new Hono()

pictures.get('/pictures/badge/:name', (c) => {
  // A capital or digit counts when no letter or digit stands before it, a Chinese character
  // wherever it stands, since Chinese is written without spaces. "Tide 24" gives T and 2.
  const name = textOf(c)
  // Of "Tide and Anvil", T and A.
  const initials = name
    .match(/(?<![\p{L}\p{N}])[\p{Lu}\p{N}]|\p{Script=Han}/gu)
    ?.slice(0, 2)
    .join('')
  // With no match, as for "tide", initials is undefined and the first letter is drawn as a
  // capital.
  return draw(
    c,
    html`
      <svg xmlns="http://www.w3.org/2000/svg" width="200" height="200" viewBox="0 0 100 100">
        <rect width="100" height="100" fill="hsl(${hueOf(name)} 45% 38%)"/>
        <text x="50" y="64" font-family="sans-serif" font-size="40" fill="white" text-anchor="middle">${initials ?? name.charAt(0).toUpperCase()}</text>
      </svg>`,
  )
})

// The route takes digits alone for the size. The drawing is scaled until it covers that size, and
// xMinYMid keeps its left edge, where the words begin. At 300 by 300 the scale is 2, and the right
// half is cut off.
pictures.get('/pictures/scene/:width{\\d+}/:height{\\d+}/:name', (c) => {
  const { width, height } = c.req.param()
  const words = textOf(c)
  // Keeps the sky among the blues, from 195 to 234: for "A", 282 % 40 is 2, so it is 197.
  const sky = 195 + (hueOf(words) % 40)
  return draw(
    c,
    html`
      <svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 300 150" preserveAspectRatio="xMinYMid slice">
        <linearGradient id="sky" x2="0" y2="1">
          <stop stop-color="hsl(${sky} 55% 45%)"/>
          <stop offset="1" stop-color="hsl(${sky} 70% 88%)"/>
        </linearGradient>
        <rect width="300" height="112" fill="url(#sky)"/>
        <path d="M60 100h24V84h10V72h14v12h4v16h60l-12 18H68z" fill="#23374d"/>
        <path d="M116 88h12v12h-12zm14 0h12v12h-12zm14 0h12v12h-12z" fill="hsl(${hueOf(words)} 60% 50%)"/>
        <rect y="112" width="300" height="38" fill="#1b68a8"/>
        <text x="14" y="58" font-family="sans-serif" font-size="15" font-weight="bold" fill="white">${words}</text>
      </svg>`,
  )
})

pictures.get('/pictures/paper/:name', (c) => {
  const title = textOf(c)
  return draw(
    c,
    html`
      <svg xmlns="http://www.w3.org/2000/svg" width="600" height="840" viewBox="0 0 300 420" font-family="serif" text-anchor="middle" fill="#23374d">
        <rect width="300" height="420" fill="#fdfbf5"/>
        <rect x="14" y="14" width="272" height="392" fill="none" stroke="#b08d3e" stroke-width="5"/>
        <path d="M134 66h32l-6 16h-20zM150 40v24h14z" fill="hsl(${hueOf(title)} 45% 38%)"/>
        <text x="150" y="132" font-size="26" font-weight="bold">CERTIFICATE</text>
        <text x="150" y="172" font-size="16">${title}</text>
        <path d="M60 216h180M60 240h180M60 264h180M60 288h110" stroke="#c9c4b4" stroke-width="3"/>
        <circle cx="212" cy="338" r="26" fill="hsl(${hueOf(title)} 60% 46%)"/>
        <circle cx="212" cy="338" r="18" fill="none" stroke="white" stroke-width="2"/>
      </svg>`,
  )
})

/**
 * The order decides the picture: drawMembers takes places 0 to 2 for one and 3 to 5 for the other,
 * so a seventh name would not be drawn.
 */
const MEMBERS = ['Northern Lantern', 'Amber Quay', 'Calm Meridian', 'Jade Heron', 'Pale Harbour', 'Tall Reed']

/** The emblems of some members of the alliance, or of the others. */
export const drawMembers = (c: Context, isSecond: boolean) =>
  draw(
    c,
    html`
      <svg xmlns="http://www.w3.org/2000/svg" width="660" height="240" viewBox="0 0 330 120">
        ${MEMBERS.slice(isSecond ? 3 : 0, isSecond ? 6 : 3).map(
          (name, index) => html`
            <circle cx="${55 + index * 110}" cy="48" r="28" fill="hsl(${hueOf(name)} 45% 38%)"/>
            <path d="M${37 + index * 110} 50h36l-7 12h-22zM${54 + index * 110} 30v16h12z" fill="white"/>
            <text x="${55 + index * 110}" y="98" font-family="sans-serif" font-size="12" fill="#14263a" text-anchor="middle">${name}</text>`,
        )}
      </svg>`,
  )

const CASH = {
  banner: {
    size: [375, 184],
    en: ['Cash to master', 'On board when you berth'],
    zh: ['船长借支', '靠泊即达'],
  },
  fee: {
    size: [173, 226],
    en: ['No surprises', 'The total before you order'],
    zh: ['明码标价', '下单前即知总额'],
  },
}

/** What the site tells of cash for masters, in the language and of the kind that the name of the picture says. */
export function drawCash(c: Context, name: string) {
  // A name without "banner" gets the fee picture, and one without "_zh" the English words, so an
  // unexpected name still draws something.
  const { size, ...words } = CASH[name.includes('banner') ? 'banner' : 'fee']
  const [width = 0, height = 0] = size
  const [title, text] = words[name.includes('_zh') ? 'zh' : 'en']
  const isWide = width > height
  // The banner's words begin at 24 and leave the right side to the drawing; the fee picture
  // centres them at 173 / 2 = 86.5.
  const [x, anchor] = isWide ? [24, 'start'] : [width / 2, 'middle']
  return draw(
    c,
    html`
      <svg xmlns="http://www.w3.org/2000/svg" width="${2 * width}" height="${2 * height}" viewBox="0 0 ${width} ${height}" font-family="sans-serif" text-anchor="${anchor}">
        <rect width="100%" height="100%" fill="${isWide ? '#0b2240' : '#e6f1fa'}"/>
        ${isWide ? html`<path d="M230 118h120l-14 30h-96zM244 92h14v26h-14zM266 104h62v14h-62z" fill="#5fb0e8"/>` : html`<circle cx="86" cy="84" r="44" fill="#fff"/><path d="M66 84l14 14 28-30" fill="none" stroke="#0a6ebd" stroke-width="9"/>`}
        <text x="${x}" y="${isWide ? 84 : 165}" font-size="${isWide ? 26 : 16}" font-weight="bold" fill="${isWide ? '#fff' : '#14263a'}">${title}</text>
        <text x="${x}" y="${isWide ? 110 : 188}" font-size="${isWide ? 14 : 11}" fill="${isWide ? '#ffd08a' : '#46586b'}">${text}</text>
      </svg>`,
  )
}
