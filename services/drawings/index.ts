import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import { Hono } from 'hono'
import { SOURCE_URL } from '@/core/settings/ApiEndpoints'
import { status } from '../reply'

/** Goods and services as the project has drawn them. */
export const drawings = new Hono()

export const drawingOf = (picture: string, tint?: string) =>
  `${SOURCE_URL}/pictures/goods/${tint ? tint.slice(1) : 'own'}/${picture}.svg`

/** A tint takes the place of the colour that the drawing names as its own. */
drawings.get('/pictures/goods/:tint/:name{[a-z-]+\\.svg}', (c) => {
  const { tint, name } = c.req.param()
  try {
    const drawing = readFileSync(join(__dirname, name), 'utf8')
    const own = drawing.match(/data-tint="(#\w+)"/)?.[1]
    const isTinted = own && /^[\da-fA-F]{6}$/.test(tint)
    return c.body(isTinted ? drawing.replaceAll(own, `#${tint}`) : drawing, 200, {
      'content-type': 'image/svg+xml',
      'cache-control': 'max-age=86400',
    })
  } catch {
    return status(c, 404, 'There is no such picture')
  }
})
