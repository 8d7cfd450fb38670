import { parseReply } from '@/core/request/parseReply'
import type { OfferRecord } from '@/portagency/records'
import { SERVICES } from './addresses'
import { handsOn, secondPhone } from './hands'
import { expect, startAs, test } from './phone'

type Hands = ReturnType<typeof handsOn>

const openCalls = async ({ page }: Hands, selectedTab: 'soTabPortAgency' | 'paTabPortAgency') => {
  await page.waitForFunction(() => window.inside)
  await page.evaluate(
    (tab) => void window.inside.navigate('PortAgencyNavigator', { selectedTab: tab }),
    selectedTab,
  )
}

/** From the tab in sight: those behind it keep their rows. */
const openRow = ({ page }: Hands, number: string) =>
  page.getByText(number).and(page.locator(':not([inert] *)')).last().click()

/** Answers the number of the call, and who was asked. */
async function ask(owner: Hands) {
  const { page, say, press, type } = owner
  const row = (key: string) =>
    page
      .getByRole('button', { name: new RegExp(`^(\\* )?${say(key)}`) })
      .last()
      .click()
  await page.waitForFunction(() => window.inside)
  await page.evaluate(() => void window.inside.navigate('PortAgencyNavigator'))
  await row('PA_Port_Of_Call')
  await page.getByRole('textbox').last().fill('Singap')
  await page.getByText('Singapore', { exact: true }).last().click()
  for (const purpose of ['PA_cargo_operations', 'PA_bunkering_operations', 'PA_Husbandry'])
    await page.getByRole('checkbox', { name: say(purpose) }).click()
  await press('PA_request_for_pda')
  await row('lang_VesselName')
  await page.getByRole('textbox').last().fill('CALM MER')
  await page.getByText('CALM MERIDIAN', { exact: true }).last().click()
  await row('PA_eta')
  await page.getByRole('slider', { name: /Day/ }).focus()
  await page.keyboard.press('ArrowDown')
  await press('lang_OK')
  await type(say('lang_Cargo_Type'), 'Coal')
  await type(say('lang_Quantity_MT'), '52000')
  await press('PA_add_edit')
  await page.getByRole('checkbox', { name: 'Crew Change' }).click()
  await page.getByRole('button', { name: 'Confirm (1)' }).click()
  await type('On-signers', '4')
  await type('Off-signers', '4')
  await press('PA_pda_form_submit')
  await press('lang_View_My_Enquiry')
  // The newest call is the first.
  const [answer] = await Promise.all([
    page.waitForResponse(/port-agency\/offers/),
    page
      .getByText(/^PA\d{6}$/)
      .first()
      .click(),
  ])
  const number = await page
    .getByText(/^PA\d{6}$/)
    .last()
    .textContent()
  const { list } = parseReply(await answer.text()).data as { list: OfferRecord[] }
  return { number: String(number), asked: list }
}

/** What is shown is what is paid. */
async function pay({ page, press, sees }: Hands, amount: string) {
  await sees(amount)
  await page.getByRole('radio', { name: 'Credit from Supplier' }).click()
  await page.getByRole('checkbox').last().click()
  await press('BU_Proceed_pay')
  await press('lang_View_Order')
}

/** Sends an account with other port dues, of which the agency reads what it comes to. */
async function send({ press, type, sees }: Hands, dues: string, total: string, button: string) {
  await type('港口费, SGD', dues)
  await sees(total)
  await press(button)
  await press('PA_view_my_jobs')
}

test('an owner compares two agencies, has accounts revised in the chat, and pays what both sides read, also at another rate', async ({
  page,
  browser,
}) => {
  page.setDefaultTimeout(15_000)
  await startAs(page, 'buyer@harborly.example')
  const owner = handsOn(page)
  const { number, asked } = await ask(owner)
  // This one has no phone here.
  const other = asked.find(({ companyName }) => !companyName.startsWith('Tide'))
  const offered = await page.request.post(`${SERVICES}/operator/${other?.supplyId}`, {
    data: { step: 'offer' },
  })
  expect(await offered.json()).toMatchObject({ errorCode: 0 })

  const agency = handsOn(await secondPhone(browser, 'supplier@harborly.example', 'zh'), 'zh')
  const openJob = async (tab: string, total?: string) => {
    await openCalls(agency, 'paTabPortAgency')
    await agency.choose(tab)
    if (total) await agency.sees(total)
    await openRow(agency, number)
  }
  const openCall = async (tab: string, total?: string) => {
    await openCalls(owner, 'soTabPortAgency')
    await owner.choose(tab)
    if (total) await owner.sees(total)
    await openRow(owner, number)
  }
  await openJob('PA_Open')
  await send(agency, '500', 'USD 21,211.11', 'lang_send_offer')

  await openCall('PA_Open')
  await owner.sees(owner.say('lang_Compare_Offers'))
  await page.getByRole('button', { name: 'View', exact: true }).filter({ visible: true }).first().click()
  await owner.press('lang_chat')
  await owner.type('Type a message here', 'Port dues are 450')
  await page.getByLabel('Send', { exact: true }).last().click()
  await openCalls(agency, 'paTabPortAgency')
  await agency.page
    .getByRole('button', { name: agency.say('lang_chat') })
    .filter({ visible: true })
    .first()
    .click()
  await agency.sees('Port dues are 450')
  await agency.press('lang_Revise_Offer')
  await send(agency, '450', 'USD 21,174.07', 'PA_Revised_PDA')

  await owner.sees(/USD 21,174\.07/)
  await owner.press('PA_view_pda_here')
  await owner.sees('USD 21,174.07')
  await owner.type(owner.say('PA_port_stay'), '3')
  await owner.type(owner.say('PA_bunker_supplier'), 'Kelong Bunkers')
  await owner.type(owner.say('PA_bunker_surveyor'), 'Straits Survey')
  await owner.press('lang_Confirm_Pay_Now')
  // 60 % of it.
  await pay(owner, 'USD 12,704.44')

  // By now, a dollar is 1.30 and not 1.35.
  await openJob('lang_In_Progress', 'USD 21,174.07')
  await agency.type(`${agency.say('lang_Exchange_Rate')} (SGD/USD)`, '1.3')
  await send(agency, '480', 'USD 22,011.53', 'PA_Submit_FDA')
  await openCall('PA_Delivered_Orders', 'USD 22,011.53')
  await owner.press('PA_Ask_Agency')
  await openJob('PA_Delivered_Orders', 'USD 22,011.53')
  await agency.press('PA_Submit_Revised_FDA')
  await send(agency, '460', 'USD 21,996.15', 'PA_Submit_Revised_FDA')
  await owner.sees('USD 21,996.15')
  await page.getByRole('button', { name: 'View', exact: true }).last().click()
  await owner.sees('USD 21,996.15')
  await owner.sees(/Est\. 1 USD = 1\.35 SGD/)
  await page.getByRole('checkbox').last().click()
  await owner.press('PA_confirm_FDA')
  await owner.press('PA_Pay_Now')
  await pay(owner, 'USD 9,291.71')
  await owner.sees(number)
})
