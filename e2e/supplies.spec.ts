import { parseReply } from '@/core/request/parseReply'
import { handsOn, secondPhone } from './hands'
import { startAs, test } from './phone'

/** A row of a form, which names its value too. */
const openRow = ({ page, say }: ReturnType<typeof handsOn>, label: string) =>
  page
    .getByRole('button', { name: new RegExp(`^\\* ${say(label)}`) })
    .last()
    .click()

test('a guest finds a rope, signs in at the checkout, and pays what was read', async ({ page }) => {
  page.setDefaultTimeout(20_000)
  await startAs(page)
  const buyer = handsOn(page)
  const { press, say, sees, choose } = buyer
  await page
    .getByRole('button', { name: say('HM_ship_supply'), exact: true })
    .first()
    .click()
  await page.waitForFunction(() => window.inside)
  await page.evaluate(() => void window.inside.navigate('HomeSearchScreen', { keyword: 'mooring rope' }))
  await page.getByText('Mooring rope, polypropylene, 8 strands, 220 m').last().click()
  await press('lang_addToCart')
  await sees(say('SS_product_detail_specification'))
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

test('a guest sends the list of a ship, and accepts the offer for it with a new account', async ({
  page,
  browser,
}) => {
  page.setDefaultTimeout(20_000)
  await startAs(page)
  const { press, say, sees, type } = handsOn(page)
  await page.waitForFunction(() => window.inside)
  await page.evaluate(() => void window.inside.navigate('SupplySubmitRFQScreen'))
  await press('SS_upload_your_RFQ')
  const choosing = page.waitForEvent('filechooser')
  await press('IM_Files')
  const list = {
    name: 'Stores.xlsx',
    mimeType: 'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet',
  }
  await (await choosing).setFiles([{ ...list, buffer: Buffer.from('Rope') }])
  await sees(say('lang_attchment_uploaded'))
  await page.getByRole('radio', { name: say('SS_delivery_onshore_address') }).click()
  await type(say('SS_Delivery_Address'), '18 Jalan Samulun')
  await type(say('lang_contact_person'), 'Ines')
  await type(say('lang_Email_box'), 'ines@quay.example')
  await page.getByRole('checkbox').last().click()
  await press('SS_submit_RFQ')
  const listed = page.waitForResponse(/mall\/requests/)
  await press('SS_view_RFQ')
  const [{ id }] = parseReply(await (await listed).text()).data.content
  await sees(say('SS_pendingQuotation'))

  const seller = handsOn(await secondPhone(browser, 'supplier@harborly.example'))
  seller.page.setDefaultTimeout(20_000)
  await seller.page.waitForFunction(() => window.inside)
  await seller.page.evaluate(
    (rfqId) =>
      void window.inside.navigate('orderManagementDetails', {
        PARAMS_DATA: { role: 'SS', roleType: '1', rfqId, orderStatus: 'O' },
        PARAMS_TAB_SELECTED: 'RFQ',
      }),
    id,
  )
  await seller.sees('Stores.xlsx')
  await seller.press('BUTTON_QUOTE_NOW')
  await seller.press('ME_mybusiness_shipsupply_commonheader_title')
  await openRow(seller, 'lang_Product_Name')
  await seller.page.getByText('Rope & Hawsers').click()
  await seller.type(say('lang_quantity'), '4')
  await seller.type(say('lang_Unit_Price'), '310.5')
  await openRow(seller, 'lang_UOM')
  await seller.press('lang_OK')
  await seller.press('lang_submit')
  await openRow(seller, 'lang_Quotation_Validity')
  await seller.press('lang_OK')
  await seller.page.getByRole('checkbox').last().click()
  await seller.press('SendOffer')
  await seller.press('lang_Done')

  await page.evaluate((request) => void window.inside.navigate('RFQDetailsScreen', { id: request }), id)
  await sees('USD 1,242.00')
  await press('SS_acceptQuotation')
  await press('lang_Sign_Up')
  await type(say('lang_Password'), 'harbour-88')
  await type(say('lang_CompanyName'), 'Quay Yachts')
  await page.getByRole('checkbox').last().click()
  await press('lang_Sign_Up')
  await press('SS_rfq_detail_chat_btn')
  await page.getByRole('textbox', { name: 'Type a message here' }).fill('Is the rope on stock?')
  await page.getByRole('button', { name: 'Send' }).last().click()
  await sees('Is the rope on stock?')
  await page.goBack()
  await press('SS_acceptQuotation')
  await press('SS_quotation_sent_success_button')
  await sees('USD 1,242.00')
})
