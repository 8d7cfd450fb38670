import { base64Encode } from '@/common/base64'
import { samples } from '@/mybusiness/routes.samples'
import { expect, startAs, test } from './phone'

/** By the tab of the business and that of the status: what can be pressed on an order. */
type Steps = Record<string, Record<string, (string | RegExp)[]>>

const BOUGHT: Steps = {
  Chartering: {
    Open: ['View Details', /^\d+ Offers?$/],
    'On Subjects': ['Lift Subjects'],
    Fixed: ['View Details'],
  },
  'Port Agency': {
    Open: ['View PDA'],
    'In Progress': ['Pay Now'],
    Delivered: ['Check FDA'],
    Completed: ['View'],
  },
  Bunkering: { Unpaid: ['Pay Now'], Confirmed: ['View'], Delivered: ['Confirm'], Closed: ['Modify'] },
  'Ship Supply': { Unpaid: ['Proceed to Pay'], 'To Be Delivered': ['Track'], Completed: ['Write a Review'] },
  'Ship Sales': { New: ['View'], Completed: ['View'] },
  'Marine Services': {
    Open: ['View Quotation'],
    Unpaid: ['Pay Now'],
    Completed: ['Confirm'],
    Closed: ['Review'],
  },
}

const SOLD: Steps = {
  'Port Agency': {
    Open: ['Make Offer', 'Revise Offer'],
    'In Progress': ['Submit FDA'],
    Delivered: ['Submit Revised FDA'],
  },
  Bunkering: {
    New: ['Make Offer', 'Revise Offer'],
    Confirmed: ['Confirm Delivery'],
    Delivered: ['View Delivery Order'],
  },
}

const OWNED: Steps = {
  Chartering: {
    Open: ['Make Offer', 'Revise Offer'],
    'On Subjects': ['View Details'],
    Fixed: ['Delivery Information'],
  },
  'Ship Sales': { 'In Review': ['Edit'], 'For Sale': ['Preview'] },
}

for (const [who, side, lines] of [
  ['buyer', 'Buy Orders', BOUGHT],
  ['supplier', 'Sell Orders', SOLD],
  ['both', 'Sell Orders', OWNED],
] as const)
  test(`${who} comes back to the ${side} from every step`, async ({ page }) => {
    page.setDefaultTimeout(15_000)
    await startAs(page, `${who}@harborly.example`)
    await page.getByRole('tab', { name: 'Me', exact: true }).click()
    await page.getByRole('button', { name: side }).click()
    // Screens that others cover have no buttons for anybody.
    const back = page.getByRole('button', { name: 'Back', exact: true })
    for (const [line, statuses] of Object.entries(lines)) {
      const business = page.getByRole('tab', { name: line, exact: true })
      await business.click()
      for (const [status, steps] of Object.entries(statuses)) {
        const tab = page.getByRole('tab', { name: new RegExp(`^${status}( \\d+)?$`) })
        await tab.click()
        for (const name of steps) {
          await test.step(`${line}, ${status}: ${name}`, async () => {
            await page.getByRole('button', { name, exact: true }).first().click()
            await expect(business).toHaveCount(0)
            await back.click()
            await expect(business).toHaveAttribute('aria-selected', 'true')
            await expect(tab).toHaveAttribute('aria-selected', 'true')
          })
        }
      }
    }
  })

test('what was sent from there leads back to the tab where its order is now', async ({ page }) => {
  page.setDefaultTimeout(15_000)
  await startAs(page, 'both@harborly.example')
  const press = (name: string) => page.getByRole('button', { name, exact: true }).first().click()
  await page.getByRole('tab', { name: 'Me', exact: true }).click()
  await press('Buy Orders')
  await page.getByRole('tab', { name: 'Ship Supply', exact: true }).click()
  await page.getByRole('tab', { name: /^All \d+$/ }).click()
  await press('Write a Review')
  for (const name of ['Price 5', 'Quality 4', 'Customer Service 5'])
    await page.getByRole('radio', { name }).click()
  await page.getByLabel('Comments').fill('On board before noon')
  await press('Submit Review')
  await expect(page.getByText('Thank you for your review.')).toBeVisible()
  await page.getByRole('button', { name: 'Back', exact: true }).last().click()
  await expect(page.getByRole('tab', { name: 'Ship Supply', selected: true })).toBeVisible()
  await expect(page.getByRole('tab', { name: /^Completed/, selected: true })).toBeVisible()
})

test('a pending order that only the summary knows is confirmed from there', async ({ page }) => {
  await page.route('**/supply/transaction/buyer**', (route) =>
    route.fulfill({ status: 404, headers: { 'access-control-allow-origin': '*' } }),
  )
  await startAs(page, 'cargo@harborly.example')
  await page.getByRole('tab', { name: 'Me', exact: true }).click()
  await page.getByRole('button', { name: 'Order Summary' }).click()
  await page.getByRole('button', { name: 'Ship Supply' }).last().click()
  const count = (name: string, many: number) => page.getByRole('tab', { name: `${name} ${many}` })
  await count('Pending', 1).click()
  await page
    .getByRole('button', { name: /Order ID/ })
    .filter({ visible: true })
    .click()
  await page.getByRole('button', { name: 'Confirm', exact: true }).click()
  // The page that says so takes the order's place, and leads back to the summary.
  await page.getByRole('button', { name: 'OK', exact: true }).click()
  await expect(count('Confirmed', 2)).toBeVisible()
})

test('a link that starts the application opens the pages of a company', async ({ page }) => {
  await startAs(page, 'both@harborly.example')
  for (const [data, name] of [
    [samples.CompanyDetailsNew, 'Tide and Anvil'],
    [{ isSelf: true }, 'Amber Quay'],
    [{}, 'Tide and Anvil'],
  ] as const) {
    const param = base64Encode(JSON.stringify({ pageName: 'CompanyDetailsNew', data }))
    await page.goto(`/apple-app-site-association?param=${param}`)
    await expect(page.getByRole('heading', { name: 'Company Profile' })).toBeVisible()
    await expect(page.getByRole('heading', { name }).last()).toBeVisible()
  }
  // Whoever has gone back from there begins at home the next time.
  await page.getByRole('button', { name: 'Back', exact: true }).last().click()
  await expect(page).toHaveURL('/')
  await page.reload()
  await expect(page.getByRole('tab', { name: 'Home', selected: true })).toBeVisible()
  await expect(page.getByRole('heading', { name: 'Company Profile' })).toBeHidden()
})
