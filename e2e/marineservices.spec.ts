import { serviceByCode } from '@services/marineservices/catalogue/services'
import { parseReply } from '@/core/request/parseReply'
import { SERVICES } from './addresses'
import { handsOn } from './hands'
import { startAs, test } from './phone'

const BUYER = 'buyer@harborly.example'

test('a service is asked for, quoted, accepted for a vessel, paid, confirmed and reviewed', async ({
  page,
}) => {
  page.setDefaultTimeout(20_000)
  await startAs(page, BUYER)
  const { press, say, sees, type } = handsOn(page)
  /** The operator's people, who serve for the suppliers. Whoever comes back to a page reads it anew. */
  const deskWorks = async () => {
    await page.request.post(`${SERVICES}/operator`)
    await page.reload()
  }
  const openOrder = async () => {
    await page.waitForFunction(() => window.inside)
    await page.evaluate((params) => void window.inside.navigate('NewCategoryDetails', params), { rfqId })
  }
  const openRow = (label: string) =>
    page
      .getByRole('button', { name: new RegExp(`^\\* ${say(label)}`) })
      .last()
      .click()

  await page.waitForFunction(() => window.inside)
  const id = serviceByCode('5-PB')?.id
  await page.evaluate((params) => void window.inside.navigate('MarineProductDetailScreenNew', params), { id })
  await press('lang_Request_for_Quotation')
  await press('MS_submit_rfq')
  await type(say('lang_remarks'), 'One blade is bent')
  const sending = page.waitForResponse(/request\/create/)
  await press('MS_submit_rfq')
  const { rfqId } = parseReply(await (await sending).text()).data
  await press('MS_Order_details_view_my_enquiry')
  await sees(say('PA_waiting_quote'))

  await deskWorks()
  await openOrder()
  await openRow('lang_VesselName')
  await page.getByRole('textbox').last().fill('CALM MER')
  await page.getByText('CALM MERIDIAN', { exact: true }).last().click()
  await openRow('lang_ETA')
  await press('lang_OK')
  await type(say('lang_PortStay'), '3')
  await press('MS_confirm_pay_now')
  await page.getByRole('radio', { name: /^Ledra/ }).click()
  await page.getByRole('checkbox').last().click()
  await press('BU_Proceed_pay')
  await sees(say('lang_Verification_code'))
  const code = await page.request.get(`${SERVICES}/codes/${BUYER}`)
  await type(say('lang_Verification_code'), parseReply(await code.text()).data)
  await press('lang_View_Order')
  await sees(say('MS_in_progress'))

  await deskWorks()
  await openOrder()
  await press('MS_acknowledged')
  await press('SS_order_btn_write_review')
  const stars = page.getByRole('radio').filter({ visible: true })
  for (const star of [4, 9, 14]) await stars.nth(star).click()
  await type(say('MS_comments'), 'On board within the hour')
  await press('SS_order_submit_review')
  await sees(say('SS_successful_evaluation'))
})
