/*
 * Serves the pages that people reach through a link with a key in its path. A handler finds the
 * user to whom the path belongs; where it changes something, it closes the link afterwards, while
 * merely showing the password form leaves it open. The routes of `documents` and `rating` are
 * mounted on the same router.
 */
import { type Context, Hono } from 'hono'
import { html } from 'hono/html'
import { documents } from './documents'
import { lineOf, openLine } from './money/line'
import { closeLink, ownerOf } from './outbox'
import { hashPassword, isAllowed } from './passwords'
import { rating } from './rating'
import { findUser } from './records/users'
import { webPage } from './webPage'

const page = (c: Context, text: unknown) => webPage(c, html`<p>${text}</p>`)

/**
 * The path without its leading slash names the link: `/confirm/abc` is looked up, and later
 * closed, as `confirm/abc`.
 */
const openedBy = (c: Context) => {
  const path = c.req.path.slice(1)
  return { path, user: findUser(ownerOf(path) ?? '') }
}

const form = html`
  <form method="post">
    <p><label>New password, 8 to 16 characters <input type="password" name="password" minlength="8" maxlength="16" required></label></p>
    <button>Save</button>
  </form>`

/** The pages behind the links in e-mails and forms. */
export const links = new Hono()

links.get('/confirm/:key', (c) => {
  const { path, user } = openedBy(c)
  if (!user) return page(c, 'This link has expired.')
  Object.assign(user, { isVerified: true, isActive: true })
  closeLink(path)
  return page(c, `${user.email} is confirmed. You can sign in now.`)
})

// The link stays open here, because the form has no address of its own and posts back to this one.
links.get('/new-password/:key', (c) => page(c, openedBy(c).user ? form : 'This link has expired.'))

links.post('/new-password/:key', async (c) => {
  const { path, user } = openedBy(c)
  const { password } = await c.req.parseBody()
  // Checked again on arrival, since the limits in the form bind only a browser.
  if (!user || !isAllowed(password))
    return page(c, 'This link has expired, or the password does not have 8 to 16 characters.')
  user.password = hashPassword(password)
  closeLink(path)
  return page(c, 'The new password is saved. You can sign in now.')
})

links.get('/credit/:key', (c) => {
  const { path, user } = openedBy(c)
  if (!user?.companyId) return page(c, 'This link has expired.')
  openLine(lineOf(user.companyId))
  closeLink(path)
  return page(c, 'Your credit line is open.')
})

links.route('/', documents)
links.route('/', rating)
