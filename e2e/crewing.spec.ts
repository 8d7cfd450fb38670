import { parseReply } from '@/core/request/parseReply'
import { handsOn, secondPhone } from './hands'
import { expect, startAs, test } from './phone'

type Hands = ReturnType<typeof handsOn>

/** Opens a chat from the list of all, and its newest card, by what the card offers. `says`: it is the one that has to come. */
async function openCard({ page, say, choose }: Hands, partner: string, step: string, says?: RegExp) {
  await page.waitForFunction(() => window.inside)
  await page.evaluate(() => window.inside.goHome())
  await choose('HM_message')
  await page.getByText(partner).filter({ visible: true }).first().click()
  if (says) await page.getByRole('button', { name: says }).last().waitFor()
  const steps = page.getByText(say(step)).filter({ visible: true })
  await steps.last().waitFor()
  // Their order in the document is not that on the screen.
  const all = await Promise.all(
    (await steps.all()).map(async (shown) => ({ shown, y: (await shown.boundingBox())?.y ?? 0 })),
  )
  await all.sort((one, other) => other.y - one.y)[0]?.shown.click()
}

test('a crew is asked for, quoted in Chinese, quoted anew and confirmed, all by cards in the chat', async ({
  page,
  browser,
}) => {
  page.setDefaultTimeout(30_000)
  await startAs(page, 'buyer@harborly.example')
  const owner = handsOn(page)
  await page.waitForFunction(() => window.inside)
  await page.evaluate(() => void window.inside.navigate('CrewManningScreen'))
  await page.getByRole('radio', { name: 'Oil Tanker' }).click()
  await page.getByRole('radio', { name: /VLCC/ }).click()
  await owner.press('Crew_Manning_Page_Continue')
  await owner.press('Crew_Manning_Send_Crewing_Request')
  await owner.sees(owner.say('Crew_Manning_Your_crewing_request_has'))

  const agency = handsOn(await secondPhone(browser, 'manning@harborly.example', 'zh'), 'zh')
  const quote = async (fee: string) => {
    await agency.type(agency.say('Crew_Manning_Manning_Fee'), fee)
    await agency.press('Crew_Manning_Submit')
  }
  await openCard(agency, 'Harborly Crewing Desk', 'Crew_Manning_View_And_Quote')
  await agency.type(`船长, ${agency.say('Crew_Manning_Monthly_Salary')}`, '9875.5')
  await quote('900')
  await agency.sees('You have quoted')
  await openCard(agency, 'Mara Lindqvist', 'Crew_Manning_Update_Quotaion')
  await quote('850.25')
  await agency.sees('You updated the quotation.')

  await openCard(owner, 'Jun Reyes', 'Crew_Manning_View_And_Confirm')
  await owner.sees('USD 850.25')
  await owner.press('Crew_Manning_Confirm')
  await owner.sees('You have confirmed the order.')
  await agency.page.evaluate(() => window.inside.goHome())
  await agency.page.getByText('Harborly Crewing Desk').filter({ visible: true }).first().click()
  await agency.sees(/Customer accepted order/)
})

interface SentRow {
  rank: string
  countryId: string
  /** Of a row whose nationality was named here. */
  countryInfo?: { id: string; countryName: string }
  country_name: string
}

/** The crew that the next such call brings. */
async function crewSent(page: Hands['page'], path: string): Promise<SentRow[]> {
  const request = await page.waitForRequest(`**/${path}**`)
  return parseReply(request.postData() ?? '').enquiryDetailList
}

test('an owner puts a crew together, the agency names another nationality for one rank, and all read it alike', async ({
  page,
  browser,
}) => {
  page.setDefaultTimeout(30_000)
  await startAs(page, 'buyer@harborly.example')
  const owner = handsOn(page)
  await page.waitForFunction(() => window.inside)
  await page.evaluate(
    () =>
      void window.inside.navigate('CrewManningCustomizeScreen', {
        vesselType: 'TANKER',
        countryId: '192952799288360000',
      }),
  )
  await owner.press('Crew_Manning_Custom_Add_Crew')
  for (const rank of ['Master', 'Bosun']) await page.getByRole('checkbox', { name: rank }).click()
  await owner.press('Crew_Manning_Custom_OK')
  const asked = crewSent(page, 'manning/enquiry/save')
  await owner.press('Crew_Manning_Send_Crewing_Request')
  for (const row of await asked) expect(row.countryInfo?.id).toBe(row.countryId)
  await owner.sees(owner.say('Crew_Manning_Your_crewing_request_has'))

  const agency = handsOn(await secondPhone(browser, 'manning@harborly.example', 'zh'), 'zh')
  // The request before this one has a card there, too: this is the one for a crew of two.
  await openCard(agency, 'Harborly Crewing Desk', 'Crew_Manning_View_And_Quote', /\s2\s/)
  const nationality = agency.say('Crew_Manning_Nationalities')
  await agency.page.getByRole('button', { name: new RegExp(`^船长, ${nationality}`) }).click()
  await agency.page.getByText('乌克兰', { exact: true }).last().click()
  await agency.type(agency.say('Crew_Manning_Manning_Fee'), '900')
  const quoted = crewSent(agency.page, 'manning/quotation/save')
  await agency.press('Crew_Manning_Submit')
  const rows = await quoted
  expect(rows[0]?.countryInfo).toMatchObject({ id: rows[0]?.countryId, countryName: 'Ukraine' })
  expect(rows.map((row) => row.country_name)).toEqual(['Ukraine', 'Indonesia'])

  await openCard(owner, 'Jun Reyes', 'Crew_Manning_View_And_Confirm')
  await owner.sees('Ukraine')
  await owner.press('Crew_Manning_Confirm')
  await owner.sees('You have confirmed the order.')
})
