import { test as base, expect, type Page } from '@playwright/test'
import { REFUSED } from '@services/contract'
import { at } from '@services/reply'
import { parseReply } from '@/core/request/parseReply'
import { BASE_URL, HRBMockURL } from '@/core/settings/ApiEndpoints'
import { SERVICES } from './addresses'

/** What a start finds on the phone: the language question answered, and a user signed in when one is named. */
export async function startAs(page: Page, email?: string, language = 'en') {
  const stored: Record<string, unknown> = {
    HomeScreenAlertsStatus: { KEY_SET_PRIVACY_POLICY: true, language: true },
    language,
  }
  if (email) {
    const reply = await page.request.post(`${SERVICES}${at(BASE_URL, 'usercenter/u/v2/login')}`, {
      data: { identifier: email, password: 'harbour-88' },
    })
    const token = reply.headers().authorization ?? ''
    const identity = JSON.parse(Buffer.from(token.split('.')[1] ?? '', 'base64url').toString())
    const user = await page.request.get(`${SERVICES}${at(HRBMockURL, 'account/user')}`, {
      headers: { Authorization: token },
    })
    stored.SessionStorage = { 'Sso.token': token, 'Sso.identity': identity }
    stored.UserInfo = { ...parseReply(await user.text()).data, isLogin: true }
  }
  // Only the first page of a test is prepared: a reload must find what the application itself has kept.
  await page.addInitScript((entries) => {
    if (localStorage.length) return
    for (const [key, value] of Object.entries(entries)) localStorage.setItem(key, JSON.stringify(value))
  }, stored)
  await page.goto('/')
}

/** Refuses the calls of this page alone: tests that run beside it share the services. */
export const refuse = (page: Page, path: string, status: number) =>
  page.route(`**${path}/**`, (route) =>
    route.fulfill({ status, headers: { 'access-control-allow-origin': '*' } }),
  )

/** A test that fails on any uncaught error of the page, and on any call that the operator's servers would not take. */
export const test = base.extend<{ errors: string[] }>({
  errors: [
    async ({ page }, use) => {
      const errors: string[] = []
      page.on('pageerror', (error) => errors.push(error.message))
      page.on('response', (response) => {
        const refusal = response.headers()[REFUSED]
        if (refusal) errors.push(decodeURI(refusal))
      })
      await use(errors)
      expect(errors).toEqual([])
    },
    { auto: true },
  ],
})

export { expect }
