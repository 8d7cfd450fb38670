/*
 * Answers two forms that are checked only for being filled in: the application to join the
 * alliance, sent as JSON, and the news site's web form.
 */
import { Hono } from 'hono'
import { NEWS_SITE_URL, paths } from '@/core/settings/ApiEndpoints'
import { at, done, refused, route } from '../reply'

export const programmes = new Hono()

programmes.on(...route(paths.applyForJoiningAlliance), async (c) => {
  const { name, emailAddress } = await c.req.json<{ name?: string; emailAddress?: string }>()
  // An empty text counts as missing, just like an absent key.
  return name && emailAddress ? done(c) : refused(c, 'The application is not complete')
})

/** The news site reads a web form, and answers in its own way. */
programmes.post(at(NEWS_SITE_URL, '/wp-admin/admin-ajax.php'), async (c) => {
  const form = await c.req.formData()
  // One empty field is enough to turn `success` to false.
  const isFilled = [...form.values()].every((value) => value !== '')
  return c.json({ success: isFilled, data: { message: isFilled ? '' : 'Please fill in all fields' } })
})
