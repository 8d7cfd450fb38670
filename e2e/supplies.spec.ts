import { handsOn } from './hands'
import { startAs, test } from './phone'

test('a guest fills a cart, signs in at the checkout, and pays what was read', async ({ page }) => {
  page.setDefaultTimeout(20_000)
  await startAs(page)
  const buyer = handsOn(page)
  const { press, say, sees, choose } = buyer
  await page
    .getByRole('button', { name: say('HM_ship_supply'), exact: true })
    .first()
    .click()
  await page.waitForFunction(() => window.inside)
  await page.evaluate(
    () => void window.inside.navigate('ShipSupplySearchScreen', { keyword: 'mooring rope' }),
  )
  await page
    .getByRole('button', { name: new RegExp(`^${say('lang_addToCart')}`) })
    .first()
    .click()
  await press('lang_addToCart')
  await sees(say('SS_add_to_cart_successfully'))

  await page.evaluate(
    () => void window.inside.navigate('ShipSupplyNavigator', { selectedTab: 'myCartTabSupply' }),
  )
  await choose('SS_my_cart')
  await page.getByRole('button', { name: /^Checkout \(1\)/ }).click()
  await page.getByRole('textbox', { name: 'Email' }).fill('both@harborly.example')
  await page.getByRole('textbox', { name: 'Password' }).fill('harbour-88')
  await press('SignIn')
  await sees(say('SS_delivery_onboard_the_ship'))

  await page.getByText(say('lang_VesselName')).last().click()
  await page.getByRole('textbox').last().fill('CALM MER')
  await page.getByText('CALM MERIDIAN', { exact: true }).last().click()
  for (const day of ['lang_ETA', 'lang_ETD']) {
    await page
      .getByRole('button', { name: new RegExp(`^\\* ${say(day)}`) })
      .last()
      .click()
    await press('lang_OK')
  }
  await press('SS_submit_to_confirm')
  await sees('USD 720.00')
  await page.getByRole('radio', { name: say('SS_cash_on_delivery') }).click()
  await page.getByRole('checkbox').last().click()
  await press('BU_Proceed_pay')
  await press('lang_View_Order')
  await sees('USD 720.00')
})
