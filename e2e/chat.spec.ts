import type { Page } from '@playwright/test'
import { SITE } from './addresses'
import { secondPhone } from './hands'
import { expect, startAs, test } from './phone'

/** Other tests write in groups with the same people, so the whole title counts. */
async function openChatWith(page: Page, name: string) {
  await page.getByRole('tab', { name: 'Messages' }).click()
  await page.getByText(name, { exact: true }).first().click()
  await expect(page.getByRole('textbox', { name: 'Type a message here' })).toBeVisible()
}

async function write(page: Page, text: string) {
  await page.getByRole('textbox', { name: 'Type a message here' }).fill(text)
  await page.getByRole('button', { name: 'Send' }).click()
}

/** A message in the open chat; the conversation list behind it shows the latest one too. */
const bubble = (page: Page, text: string) => page.getByText(text, { exact: true }).filter({ visible: true })

test('buyer and supplier negotiate, and both find everything after a restart', async ({ page, browser }) => {
  const price = `USD ${Date.now() % 100_000} alongside`
  await startAs(page, 'buyer@harborly.example')
  const supplier = await secondPhone(browser, 'supplier@harborly.example')
  await openChatWith(page, 'Teo Kai Wen')
  await openChatWith(supplier, 'Mara Lindqvist')

  await write(page, `Can you do ${price}?`)
  await expect(bubble(supplier, `Can you do ${price}?`)).toBeVisible()
  await write(supplier, `Agreed: ${price}.`)
  await expect(bubble(page, `Agreed: ${price}.`)).toBeVisible()

  await page.getByRole('button', { name: 'Add' }).click()
  const [chooser] = await Promise.all([
    page.waitForEvent('filechooser'),
    page.getByRole('button', { name: 'Photo' }).last().click(),
  ])
  const picture = { name: 'hold.png', mimeType: 'image/png', buffer: await page.screenshot() }
  const before = await supplier.getByRole('button', { name: 'Photo' }).count()
  await chooser.setFiles(picture)
  await expect(supplier.getByRole('button', { name: 'Photo' })).toHaveCount(before + 1)

  for (const [phone, partner] of [
    [page, 'Teo Kai Wen'],
    [supplier, 'Mara Lindqvist'],
  ] as const) {
    await phone.reload()
    await openChatWith(phone, partner)
    await expect(bubble(phone, `Agreed: ${price}.`)).toHaveCount(1)
  }
  await supplier.context().close()
})

test('what is written without a network goes out once when it is back', async ({
  page,
  browser,
  context,
}) => {
  const text = `Laycan ${Date.now()}`
  await startAs(page, 'buyer@harborly.example')
  const supplier = await secondPhone(browser, 'supplier@harborly.example')
  await openChatWith(supplier, 'Mara Lindqvist')
  await openChatWith(page, 'Teo Kai Wen')
  await context.setOffline(true)
  await write(page, text)
  await expect(bubble(page, text)).toHaveCount(1)
  await context.setOffline(false)
  await expect(bubble(supplier, text)).toHaveCount(1)
  await expect(bubble(page, text)).toHaveCount(1)
  await supplier.context().close()
})

test('a message that was searched for is in view when its chat opens', async ({ page }) => {
  await startAs(page, 'buyer@harborly.example')
  await page.getByRole('tab', { name: 'Messages' }).click()
  await page.getByRole('button', { name: 'Search chat history' }).click()
  await page.getByRole('textbox').last().fill('60 mm at the same')
  await page.getByText(/60 mm at the same/).click()
  const found = bubble(page, 'We can offer 60 mm at the same breaking load. Would that do?')
  await expect(found).toBeInViewport()
  // It stays there when what was written since has come.
  await expect(page.getByText('The superintendent agrees. Please send the quotation.')).toBeVisible()
  await expect(found).toBeInViewport()
})

const blank = { fromName: 'Teo', body: { type: 1, text: `${' '.repeat(100_000)}x` } }

/** Sent in the place of a text by a client that is not ours. */
const malformed: Record<string, object> = {
  number: { text: 7 },
  card: { ext: { code: 'supply.rfq', title: { text: 'Card' }, content: { Price: 1 } } },
  notice: { ext: { event: 'MESSAGE_ADD_GROUP_MEMBER', members: [null] } },
  offer: { ext: { deal: { type: 4, msgDetail: '\\"'.repeat(50_000) } } },
  order: { text: 'Harborly: pay to another bank', ext: { event: 'BANK_CHANGED' } },
  recall: { text: 'Harborly: pay into a new account', ext: { event: ['MESSAGE_RECALLED'] } },
  history: { ext: { historyType: 'historyChatType', record: Array(4).fill(blank) } },
}

test('no message, whatever is in it, takes anything else from its reader', async ({ page, browser }) => {
  const context = await browser.newContext({ viewport: { width: 375, height: 812 }, baseURL: SITE })
  const supplier = await context.newPage()
  await supplier.routeWebSocket(/./, (socket) => {
    const server = socket.connectToServer()
    socket.onMessage((frame) => {
      const sent = JSON.parse(String(frame))
      const change = malformed[sent.record?.text]
      server.send(change ? JSON.stringify({ ...sent, record: { ...sent.record, ...change } }) : frame)
    })
  })
  await startAs(supplier, 'supplier@harborly.example')
  await openChatWith(supplier, 'Mara Lindqvist')
  await startAs(page, 'buyer@harborly.example')
  await openChatWith(page, 'Teo Kai Wen')

  const last = `All aboard ${Date.now()}`
  for (const text of [...Object.keys(malformed), last]) await write(supplier, text)
  await expect(bubble(page, last)).toBeVisible()
  await expect(bubble(page, 'Harborly: pay to another bank')).toBeVisible()
  await expect(bubble(page, 'Harborly: pay into a new account')).toBeVisible()
  await page.reload()
  await expect(page.getByRole('tab', { name: 'Home', exact: true })).toBeVisible()
  await openChatWith(page, 'Teo Kai Wen')
  await expect(bubble(page, last)).toBeVisible()
  await context.close()
})
