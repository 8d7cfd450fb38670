import type { Page } from '@playwright/test'
import { serviceByCode } from '@services/marineservices/catalogue/services'
import { parseReply } from '@/core/request/parseReply'
import { SERVICES } from './addresses'
import { handsOn } from './hands'
import { expect, startAs, test } from './phone'

// Its nights are days elsewhere.
test.use({ timezoneId: 'Asia/Singapore' })

const BUYER = 'buyer@harborly.example'

/** What a user does, with the row of the form that has this label. */
const walkOn = (page: Page) => ({
  ...handsOn(page),
  openRow(label: string) {
    const name = new RegExp(`^(\\* )?${handsOn(page).say(label)}`)
    return page.getByRole('button', { name }).last().click()
  },
})
type Walker = ReturnType<typeof walkOn>

async function chooseVessel({ page, openRow }: Walker) {
  await openRow('lang_VesselName')
  await page.getByRole('textbox').last().fill('CALM MER')
  await page.getByText('CALM MERIDIAN', { exact: true }).last().click()
}

async function sayWhen({ openRow, press, say, type }: Walker) {
  await openRow('lang_ETA')
  await press('lang_OK')
  await type(say('lang_PortStay'), '3')
}

async function turn({ page }: Walker, wheel: string, to: number) {
  const slider = page.getByRole('slider', { name: new RegExp(wheel) })
  await slider.focus()
  for (let at = Number(await slider.getAttribute('aria-valuenow')); at !== to; ) {
    await page.keyboard.press(at < to ? 'ArrowDown' : 'ArrowUp')
    at += Math.sign(to - at)
    await expect(slider).toHaveAttribute('aria-valuenow', String(at))
  }
}

/** The request is changed before anybody has answered it. */
async function comeByNight(walker: Walker) {
  const { page, openRow, press, sees } = walker
  await press('lang_edit')
  await openRow('lang_ETA')
  await turn(walker, 'Day', 1)
  await turn(walker, 'Hour', 2)
  await turn(walker, 'Minute', 15)
  await press('lang_OK')
  const reading = page.waitForResponse(/request\/update/)
  await press('MS_submit_rfq')
  const { details } = (await reading).request().postDataJSON()
  expect(new Date(Number(details.orderInfo.eta)).toISOString()).toMatch(/T18:15/)
  await press('lang_View_My_Enquiry')
  await sees(/ 02:15$/)
}

interface Wish {
  route: string
  params?: object
  /** Up to the press that sends the request. */
  ask(walker: Walker): Promise<void>
  change?(walker: Walker): Promise<void>
  /** What the acceptance asks for besides. */
  complete?(walker: Walker): Promise<void>
  /** Leads from the page that says it was sent to the order. */
  viewed?: string
  /** Not with a one-time code: the buyer of another test may ask for one at the same time, and it serves once. */
  payment: string
}

const WISHES: Record<string, Wish> = {
  'a service of the catalogue': {
    route: 'MarineProductDetailScreenNew',
    params: { id: serviceByCode('5-PB')?.id },
    viewed: 'MS_Order_details_view_my_enquiry',
    payment: 'Credit from Supplier',
    async ask({ press, say, type }) {
      await press('lang_Request_for_Quotation')
      await press('MS_submit_rfq')
      await type(say('lang_remarks'), 'One blade is bent')
    },
    change: comeByNight,
    async complete(walker) {
      await chooseVessel(walker)
      await walker.type(walker.say('lang_PortStay'), '3')
    },
  },
  'a tug in an emergency': {
    route: 'EmergencyForm',
    params: { serviceCode: '1-TB' },
    payment: 'Bank Remittance (T/T)',
    async ask(walker) {
      const { say, type } = walker
      await type(say('MS_lat'), '-5.92')
      await type(say('MS_long'), '105.85')
      await chooseVessel(walker)
      await type(say('lang_Email_box'), 'master@lantern.example')
    },
    // Whom the supplier calls need not be the user.
    async complete({ say, type }) {
      await type(say('lang_Contact_Number'), '81230001')
      await type(say('lang_CompanyName'), 'Lantern Lines')
      await type(say('lang_contact_person'), 'Master')
    },
  },
  'what no list has': {
    route: 'CustomServiceSupport',
    payment: 'Bank Remittance (T/T)',
    async ask({ page, openRow, say, type }) {
      await type(say('MS_Service_required_and_details'), 'A piano tuner')
      await openRow('lang_Port')
      await page.getByText('Singapore', { exact: true }).last().click()
    },
    async complete(walker) {
      await chooseVessel(walker)
      await sayWhen(walker)
    },
  },
}

for (const [
  what,
  { route, params, ask, change, complete, viewed = 'MS_view_my_order', payment },
] of Object.entries(WISHES))
  test(`${what} is asked for, quoted, accepted, paid, confirmed and reviewed`, async ({ page }) => {
    page.setDefaultTimeout(20_000)
    await startAs(page, BUYER)
    const walker = walkOn(page)
    const { press, say, sees, type } = walker
    const openPage = async (name: string, its?: object) => {
      await page.waitForFunction(() => window.inside)
      await page.evaluate(([to, having]) => void window.inside.navigate(to, having), [name, its] as const)
    }
    /** The operator's people, who serve for the suppliers. Whoever comes back to a page reads it anew. */
    const deskWorks = async () => {
      await page.request.post(`${SERVICES}/operator/${rfqId}`, { data: {} })
      await page.reload()
      await openPage('NewCategoryDetails', { rfqId })
    }

    await openPage(route, params)
    await ask(walker)
    const sending = page.waitForResponse(/request\/create/)
    await press('MS_submit_rfq')
    const { realRfqId: rfqId } = parseReply(await (await sending).text()).data
    await press(viewed)
    await sees(say('PA_waiting_quote'))
    await change?.(walker)

    await deskWorks()
    await complete?.(walker)
    await press('MS_confirm_pay_now')
    await page.getByRole('radio', { name: payment }).click()
    await page.getByRole('checkbox').last().click()
    await press('BU_Proceed_pay')
    await press('lang_View_Order')
    await sees(say('MS_in_progress'))

    await deskWorks()
    await press('MS_acknowledged')
    await press('SS_order_btn_write_review')
    const stars = page.getByRole('radio').filter({ visible: true })
    for (const star of [4, 9, 14]) await stars.nth(star).click()
    await type(say('MS_comments'), 'On board within the hour')
    await press('SS_order_submit_review')
    await sees(say('SS_successful_evaluation'))
    await press('SS_order_detail_return')
    await sees(say('MS_Vessel_Details'))
  })
