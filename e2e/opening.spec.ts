import type { Page } from '@playwright/test'
import { expect, refuse, startAs, test } from './phone'

const tab = (name: string) => ({ name, exact: true })

test('nobody hears of the phone before its user has agreed', async ({ page }) => {
  const calls: string[] = []
  page.on('request', (request) =>
    calls.push(`${request.url()} ${request.postData()} ${JSON.stringify(request.headers())}`),
  )
  await page.goto('/')
  await page.getByRole('button', { name: 'Disagree' }).click()
  await expect(page.getByText(/cannot work without your consent/)).toBeVisible()
  await page.waitForTimeout(2000)
  const phone = await page.evaluate(() => JSON.parse(localStorage.getItem('DeviceId') ?? ''))
  const telling = () => calls.filter((call) => call.includes(phone))
  expect(telling()).toEqual([])
  await page.getByRole('button', { name: 'Agree and Continue' }).click()
  await expect.poll(() => telling().length).toBeGreaterThan(1)
})

test('a new user chooses a language and finds it again after a restart', async ({ page }) => {
  await page.goto('/')
  await page.getByRole('button', { name: 'Agree and Continue' }).click()
  await page.getByRole('button', { name: '简体中文' }).click()
  await expect(page.getByRole('tab', tab('首页'))).toBeVisible()
  await page.reload()
  await expect(page.getByRole('tab', tab('首页'))).toBeVisible()
  await expect(page.getByText('Please choose your preferred language')).toHaveCount(0)
})

test('switches to Chinese and back, and keeps the currency', async ({ page }) => {
  await startAs(page)
  await page.getByRole('tab', tab('Me')).click()
  await page.getByText('Language').click()
  await page.getByText('简体中文').click()
  await page.getByRole('button', { name: 'Done' }).click()
  await page.getByText('币种').click()
  await page.getByText('SGD').click()
  await page.getByText('完成').click()
  await expect(page.getByRole('button', { name: '币种' })).toContainText('SGD')
  await page.reload()
  await page.getByRole('tab', tab('我的')).click()
  await expect(page.getByRole('button', { name: '币种' })).toContainText('SGD')
  await page.getByText('语言').click()
  await page.getByText('English').click()
  await page.getByText('完成').click()
  await expect(page.getByRole('tab', tab('Me'))).toBeVisible()
})

async function openName(page: Page) {
  await page.getByRole('tab', tab('Me')).click()
  await page.getByText('Mara Lindqvist').click()
  await page.getByText('Name', { exact: true }).click()
}

async function changeName(page: Page, name: string) {
  await page.getByRole('textbox', { name: 'Name' }).fill(name)
  await page.getByRole('button', { name: 'Done' }).click()
}

test("the browser's Back closes one screen, also after a reload", async ({ page }) => {
  await startAs(page, 'buyer@harborly.example')
  await openName(page)
  await page.goBack()
  await expect(page.getByRole('textbox', { name: 'Name' })).toHaveCount(0)
  await expect(page.getByText('Name', { exact: true })).toBeVisible()
  await page.reload()
  await page.getByRole('tab', tab('Me')).click()
  await page.getByText('Mara Lindqvist').click()
  await page.goBack()
  await expect(page.getByRole('tab', { name: 'Me', selected: true })).toBeVisible()
})

test('a double click presses nothing on the screen that the first click has opened', async ({ page }) => {
  await startAs(page)
  await page.getByRole('button', { name: 'Insurance', exact: true }).dblclick()
  await expect(page.getByText('Marine Insurance', { exact: true })).toBeVisible()
  await page.waitForTimeout(500)
  await expect(page.getByText('Marine Insurance', { exact: true })).toBeVisible()
})

test('an expired session says so once, and leads signed out to the home tab', async ({ page }) => {
  await startAs(page, 'buyer@harborly.example')
  await openName(page)
  await refuse(page, '/hrb/account', 401)
  await changeName(page, 'Mara L.')
  await page.getByRole('button', { name: 'OK' }).click()
  await expect(page.getByRole('tab', { name: 'Home', selected: true })).toBeVisible()
  await page.getByRole('tab', tab('Me')).click()
  await expect(page.getByRole('button', { name: 'Sign In' })).toBeVisible()
})

test('without a network a call says so, keeps what was typed, and works again with one', async ({
  page,
  context,
}) => {
  await startAs(page, 'buyer@harborly.example')
  await openName(page)
  await context.setOffline(true)
  await changeName(page, 'Mara L.')
  await expect(page.getByText(/network/i).first()).toBeVisible()
  await expect(page.getByRole('textbox', { name: 'Name' })).toHaveValue('Mara L.')
  await context.setOffline(false)
  await page.getByRole('button', { name: 'Done' }).click()
  await expect(page.getByRole('button', { name: 'Name Mara L.' })).toBeVisible()
})

test('what was typed is there again after the application has ended, and goes out once', async ({ page }) => {
  await startAs(page, 'buyer@harborly.example')
  const sent: string[] = []
  page.on('request', (call) => call.method() === 'POST' && sent.push(call.postData() ?? ''))
  const remarks = page.getByLabel('Remarks')
  const openForm = async () => {
    await page.getByRole('button', { name: 'Bunkering', exact: true }).click()
    await page.getByRole('button', { name: 'Bunker Enquiry', exact: true }).click()
  }
  await openForm()
  await page.getByText('See more').last().click()
  await page.getByLabel('Maximum VLSFO').fill('700')
  await remarks.fill('By barge')
  await expect.poll(() => page.evaluate(() => localStorage.getItem('HalfWritten'))).toContain('By barge')
  await page.reload()
  await openForm()
  await expect(remarks).toHaveValue('By barge')
  await page.getByRole('button', { name: 'Send Enquiry' }).click()
  await expect(page.getByText(/successfully/i).first()).toBeVisible()
  expect(sent.filter((body) => body.includes('By barge'))).toHaveLength(1)
})
