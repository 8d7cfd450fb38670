import { handsOn, secondPhone } from './hands'
import { startAs, test } from './phone'

type Hands = ReturnType<typeof handsOn>

const CHARTERER = 'cargo@harborly.example'
const OWNER = 'both@harborly.example'
/** A cargo of the charterer for which the owner was asked. */
const [NUMBER, CARGO, OFFER] = ['CH000126', '416772000000000138', '416772000000000139']

const open = async ({ page }: Hands, route: string, params: object) => {
  await page.waitForFunction(() => window.inside)
  await page.evaluate(([name, ids]) => window.inside.navigate(name as string, ids as object), [
    route,
    params,
  ] as const)
}

/** From the own deals, by the button that says what comes next. */
async function goOn(hands: Hands, step: string, isOrder = false) {
  const { page, say } = hands
  await open(hands, 'MyCargoSearchScreen', { isOrder })
  await page.getByRole('textbox').last().fill(NUMBER)
  await page.keyboard.press('Enter')
  await page
    .getByRole('button', { name: say(step), exact: true })
    .last()
    .click()
}

const openRow = ({ page, say }: Hands, label: string) =>
  page
    .getByRole('button', { name: new RegExp(say(label)) })
    .last()
    .click()

test('a cargo is offered for in Chinese, accepted in English, put on subjects, fixed and delivered', async ({
  page,
  browser,
}) => {
  page.setDefaultTimeout(15_000)
  await startAs(page, CHARTERER)
  const charterer = handsOn(page)
  const owner = handsOn(await secondPhone(browser, OWNER, 'zh'), 'zh')

  await open(owner, 'MakeOfferScreen', { enquiryId: CARGO, offerId: OFFER })
  await owner.type(owner.say('CH_freight'), '36.75')
  await owner.type(owner.say('CH_Demurrage'), '17500')
  await owner.press('CH_lift_submit')
  await owner.sees(owner.say('CH_submitted_successfully'))

  await open(charterer, 'CharteringShipownerOffersScreen', { enquiryId: CARGO })
  await charterer.press('CH_view_terms')
  await charterer.sees('36.75 USD/MT')
  await page.getByRole('checkbox').last().click()
  await charterer.press('lang_Accept_Offer')
  await charterer.press('CH_back_to_my_cargo')
  await charterer.sees(NUMBER)

  await goOn(owner, 'CH_upload_recap', true)
  await openRow(owner, 'CH_upload_recap_valid_till')
  await owner.press('lang_OK')
  await owner.press('lang_submit')
  await owner.press('CH_back_to_my_order')

  await goOn(charterer, 'CH_co_liftSub')
  await charterer.type(charterer.say('lang_remarks'), 'Stem confirmed')
  await charterer.press('CH_co_liftSub')
  await charterer.sees(charterer.say('CH_my_order_fixed'))

  await open(owner, 'MyOrderFixedScreen', { enquiryId: CARGO, offerId: OFFER, isOrder: true })
  await owner.sees('Stem confirmed')
  await owner.press('CH_co_deliveryInformation')
  await owner.type(owner.say('CH_finalAmount'), '2154000')
  await openRow(owner, 'CH_paymentStatus')
  await owner.page.getByRole('radio').last().click()
  await openRow(owner, 'CH_actualDeliveredDate')
  await owner.press('lang_OK')
  await owner.press('lang_submit')

  // The deal is in front there, under the name of its last step.
  await page.evaluate(() => window.inside.goHome())
  await open(charterer, 'MyOrderFixedScreen', { enquiryId: CARGO, offerId: OFFER })
  await charterer.sees(charterer.say('CH_turn_over'))
  await open(owner, 'QuotationDetailsScreen', { enquiryId: CARGO, offerId: OFFER })
  await owner.sees('2,154,000.00')
})
