/*
 * Takes bunker enquiries from a price to the end: once with a buyer and a supplier on two phones,
 * up to the review, and once with a guest who signs in before paying. The shared steps run in a
 * fixed order: enquire gives the number and the suppliers asked, change lowers the quantity to
 * 200, and offer answers for suppliers from that list. Later totals rest on this quantity. Buttons
 * are named by text keys, so that the same steps work in both languages.
 */
import type { Page } from '@playwright/test'
import type { OfferEntry } from '@/bunkering/records'
import { parseReply } from '@/core/request/parseReply'
import { SERVICES } from './addresses'
import { handsOn as handsIn, secondPhone } from './hands'
import { expect, startAs, test } from './phone'

const BUYER = 'buyer@harborly.example'
const HOUR = 3_600_000

function handsOn(page: Page, language?: string) {
  const hands = handsIn(page, language)
  return {
    ...hands,
    async openOrders(side: 'BU_buy_order' | 'BU_sell_order') {
      // After a start or a reload, window.inside is there only once the application has set it.
      await page.waitForFunction(() => window.inside)
      // With void, nothing that navigate may return has to be carried out of the page.
      await page.evaluate(() => void window.inside.navigate('BunkerNavigator'))
      await hands.choose(side)
    },
  }
}
type Hands = ReturnType<typeof handsOn>

/** From a price to the page of the enquiry. Answers its number and who was asked. */
async function enquire({ page, say, press, type }: Hands, guestEmail?: string) {
  await page.waitForFunction(() => window.inside)
  await page.evaluate(() => void window.inside.navigate('BunkerNavigator'))
  await page
    .getByLabel(/ VLSFO/)
    .first()
    .click()
  await type(`${say('BU_maximum')} VLSFO`, '250')
  await page.getByRole('checkbox', { name: say('lang_SelectAll') }).click()
  // A guest has to leave an address and tick a consent, the last box on the page; a signed-in
  // buyer skips both.
  if (guestEmail) {
    await type(say('lang_Email_box'), guestEmail)
    await page.getByRole('checkbox').last().click()
  }
  await press('BU_Send_Enquiry')
  // The wait begins before the press. Begun afterwards, it could miss a quick reply and then run
  // out.
  const [answer] = await Promise.all([page.waitForResponse(/offers\/list/), press('BU_view_my_enquiry')])
  // Earlier screens may still be in the page with numbers of their own; the last one belongs to
  // the enquiry just opened.
  const number = await page
    .getByText(/^BU\d{6}$/)
    .last()
    .textContent()
  return { number: String(number), asked: parseReply(await answer.text()).data.list as OfferEntry[] }
}

/** From the page of the enquiry, and back there. */
async function change({ page, say, press, type }: Hands) {
  await press('lang_edit')
  await type(`${say('BU_maximum')} VLSFO`, '200')
  // Screens underneath keep their boxes, so only visible ones count. The box is ticked where there
  // is one, which lets buyer and guest share this step.
  const consent = page.getByRole('checkbox').filter({ visible: true })
  if (await consent.count()) await consent.last().click()
  await press('BU_Send_Enquiry')
  await press('BU_view_my_enquiry')
  // Returns once the new quantity is shown, so that no offer is made on the old one.
  await page.getByText('20-200').filter({ visible: true }).first().waitFor()
}

/** The other suppliers have no phone here. */
async function offer(page: Page, { chatBizId }: OfferEntry, unitPrice: number) {
  // Reckoned from the present, so that the time lies ahead whenever the test runs.
  const ovDateWithTz = new Date(Date.now() + 5 * HOUR).toISOString()
  const data = { step: 'offer', productList: [{ unitPrice }], extraCost: 350, ovDateWithTz }
  const answer = await page.request.post(`${SERVICES}/operator/${chatBizId}`, { data })
  // Checked at once: a refused offer would otherwise show much later, as a missing or wrong total.
  expect(await answer.json()).toMatchObject({ errorCode: 0 })
}

test('a buyer compares offers, agrees on a new price in the chat, pays, and reviews the delivery', async ({
  page,
  browser,
}) => {
  page.setDefaultTimeout(10_000)
  await startAs(page, BUYER)
  const buyer = handsOn(page)
  const { number, asked } = await enquire(buyer)
  await change(buyer)
  // The supplier left out here makes its offer by hand, on the second phone.
  const others = asked.filter(({ companyName }) => !companyName?.startsWith('Tide'))
  // Both come to 560 × 200 + 350 = 112,350, which is more than the 555 × 200 = 111,000 offered
  // below. The supplier with the phone is therefore the cheapest, and the first "View" leads to
  // it.
  for (const entry of others.slice(0, 2)) await offer(page, entry, 560)

  const supplier = handsOn(await secondPhone(browser, 'supplier@harborly.example'))
  await supplier.openOrders('BU_sell_order')
  await supplier.page.getByText(number).last().click()
  await supplier.type('VLSFO, Unit price (USD/MT)', '555')
  await supplier.press('BU_send_offer')
  await supplier.sees('Offer Sent')

  await buyer.openOrders('BU_buy_order')
  await page.getByText(number).last().click()
  await buyer.sees('Compare the quotations')
  await buyer.sees('111,000.00')

  await page.getByRole('button', { name: 'View', exact: true }).filter({ visible: true }).first().click()
  await buyer.sees('USD 111,000.00')
  await buyer.press('lang_chat')
  await supplier.openOrders('BU_sell_order')
  await supplier.page.getByRole('button', { name: 'Chat' }).filter({ visible: true }).first().click()
  // The first press opens the form for the price, and the second, once the price is typed, sends
  // it.
  await supplier.press('BU_Requote')
  await supplier.type('VLSFO, Unit price (USD/MT)', '550')
  await supplier.press('BU_Requote')
  await buyer.sees(/US \$550.00/)
  await expect(page.getByRole('button', { name: buyer.say('BU_confirm'), exact: true })).toBeVisible()

  // The same chat, by the messages of phones that have been restarted.
  for (const phone of [supplier.page, page]) {
    // A reload drops what the page held in memory, so the chat has to be built again from stored
    // messages, and a new price must still work in it.
    await phone.reload()
    await phone.getByRole('tab', { name: 'Messages' }).click()
    await phone.getByText(number, { exact: true }).first().click()
  }
  await supplier.press('BU_Requote')
  await supplier.type('VLSFO, Unit price (USD/MT)', '545')
  await supplier.press('BU_Requote')
  await buyer.sees(/US \$545.00/)
  // Whoever presses within a second has not read the new price.
  await page.waitForTimeout(1100)
  await buyer.press('BU_confirm')
  // The price agreed last counts: 545 × 200 = 109,000.
  await buyer.sees('USD 109,000.00')
  await page.getByRole('radio', { name: 'Credit from Supplier' }).click()
  await page.getByRole('checkbox').last().click()
  await buyer.press('BU_Proceed_pay')
  await buyer.press('lang_View_Order')
  await buyer.sees(number)

  await supplier.openOrders('BU_sell_order')
  await supplier.choose('BU_Confirmed_Orders')
  await supplier.page.getByText(number).last().click()
  // Less than the 200 ordered, so that the final bill has to differ from the sum agreed on.
  await supplier.type('VLSFO, Actual Quantity', '195.5')
  for (const paper of ['BU_Upload_Bunker_Delivery_Note', 'BU_Upload_Invoice']) {
    await supplier.press(paper)
    // The chooser is awaited before the press that opens it, as its event would be lost otherwise.
    const [chooser] = await Promise.all([
      supplier.page.waitForEvent('filechooser'),
      supplier.press('lang_files'),
    ])
    // The paper is made in memory, so that the test needs no file on the disk.
    await chooser.setFiles({
      name: `${paper}.pdf`,
      mimeType: 'application/pdf',
      buffer: Buffer.from('%PDF-1.4'),
    })
  }
  await supplier.page.getByText('Invoice Date').last().click()
  await supplier.press('lang_OK')
  await supplier.press('BU_footer_confirm_deivery')
  await supplier.sees(supplier.say('BU_delivered_successfully'))

  await buyer.choose('BU_Delivered_Orders')
  // The tab that is left still has the number for a moment.
  await page
    .getByRole('button', { name: buyer.say('BU_Button_Confirm'), exact: true })
    .first()
    .click()
  // The bill follows the delivered quantity: 195.5 × 545 = 106,547.50.
  await buyer.sees('USD 106,547.50')
  await buyer.press('BU_Button_Confirm')
  await buyer.press('BU_Write_Review')
  for (const rating of ['SS_Review_price', 'SS_reviews_quality', 'SS_customer_service'])
    await page.getByRole('radio', { name: `${buyer.say(rating)} 5` }).click()
  await buyer.type(buyer.say('MS_comments'), 'On time, and the barge was clean.')
  await buyer.press('SS_order_submit_review')
  await buyer.sees(buyer.say('SS_successful_evaluation'))
})

test('a guest compares offers in Chinese, and signs in to accept one', async ({ page }) => {
  page.setDefaultTimeout(10_000)
  await startAs(page, undefined, 'zh')
  const guest = handsOn(page, 'zh')
  const { number, asked } = await enquire(guest, 'mara@quay.example')
  await change(guest)
  // The prices are 560, 559 and 558, so the third is the cheapest: 558 × 200 + 350 = 111,950, the
  // sum expected at the end.
  for (const [index, entry] of asked.slice(0, 3).entries()) await offer(page, entry, 560 - index)

  await guest.openOrders('BU_buy_order')
  await page.getByText(number).last().click()
  await guest.sees(guest.say('lang_Compare_Offers'))
  await page
    .getByRole('button', { name: guest.say('view'), exact: true })
    .filter({ visible: true })
    .first()
    .click()
  await guest.sees(guest.say('BU_comfirm_pay_now'))
  // A guest's order has no vessel, company or contact yet; these are filled in before paying.
  await page.getByText(guest.say('lang_Vessel_Name')).last().click()
  await page.getByRole('textbox').last().fill('CALM MERIDIAN')
  await page.getByText('CALM MERIDIAN').last().click()
  await guest.type(guest.say('lang_CompanyName'), 'Nordlys')
  await guest.type(guest.say('lang_contact_person'), 'Mara Lindqvist')
  await guest.type(guest.say('lang_Contact_Number'), '81234567')
  await guest.press('BU_comfirm_pay_now')
  // Paying asks the guest to sign in. The last field of this name is taken, as the pages
  // underneath may have one too.
  await page
    .getByRole('textbox', { name: guest.say('lang_Email_box') })
    .last()
    .fill(BUYER)
  await page
    .getByRole('textbox', { name: guest.say('lang_Password') })
    .last()
    .fill('harbour-88')
  await guest.press('SignIn')
  // Signing in leads on to the payment of the same order, with its sum unchanged, and not back to
  // the start.
  await guest.sees(guest.say('BU_select_payment'))
  await guest.sees('USD 111,950.00')
})
