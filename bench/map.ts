import type {} from '../e2e/inside'
import { buildForTests, frames, host, openMapBrowser, openPhone, runServices } from './browser'
import { median, percentile } from './figures'

const SITE = 'http://localhost:4213'
const SHIPS = 'http://localhost:4000/portcalls/vessel/vesselList'
const HEADER = 44
const [WIDTH, HEIGHT] = [375, 812]
const [LON, LAT] = [103.7041646, 1.3139961]
/** One step closer than the map opens: more ships stand alone. */
const ZOOM = 5
const WORLD = 512 * 2 ** ZOOM
const PRESSES = 8

declare global {
  interface Window {
    panels: Record<string, number | undefined>
  }
}

interface Ship {
  name: string
  x: number
  y: number
}

/** Where a place is on the screen. */
function pixelOf(lon: number, lat: number) {
  const north = (degrees: number) =>
    Math.log(Math.tan(Math.PI / 4 + (degrees * Math.PI) / 360)) / (2 * Math.PI)
  return {
    x: WIDTH / 2 + ((lon - LON) / 360) * WORLD,
    y: HEADER + (HEIGHT - HEADER) / 2 - (north(lat) - north(LAT)) * WORLD,
  }
}

/** Some ships that no other one is near, so that the map draws them. */
async function shipsInSight() {
  const reply = await fetch(SHIPS, {
    method: 'POST',
    body: '{"limit":1000}',
    headers: { 'content-type': 'application/json' },
  })
  const { data } = (await reply.json()) as {
    data: {
      features: {
        properties: { vesselName: string }
        /** Nothing for a ship that reports no place. */
        geometry?: { coordinates: [number, number] } | null
      }[]
    }
  }
  const ships = data.features.flatMap(({ properties, geometry }): Ship[] =>
    geometry ? [{ name: properties.vesselName, ...pixelOf(...geometry.coordinates) }] : [],
  )
  const isAlone = (ship: Ship) =>
    ships.every(
      (other) => other === ship || Math.max(Math.abs(other.x - ship.x), Math.abs(other.y - ship.y)) > 34,
    )
  return ships
    .filter(({ x, y }) => x > 20 && x < 300 && y > 170 && y < 740)
    .filter(isAlone)
    .slice(0, PRESSES)
}

/** Notes how long after a press the panel has the name of a ship. */
function notePanels() {
  window.panels = {}
  let pressed = 0
  addEventListener('pointerup', () => (pressed = performance.now()), true)
  const look = () => {
    for (const { textContent } of document.querySelectorAll('h1')) {
      const name = textContent?.split(' (')[0] ?? ''
      window.panels[name] ??= performance.now() - pressed
    }
    requestAnimationFrame(look)
  }
  look()
}

/** A thousand ships: the map under the finger, and from pressing a ship to the panel with its name. */
export async function measureMap() {
  await runServices()
  const site = host(buildForTests(), 4213)
  const browser = await openMapBrowser()
  const page = await openPhone(browser)
  await page.goto(`${SITE}/index.html`)
  await page.waitForFunction(() => window.inside)
  await page.evaluate(notePanels)
  const openMap = async () => {
    await page.evaluate(() => window.inside.push('VesselSearchDrawerNavigator'))
    await page.locator('canvas').waitFor({ timeout: 60_000 })
    await page.getByRole('progressbar').waitFor({ state: 'hidden', timeout: 60_000 })
    await page.getByRole('button', { name: 'Zoom in' }).click()
    // The ships come last.
    await page.waitForTimeout(3000)
  }

  const taken: number[] = []
  for (const { name, x, y } of await shipsInSight()) {
    // The panel of the last one moves the map.
    await openMap()
    await page.mouse.click(x, y)
    const shown = await page.waitForFunction((wanted) => window.panels[wanted], name)
    taken.push((await shown.jsonValue()) ?? Number.NaN)
    await page.evaluate(() => window.inside.goHome())
  }
  if (!taken.length) throw new Error('No ship stands where it can be pressed')

  await openMap()
  const dragged = await frames(page, async () => {
    for (const to of [120, 500, 120, 500]) {
      await page.mouse.move(180, 310)
      await page.mouse.down()
      await page.mouse.move(180, to, { steps: 30 })
      await page.mouse.up()
    }
  })
  const zoomed = await frames(page, async () => {
    for (let turn = 0; turn < 60; turn++) await page.mouse.wheel(0, turn < 30 ? 60 : -60)
    await page.waitForTimeout(500)
  })
  await browser.close()
  site.close()
  return {
    '1,000 ships, map dragged, median frame (ms)': median(dragged),
    '1,000 ships, map zoomed, median frame (ms)': median(zoomed),
    'from pressing a ship to its name on the panel, median (ms)': median(taken),
    'from pressing a ship to its name on the panel, 99th percentile (ms)': percentile(taken, 0.99),
  }
}
