import { type NoticeKind, noticeWords } from '@services/market/noticeWords'
import { parseReply } from '@/core/request/parseReply'
import { SERVICES } from './addresses'
import { handsOn, secondPhone } from './hands'
import { expect, startAs, test } from './phone'

const BUYER = 'buyer@harborly.example'
type Hands = ReturnType<typeof handsOn>

/** A row of a form, which names its value too. */
const openRow = ({ page, say }: Hands, label: string) =>
  page
    .getByRole('button', { name: new RegExp(`^\\* ${say(label)}`) })
    .last()
    .click()

/** From the home screen, as somebody does whose phone has just told of it. */
async function openNotice(hands: Hands, language: 'en' | 'zh', kind: NoticeKind, number: string) {
  const { page, say, choose } = hands
  await page.waitForFunction(() => window.inside)
  await page.evaluate(() => window.inside.goHome())
  await choose('HM_message')
  await page.getByText(say('lang_notification'), { exact: true }).last().click()
  const colon = language === 'zh' ? '：' : ': '
  await page.getByRole('button', { name: `${noticeWords[kind]?.[language]}${colon}${number}` }).click()
  await page.getByRole('button').last().click()
}

async function writeRequest(buyer: Hands) {
  const { page, say, press, type } = buyer
  await page.waitForFunction(() => window.inside)
  await page.evaluate(() => void window.inside.navigate('BuildRFQScreen', { Role: 'SS' }))
  await openRow(buyer, 'SP_purchasing_category')
  await press('lang_OK')
  await press('ME_mybusiness_shipsupply_commonheader_title')
  await openRow(buyer, 'lang_Product_Name')
  await page.getByText('Rope & Hawsers').click()
  await type(say('lang_quantity'), '4')
  await press('lang_Confirm')
  await page.getByRole('radio', { name: say('lang_DeliveryToOnBoardTheShip') }).click()
  for (const [label, words, found] of [
    ['lang_Vessel_Name', 'CALM MER', 'CALM MERIDIAN'],
    ['SS_Delivery_Port', 'Singap', 'Singapore, Singapore'],
  ] as const) {
    await openRow(buyer, label)
    await page.getByRole('textbox').last().fill(words)
    await page.getByText(found, { exact: true }).last().click()
  }
  for (const time of ['lang_ETA', 'lang_ETD', 'createrfq_common_validity_datetime']) {
    await openRow(buyer, time)
    await press('lang_OK')
  }
  await type(say('lang_contact_person'), 'Mara Lindqvist')
  await type(say('lang_Mobile_Number'), '81230001')
  await openRow(buyer, 'lang_Payment_Method')
  await page.getByRole('radio', { name: say('lang_Pay_from_HRB_cash_account') }).click()
  await press('lang_Confirm')
  await press('createrfq_common_review_matched')
  await page.getByRole('button', { name: /^Confirm \(/ }).click()
  await page.getByRole('checkbox').last().click()
}

test('ship supplies are asked for, quoted in Chinese, accepted at the price that was read, paid, delivered and reviewed', async ({
  page,
  browser,
}) => {
  page.setDefaultTimeout(10_000)
  await startAs(page, BUYER)
  const buyer = handsOn(page)
  await writeRequest(buyer)
  await page.context().setOffline(true)
  await buyer.press('lang_Post')
  await buyer.press('lang_OK')
  await page.context().setOffline(false)
  await buyer.press('lang_Post')
  await buyer.sees(buyer.say('rfq_common_submit_succ2'))
  // The home screen below names requests too.
  const number = String(
    await page
      .getByText(/^SS\d{6}$/)
      .last()
      .textContent(),
  )

  const seller = handsOn(await secondPhone(browser, 'supplier@harborly.example', 'zh'), 'zh')
  const quote = async (price: string) => {
    await seller.type(seller.say('lang_Unit_Price'), price)
    await seller.page.getByRole('checkbox').last().click()
    await seller.press('SendOffer')
    await seller.press('lang_Done')
  }
  await openNotice(seller, 'zh', 'RFQ_New_Private', number)
  await seller.press('BUTTON_QUOTE_NOW')
  await openRow(seller, 'lang_Quotation_Validity')
  await seller.press('lang_OK')
  await quote('310.5')

  await openNotice(buyer, 'en', 'Quotation_Sent', number)
  await buyer.sees('USD 1,242.00')
  await seller.choose('SS_Quotation')
  await seller.press('lang_Revise_Offer')
  await quote('300')
  const accept = async () => {
    await page.getByRole('checkbox').last().click()
    await buyer.press('SS_acceptQuotation')
  }
  await accept()
  await buyer.sees(buyer.say('lang_changed_meanwhile'))
  await buyer.sees('USD 1,200.00')
  await accept()
  await buyer.press('lang_View_Order')

  // The newest order is the first.
  await page
    .getByRole('button', { name: buyer.say('lang_Pay_Now') })
    .first()
    .click()
  await buyer.press('lang_Confirm')
  const code = await page.request.get(`${SERVICES}/codes/${BUYER}`)
  await buyer.type(buyer.say('lang_Verification_code'), parseReply(await code.text()).data)
  await buyer.press('lang_OK')

  await openNotice(seller, 'zh', 'Timeline_New_Comment', number)
  await openRow(seller, 'lang_Timeline_Est_Delivery_Date')
  await seller.press('lang_OK')
  await seller.type(seller.say('Way_Bill_No'), 'TA-5512')
  await seller.type(seller.say('lang_Delivery_Company'), '自有交通艇')
  await seller.press('lang_submit')
  await seller.sees(seller.say('lang_sent_successfully'))

  await openNotice(buyer, 'en', 'Quotation_Countered', number)
  await page
    .getByRole('button', { name: buyer.say('lang_Confirm_Delivery') })
    .first()
    .click()
  await buyer.press('lang_Confirm')
  await expect(page.getByText(number).locator('xpath=..').last()).toContainText('Completed')

  await page
    .getByRole('button', { name: buyer.say('lang_Write_a_Review') })
    .first()
    .click()
  const stars = page.getByRole('radio').filter({ visible: true })
  for (const star of [4, 9, 14]) await stars.nth(star).click()
  await buyer.type(buyer.say('MS_comments'), 'Quick and friendly')
  await buyer.press('SS_order_submit_review')
  await buyer.sees(buyer.say('SS_successful_evaluation'))
})
