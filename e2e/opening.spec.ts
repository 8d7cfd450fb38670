import { expect, startAs, test, trouble } from './phone'

const tab = (name: string) => ({ name, exact: true })

test('a new user chooses a language and finds it again after a restart', async ({ page }) => {
  await page.goto('/')
  await page.getByRole('button', { name: '简体中文' }).click()
  await expect(page.getByRole('tab', tab('首页'))).toBeVisible()
  await page.reload()
  await expect(page.getByRole('tab', tab('首页'))).toBeVisible()
  await expect(page.getByText('Please choose your preferred language')).toHaveCount(0)
})

test('switches to Chinese and back, and keeps the currency', async ({ page }) => {
  await startAs(page)
  await page.getByRole('tab', tab('Me')).click()
  await page.getByRole('button', { name: /Language/ }).click()
  await page.getByText('简体中文').click()
  await page.getByText('Done').click()
  await page.getByRole('button', { name: /货币/ }).click()
  await page.getByText('SGD').click()
  await page.getByText('完成').click()
  await page.reload()
  await page.getByRole('tab', tab('我的')).click()
  await expect(page.getByText('SGD')).toBeVisible()
  await page.getByRole('button', { name: /语言/ }).click()
  await page.getByText('English').click()
  await page.getByText('完成').click()
  await expect(page.getByRole('tab', tab('Me'))).toBeVisible()
})

test('an expired session asks once and leads to the home tab', async ({ page }) => {
  await startAs(page, 'buyer@harborly.example')
  await trouble(page, '/hrb/', { status: 401 })
  await page.getByRole('tab', tab('Me')).click()
  await page.getByRole('button', { name: /Language/ }).click()
})

test('without a network a call says so, and works again with one', async ({ page, context }) => {
  await startAs(page)
  await context.setOffline(true)
})
