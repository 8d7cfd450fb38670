import { type Context, Hono } from 'hono'
import { html } from 'hono/html'
import { LOCAL_SERVER } from '@/core/settings/environment'

const address = (path: string, text: string) =>
  `${LOCAL_SERVER}/pictures/${path}/${encodeURIComponent(text)}.svg`

/** The initials of a person or company, for portraits and logos. */
export const badgeOf = (name: string) => address('badge', name)

/** A ship at sea under a few words, for banners and articles. */
export const sceneOf = (words: string, width: number, height: number) =>
  address(`scene/${width}/${height}`, words)

const hueOf = (text: string) => [...text].reduce((sum, letter) => sum * 31 + letter.charCodeAt(0), 7) % 360

const textOf = (c: Context) => (c.req.param('name') ?? '').slice(0, -'.svg'.length)

const draw = (c: Context, picture: unknown) =>
  c.body(String(picture).trim(), 200, { 'content-type': 'image/svg+xml' })

export const pictures = new Hono()

pictures.get('/pictures/badge/:name', (c) => {
  const name = textOf(c)
  // Of "Tide and Anvil", T and A.
  const initials = name.match(/(?<![\p{L}\p{N}])[\p{Lu}\p{N}]|\p{Script=Han}/gu)?.slice(0, 2)
  return draw(
    c,
    html`
      <svg xmlns="http://www.w3.org/2000/svg" width="200" height="200" viewBox="0 0 100 100">
        <rect width="100" height="100" fill="hsl(${hueOf(name)} 45% 38%)"/>
        <text x="50" y="64" font-family="sans-serif" font-size="40" fill="white" text-anchor="middle">${initials?.join('')}</text>
      </svg>`,
  )
})

pictures.get('/pictures/scene/:width{\\d+}/:height{\\d+}/:name', (c) => {
  const { width, height } = c.req.param()
  const words = textOf(c)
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
