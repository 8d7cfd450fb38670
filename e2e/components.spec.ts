import { expect, startAs, test } from './phone'

// What only moves in a real browser.

test('a panel of a screen opens and closes by its arrow', async ({ page }) => {
  await startAs(page)
  await page.waitForFunction(() => window.inside)
  await page.evaluate(() => void window.inside.show('BottomSheet'))
  const top = async () => (await page.getByText('My vessels').boundingBox())?.y
  const closed = await top()
  await page.getByRole('button', { name: 'More' }).last().click()
  await expect.poll(top).toBeLessThan(200)
  await page.getByRole('button', { name: 'More' }).last().click()
  await expect.poll(top).toBe(closed)
})

test('the field that a check finds wrong comes into sight', async ({ page }) => {
  await startAs(page)
  await page.waitForFunction(() => window.inside)
  await page.evaluate(() => void window.inside.show('Port agency'))
  await page.getByRole('button', { name: 'Post' }).click()
  await page.getByRole('button', { name: 'OK' }).click()
  await expect(page.getByText('Vessel Name cannot be empty').first()).toBeInViewport()
})

test('so does the row of a form that is built by hand', async ({ page }) => {
  await startAs(page)
  await page.waitForFunction(() => window.inside)
  await page.evaluate(() => void window.inside.show('RecordPage with a form'))
  const port = page.getByRole('button', { name: 'Delivery Port' })
  const add = page.getByRole('button', { name: 'Add Grade' })
  for (let line = 0; line < 12; line++) await add.click()
  await expect(port).not.toBeInViewport()
  await page.getByRole('button', { name: 'Send Enquiry' }).click()
  await expect(port).toBeInViewport()
})

test('a date is chosen with the keyboard alone', async ({ page }) => {
  await startAs(page)
  await page.waitForFunction(() => window.inside)
  await page.evaluate(() => void window.inside.show('DatePicker'))
  const row = page.getByRole('button', { name: /^date/ }).first()
  await row.focus()
  await page.keyboard.press('Enter')
  await expect(page.getByRole('dialog')).toBeFocused()
  const year = page.getByRole('slider', { name: /Year/ })
  const before = Number(await year.getAttribute('aria-valuetext'))
  await year.focus()
  await page.keyboard.press('ArrowDown')
  await expect(year).toHaveAttribute('aria-valuetext', String(before + 1))
  await page.getByRole('button', { name: 'OK' }).press('Enter')
  await expect(row).toBeFocused()
})

test('Escape closes a list, also while something is searched for in it', async ({ page }) => {
  await startAs(page)
  await page.waitForFunction(() => window.inside)
  await page.evaluate(() => void window.inside.show('ContactNoField'))
  await page
    .getByRole('button', { name: /Norway/ })
    .first()
    .click()
  const search = page.getByRole('dialog').getByRole('textbox')
  await search.fill('Greece')
  await search.press('Escape')
  await expect(search).toHaveCount(0)
})
