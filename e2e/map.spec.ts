import { handsOn } from './hands'
import { parameters } from './parameters'
import { expect, startAs, test } from './phone'

test('what the home search finds opens on the operator’s map, with all that is known of it', async ({
  page,
}) => {
  page.setDefaultTimeout(30_000)
  await startAs(page)
  await page.waitForFunction(() => window.inside)
  const { sees, say } = handsOn(page)
  const find = async (keyword: string, line: RegExp) => {
    await page.evaluate((text) => {
      window.inside.goHome()
      window.inside.navigate('HomeSearchScreen', { keyword: text })
    }, keyword)
    await page.getByText(line).first().click()
    // The map is there, and drawn to its end.
    await expect(page.locator('canvas')).toBeVisible()
    await expect(page.getByRole('progressbar')).toHaveCount(0)
  }

  await find('silver plover', /IMO: /)
  await sees(say('TL_Particulars'))
  await sees(/USD [\d,]+ to [\d,]+/)
  await page.evaluate(
    (params) => void window.inside.navigate('MapVesselDetailsNewScreen', params),
    parameters.MapVesselDetailsNewScreen,
  )
  await sees(new RegExp(say('TL_PortCalls_ATA')))

  await find('rotterdam', /LON: /)
  await sees('NLRTM')
  await sees(say('lang_Select_Terminal'))
})

test('the map draws land and sea, also where the operator’s style has what it does not know', async ({
  page,
}) => {
  page.setDefaultTimeout(30_000)
  // A ship would make a difference too.
  await page.route('**/vessel/vesselList', async (route) => {
    const reply = await route.fetch()
    const { data, ...rest } = await reply.json()
    await route.fulfill({ response: reply, json: { ...rest, data: { ...data, features: [] } } })
  })
  await startAs(page)
  await page.waitForFunction(() => window.inside)
  await page.evaluate(() => void window.inside.navigate('VesselSearchDrawerNavigator'))
  await expect(page.locator('canvas')).toBeVisible()
  await expect(page.getByRole('progressbar')).toHaveCount(0)
  const pictureAt = (x: number, y: number) =>
    page.screenshot({ clip: { x, y, width: 12, height: 12 }, scale: 'css' })
  const [sumatra, ocean, alsoOcean] = [
    await pictureAt(180, 530),
    await pictureAt(40, 630),
    await pictureAt(60, 660),
  ]
  expect(ocean.equals(alsoOcean)).toBe(true)
  expect(sumatra.equals(ocean)).toBe(false)
})
