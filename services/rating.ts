/*
 * Serves a small page on which a user rates the platform with one to five stars. Reading and
 * sending end in the same `ratingPage`, so the thanks show the rating just stored. Ratings live in
 * memory, one for each `deviceId`, and are gone after a restart.
 */
import { type Context, Hono } from 'hono'
import { html } from 'hono/html'
import { webPage } from './webPage'

/** The stars that each phone gave last. */
const given = new Map<string, number>()

const words = {
  en: { question: 'How do you like Harborly?', thanks: 'Thank you. Your rating:', star: 'out of 5 stars' },
  zh: { question: '您对 Harborly 满意吗？', thanks: '感谢您的评分：', star: '星（满分 5 星）' },
}

/**
 * Four gives “★★★★☆”. A count above five would throw, as `repeat` takes no negative number.
 */
const starsOf = (count: number) => '★'.repeat(count) + '☆'.repeat(5 - count)

function ratingPage(c: Context) {
  const language = c.req.query('lang') === 'zh' ? 'zh' : 'en'
  const { question, thanks, star } = words[language]
  const stars = given.get(c.req.query('deviceId') ?? '')
  return webPage(
    c,
    html`<h1>${question}</h1>
      ${stars ? html`<p role="status">${thanks} ${starsOf(stars)}</p>` : ''}
      <form method="post">
        ${[5, 4, 3, 2, 1].map((count) => html`<p><button name="stars" value="${count}" aria-label="${count} ${star}">${starsOf(count)}</button></p>`)}
      </form>`,
    language,
  )
}

/** Where users rate the platform. */
export const rating = new Hono().get('/hrbh5/Rating', ratingPage).post('/hrbh5/Rating', async (c) => {
  const stars = Number((await c.req.parseBody()).stars)
  // A missing field becomes `NaN` and matches nothing, so the earlier rating stays and the page is
  // simply shown again.
  if ([1, 2, 3, 4, 5].includes(stars)) given.set(c.req.query('deviceId') ?? '', stars)
  return ratingPage(c)
})
