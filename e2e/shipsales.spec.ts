import { Buffer } from 'node:buffer'
import { parseReply } from '@/core/request/parseReply'
import { SERVICES } from './addresses'
import { handsOn, secondPhone } from './hands'
import { expect, startAs, test } from './phone'

const PIXEL = Buffer.from(
  'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==',
  'base64',
)
const pictures = (name: string, count: number) =>
  Array.from({ length: count }, (_, index) => ({
    name: `${name} ${index + 1}.png`,
    mimeType: 'image/png',
    buffer: PIXEL,
  }))

test('a ship with twenty labelled photographs is posted over a bad line, found, asked about and sold', async ({
  page,
  browser,
}) => {
  test.setTimeout(240_000)
  page.setDefaultTimeout(30_000)
  let sent = 0
  await page.route('**/oss/image**', async (route) => {
    await new Promise((resolve) => setTimeout(resolve, 150))
    // The last one gets lost on the way.
    if (++sent === 20) await route.abort()
    else await route.continue()
  })
  await startAs(page, 'supplier@harborly.example')
  const seller = handsOn(page)
  await page.waitForFunction(() => window.inside)
  await page.evaluate(() => void window.inside.navigate('SellShips'))
  await seller.press('SP_post_ship_for_sale')
  await seller.type('IMO', '9074729')
  await page.getByRole('button', { name: /Country of Build/ }).click()
  await page.getByText('Japan', { exact: true }).last().click()
  await seller.type('Expected Selling Price, From', '28500000')

  await page.getByRole('button', { name: /Upload Photos/ }).click()
  const add = async (label: string, count: number) => {
    const choosing = page.waitForEvent('filechooser')
    await page.getByText(seller.say('SP_Add_Picture')).last().click()
    await (await choosing).setFiles(pictures(label, count))
    await seller.sees(`${label} (${count}/20)`)
  }
  await add('Ship from outside', 9)
  for (const [label, count] of [
    ['Deck and gear', 9],
    ['Engine room', 2],
  ] as const) {
    await page.getByText(`${label} (0/20)`).click()
    await add(label, count)
  }
  await seller.sees(seller.say('documents_uploaded_failed'))
  await seller.press('lang_OK')
  await seller.press('lang_send_again')
  await seller.press('lang_OK')
  const answer = page.waitForResponse('**/ship-sales/sell/post**')
  await expect(async () => {
    await seller.press('lang_submit')
    await seller.sees(seller.say('SP_ship_submitted_successfully'))
  }).toPass()
  const { data } = parseReply(await (await answer).text())
  await seller.press('SP_ViewDetails_label')
  await seller.sees(seller.say('SP_in_review'))
  const decide = (id: string, step: string) =>
    page.request.post(`${SERVICES}/operator/${id}`, { data: { step, price: 28_000_000 } })
  await decide(data.id, 'publish')

  const buyer = handsOn(await secondPhone(browser, 'buyer@harborly.example'))
  await buyer.page.waitForFunction(() => window.inside)
  await buyer.page.evaluate(() => void window.inside.navigate('VesselOnSale', { keyword: '9074729' }))
  await buyer.page.getByText('USD 28.50M').click()
  await buyer.sees(/1\s*\/\s*20/)
  await buyer.press('SS_SendEnquiry')
  await buyer.type(buyer.say('SP_deliver_ship_to'), 'Singapore')
  await buyer.page.getByRole('button', { name: /^From/ }).click()
  await buyer.press('lang_OK')
  await buyer.press('lang_submit')
  await buyer.sees(buyer.say('SP_enquiry_submitted_successfully'))
  const listed = buyer.page.waitForResponse('**/ship-sales/enquiries/mine**')
  await buyer.press('lang_View_My_Enquiry')
  const [enquiry] = parseReply(await (await listed).text()).data.content

  await page.evaluate(() => window.inside.goHome())
  await seller.choose('HM_message')
  await page
    .getByText(/^SP\d{6}/)
    .filter({ visible: true })
    .first()
    .click()
  await page.getByRole('textbox', { name: 'Type a message here' }).fill('She can be inspected in Busan')
  await page.getByRole('button', { name: 'Send' }).click()

  await buyer.page.evaluate(() => window.inside.goHome())
  await buyer.choose('HM_message')
  await buyer.sees(/She can be inspected in Busan/)

  await decide(enquiry.id, 'sold')
  await page.evaluate(() => void window.inside.navigate('SellShips'))
  await seller.choose('SP_sell_status_sold')
  await seller.sees('USD 28.50M')
})

test('a guest asks about a ship, signs in, and finds her, the budget and the chat', async ({ page }) => {
  page.setDefaultTimeout(30_000)
  await startAs(page)
  const { say, press, type, sees } = handsOn(page)
  await page.waitForFunction(() => window.inside)
  await page.evaluate(
    () => void window.inside.navigate('SNPVessselDetailScreenNew', { id: '418380000000002002' }),
  )
  await press('SS_SendEnquiry')
  await type(say('SP_deliver_ship_to'), 'Singapore')
  await page.getByRole('button', { name: /^From/ }).click()
  await press('lang_OK')
  await type(`${say('SP_myBudget')}, From`, '27500000')
  await type(say('lang_Email_box'), 'guest@ship.example')
  await page.getByRole('checkbox').last().click()
  await press('lang_submit')
  await sees(say('SP_enquiry_submitted_successfully'))

  await page.evaluate(() => window.inside.goHome())
  await page.evaluate(() => void window.inside.navigate('login'))
  await page.getByRole('textbox', { name: 'Email' }).fill('buyer@harborly.example')
  await page.getByRole('textbox', { name: 'Password' }).fill('harbour-88')
  await page.getByRole('button', { name: 'Sign In' }).last().click()
  await sees(say('HM_HomePage_MyTasks_title'))
  const listed = page.waitForResponse('**/ship-sales/enquiries/mine**')
  await page.evaluate(() => void window.inside.navigate('SNPNavigator', { page: 'buyTabSNP' }))
  const [{ id }] = parseReply(await (await listed).text()).data.content
  await page.evaluate((enquiry) => void window.inside.navigate('MyEnquriyDetailScreen', { id: enquiry }), id)
  await sees(/^Capesize/)
  await sees('USD 27.50M')
  await press('CH_chat_online')
  await sees(/Purchase enquiry SP/)
})

test('the list of ships stays where it was while one of them is looked at, and loads no further', async ({
  page,
}) => {
  page.setDefaultTimeout(30_000)
  await startAs(page)
  const { say, press, sees } = handsOn(page)
  await page.waitForFunction(() => window.inside)
  await page.evaluate(() => void window.inside.navigate('VesselOnSale'))
  const ship = page.getByText('SP002035').first()
  await page.mouse.move(187, 450)
  await expect(async () => {
    await page.mouse.wheel(0, 300)
    await expect(ship).toBeInViewport({ timeout: 300 })
  }).toPass()
  const asked: number[] = []
  page.on('request', (request) => {
    if (request.url().includes('market/vessels')) asked.push(request.postDataJSON().page.pageNo)
  })
  await ship.click()
  await sees(say('SS_SendEnquiry'))
  await press('lang_Review_Back')
  await expect(ship).toBeInViewport()
  expect(asked).not.toContain(6)
})
