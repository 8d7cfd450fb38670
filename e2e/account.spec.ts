/*
 * Browser tests of accounts: registering and joining a company, a refused sign-in followed by a
 * change of user, and the questions asked on leaving a withdrawal. They work the page by roles and
 * visible texts, as a user would. The local services are asked directly where a user would open a
 * mail, and window.inside opens a screen without the way through the menus.
 */
import type { Page } from '@playwright/test'
import { SERVICES } from './addresses'
import type {} from './inside'
import { expect, startAs, test } from './phone'

const PASSWORD = 'harbour-88'

async function openSignIn(page: Page) {
  // Names match by part and without regard to case, so "Me" would find "Messages" too if it were
  // not exact.
  await page.getByRole('tab', { name: 'Me', exact: true }).click()
  await page.getByRole('button', { name: 'Sign In' }).click()
}

async function signIn(page: Page, email: string, password: string) {
  await page.getByRole('textbox', { name: 'Email' }).fill(email)
  await page.getByRole('textbox', { name: 'Password' }).fill(password)
  // The button that led to this form has the same name and may still be in the page; the form's
  // own comes last.
  await page.getByRole('button', { name: 'Sign In' }).last().click()
}

test('the second person of a company is told how to join it, registers, confirms the address and signs in for that', async ({
  page,
}) => {
  // The time makes the address a new one in each run, so that no account from an earlier run is in
  // the way.
  const email = `deckhand-${Date.now()}@harborly.example`
  await startAs(page)
  await openSignIn(page)
  await page.getByRole('button', { name: 'Sign Up', exact: true }).click()
  await page.getByRole('textbox', { name: 'Email' }).fill(email)
  await page.getByRole('textbox', { name: 'Password' }).fill(PASSWORD)
  const company = page.getByRole('textbox', { name: 'Company Name' })
  // This first try is meant to be refused with the advice to join. The form keeps the rest, so
  // that below the company name alone is replaced.
  await company.fill('Saltgrass Commodities Ltd.')
  await page.getByRole('textbox', { name: 'Contact Person' }).fill('Jonas Vik')
  await page.getByRole('checkbox').click()
  await page.getByRole('button', { name: 'Sign Up' }).click()
  await expect(page.getByText(/your own name as company name.*"Me" > "Join a Company"/)).toBeVisible()
  await page.getByRole('button', { name: 'OK' }).click()
  await company.fill('Jonas Vik')
  await page.getByRole('button', { name: 'Sign Up' }).click()
  await expect(page.getByText('Confirm Your Account')).toBeVisible()

  // Takes the place of the mail: the services give the path for this address, and requesting it
  // confirms the account.
  const sent = await page.request.get(`${SERVICES}/codes/${email}`)
  await page.request.get(`${SERVICES}/${(await sent.json()).data}`)
  await page.getByRole('button', { name: 'Sign In' }).click()
  await signIn(page, email, PASSWORD)

  await page.getByRole('tab', { name: 'Me', exact: true }).click()
  await page.getByText('Join a Company').click()
  await page.getByText('Saltgrass Commodities Ltd.').click()
  await expect(page.getByText(/join Saltgrass Commodities Ltd. has been submitted/)).toBeVisible()
})

test('a refused sign-in keeps what was typed, and the next user finds nothing of the last one', async ({
  page,
}) => {
  await startAs(page, 'cargo@harborly.example')
  await page.getByRole('tab', { name: 'Me', exact: true }).click()
  await page.getByRole('button', { name: 'Sign Out' }).click()
  // The question's button has the same name as the one on the page, so it is looked for inside the
  // dialog.
  await page.getByRole('alertdialog').getByRole('button', { name: 'Sign Out' }).click()
  await page.getByRole('button', { name: 'Sign In' }).click()
  await signIn(page, 'supplier@harborly.example', 'wrong')
  await expect(page.getByText('Incorrect username or password')).toBeVisible()
  await expect(page.getByRole('textbox', { name: 'Email' })).toHaveValue('supplier@harborly.example')

  await signIn(page, 'supplier@harborly.example', PASSWORD)
  await page.getByRole('tab', { name: 'Me', exact: true }).click()
  await expect(page.getByText('Sign Out')).toBeVisible()
  // The whole of localStorage as one text, so that a leftover is found under whatever key it
  // stands. Neither the last user's address nor the typed password may be in it.
  const stored = await page.evaluate(() => JSON.stringify(localStorage))
  expect(stored).not.toContain('cargo@harborly.example')
  expect(stored).not.toContain(PASSWORD)
})

test('whoever leaves a withdrawal without a currency is asked whether to leave, and nothing else', async ({
  page,
}) => {
  await startAs(page, 'buyer@harborly.example')
  await page.waitForFunction(() => window.inside)
  await page.evaluate(() => window.inside.push('WithdrawalScreen'))
  // An amount without a currency: enough to be lost on leaving, and incomplete enough to bring up
  // the other question.
  await page.getByRole('textbox', { name: 'Amount' }).fill('150')
  const alerts = page.getByRole('alertdialog')
  // The press takes the focus before it ends.
  await page.getByRole('button', { name: 'Back' }).last().click({ delay: 400 })
  // A single pattern wants exactly one dialog, so the question about the currency fails the test
  // if it stands beside this one.
  await expect(alerts).toHaveText(/has not been sent/)
  await alerts.getByRole('button', { name: 'Stay' }).click()
  // After the choice to stay, the missing currency may be asked for.
  await expect(alerts).toHaveText(/select the currency first/)
})
