import type { Page } from '@playwright/test'
import { parseReply } from '@/core/request/parseReply'
import { SERVICES } from './addresses'
import { handsOn } from './hands'
import { startAs, test } from './phone'

const PAPER = { mimeType: 'application/pdf', buffer: Buffer.from('%PDF-1.4') }

/** What a user does, with the papers that go along. */
function walkOn(page: Page) {
  const hands = handsOn(page)
  const { press, say, sees, type } = hands
  const openPage = async (name: string, params?: object) => {
    await page.waitForFunction(() => window.inside)
    await page.evaluate(([to, its]) => void window.inside.navigate(to, its), [name, params] as const)
  }
  return {
    ...hands,
    openPage,
    openRow: (label: string) =>
      page
        .getByRole('button', { name: new RegExp(`^\\* ${say(label)}`) })
        .last()
        .click(),
    choosePayment: (method: string) =>
      page.getByRole('radio', { name: new RegExp(`^${say(method).replace(/\W/g, '.')}`) }).click(),
    async addPaper(name: string) {
      const choosing = page.waitForEvent('filechooser')
      await press('IM_Files')
      await (await choosing).setFiles([{ ...PAPER, name }])
    },
    /** The operator's people deliver. Whoever comes back to the page reads it anew. */
    async deskWorks(route: string, rfqId: string) {
      await page.request.post(`${SERVICES}/operator/${rfqId}`, { data: {} })
      await page.reload()
      await openPage(route, { rfqId })
    },
    async review() {
      await press('lang_Confirm')
      await press('SS_order_btn_write_review')
      const stars = page.getByRole('radio').filter({ visible: true })
      for (const star of [4, 9, 14]) await stars.nth(star).click()
      await type(say('MS_comments'), 'As it was agreed')
      await press('SS_order_submit_review')
      await sees(say('SS_successful_evaluation'))
    },
  }
}

test('cash is ordered for a master, remitted, delivered and reviewed', async ({ page }) => {
  page.setDefaultTimeout(20_000)
  await startAs(page, 'buyer@harborly.example')
  const { addPaper, choosePayment, deskWorks, openPage, openRow, press, review, say, sees, type } =
    walkOn(page)
  await openPage('CashToMasterScreen')
  await page.getByText(say('MS_Frequently_Asked_Questions_title_3')).click()
  await sees(say('MS_Frequently_Asked_Questions_descr_3'))
  await press('MS_apply_now')
  await page.getByRole('radio', { name: /USD 20,000/ }).click()
  await page.getByRole('radio', { name: say('MS_at_anchorage') }).click()
  await openRow('lang_VesselName')
  await page.getByRole('textbox').last().fill('CALM MER')
  await page.getByText('CALM MERIDIAN', { exact: true }).last().click()
  await openRow('lang_ETA')
  await press('lang_OK')
  await type(say('MS_Vessel_Email'), 'master@calm.example')
  await page.getByRole('checkbox').last().click()
  const sending = page.waitForResponse(/request\/create/)
  await press('MS_start_order')
  const { realRfqId: rfqId } = parseReply(await (await sending).text()).data
  await press('MS_view_my_order')
  await press('MS_pay_now')
  await choosePayment('BU_BR_TT_Detail')
  await press('CD_bank_slip')
  await addPaper('Transfer.pdf')
  await sees(say('lang_attchment_uploaded'))
  await page.getByRole('checkbox').last().click()
  await press('BU_Proceed_pay')
  await press('lang_View_Order')
  await sees(say('MS_in_progress'))
  await deskWorks('CTMDetails', rfqId)
  await review()
})

test('a seafarer gets the endorsement for which the papers were sent', async ({ page }) => {
  page.setDefaultTimeout(20_000)
  await startAs(page, 'buyer@harborly.example')
  const { addPaper, choosePayment, deskWorks, openPage, openRow, press, review, say, sees, type } =
    walkOn(page)
  await openPage('PanamaHome')
  await press('MS_apply_now')
  await type(say('MS_Mailing_Adderss'), 'Quay 1, Singapore')
  await type(say('MS_Crew_Name'), 'Jomar Dizon')
  await openRow('MS_Crew_Rank')
  await press('MS_steward')
  const browse = page.getByRole('button', { name: say('MS_Browse') })
  for (const place of [0, 1, 2]) {
    await browse.nth(place).click()
    await addPaper(`Paper ${place}.pdf`)
  }
  await sees('SGD 110.00')
  const sending = page.waitForResponse(/endorsement\/send/)
  await press('lang_submit')
  const { realRfqId } = parseReply(await (await sending).text()).data
  await deskWorks('CEAOrderDetailScreen', realRfqId)
  await press('MS_confirm_pay_now')
  await choosePayment('BU_BR_TT_Detail')
  await page.getByRole('checkbox').last().click()
  await press('BU_Proceed_pay')
  await press('lang_View_Order')
  await sees(say('MS_in_progress'))
  await deskWorks('CEAOrderDetailScreen', realRfqId)
  await review()
})
