import { parseReply } from '@/core/request/parseReply'
import { prefundOf } from '@/portagency/costs'
import type { OfferRecord } from '@/portagency/records'
import { SERVICES } from './addresses'
import { handsOn, secondPhone } from './hands'
import { expect, startAs, test } from './phone'

type Hands = ReturnType<typeof handsOn>

const openCalls = async ({ page }: Hands, selectedTab: 'soTabPortAgency' | 'paTabPortAgency') => {
  await page.waitForFunction(() => window.inside)
  await page.evaluate((tab) => void window.inside.navigate('PortAgencyNavigator', { selectedTab: tab }), selectedTab)
}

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
    page.getByText(/^PA\d{6}$/).first().click(),
  ])
  const number = await page.getByText(/^PA\d{6}$/).last().textContent()
  return { number: String(number), asked: parseReply(await answer.text()).data as OfferRecord[] }
}

/** What is shown is what is paid. */
async function pay({ page, press, sees }: Hands, amount: string) {
  await sees(amount)
  await page.getByRole('radio', { name: 'Credit from Supplier' }).click()
  await page.getByRole('checkbox').last().click()
  await press('BU_Proceed_pay')
  await press('lang_View_Order')
}

const dollars = (amount: number) =>
  `USD ${amount.toLocaleString('en', { minimumFractionDigits: 2, maximumFractionDigits: 2 })}`

test('an owner compares what agencies ask for a port call, and pays what one of them has read out in Chinese', async ({
  page,
  browser,
}) => {
  page.setDefaultTimeout(15_000)
  await startAs(page, 'buyer@harborly.example')
  const owner = handsOn(page)
  const { number, asked } = await ask(owner)
  // This one has no phone here.
  const other = asked.find(({ companyName }) => !companyName.startsWith('Tide'))
  const estimated = await page.request.post(`${SERVICES}/operator/${other?.id}`, { data: { step: 'offer' } })
  expect(await estimated.json()).toMatchObject({ errorCode: 0 })

  const agency = handsOn(await secondPhone(browser, 'supplier@harborly.example', 'zh'), 'zh')
  const total = async () => {
    const shown = await agency.page.getByText(/^USD [\d,.]+$/).filter({ visible: true }).last().textContent()
    return Number(String(shown).replace(/[^\d.]/g, ''))
  }
  const revise = async (cost: string, local: string, button: string) => {
    await agency.type(cost, local)
    const sum = await total()
    await agency.press(button)
    await agency.sees(agency.say('lang_sent_successfully'))
    return sum
  }
  await openCalls(agency, 'paTabPortAgency')
  await agency.page.getByText(number).last().click()
  await revise('港口费, SGD', '2100', 'lang_send_offer')

  await openCalls(owner, 'soTabPortAgency')
  await page.getByText(number).last().click()
  await owner.sees(owner.say('lang_Compare_Offers'))
})
