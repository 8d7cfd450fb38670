import type {} from '../e2e/inside'
import { buildForTests, frames, host, openMapBrowser, openPhone, runServices } from './browser'
import { median, percentile } from './figures'

const SITE = 'http://localhost:4213'
const SHIPS = 'http://localhost:4000/portcalls/vessel/vesselList'
const HEADER = 44
const [WIDTH, HEIGHT] = [375, 812]
const [LON, LAT] = [103.7041646, 1.3139961]
/** The zoom with which the map opens. */
const ZOOM = 4
/** Closer by so many steps: the ships sail on, and stand apart now in one view, now in another. */
const CLOSER = [1, 0, 2]
const PRESSES = 8

declare global {
  interface Window {
    panels: Record<string, number | undefined>
  }
}

interface Ship {
  name: string
  at: [number, number]
}

/** Where a place is on the screen. */
function pixelOf([lon, lat]: Ship['at'], closer: number) {
  const world = 512 * 2 ** (ZOOM + closer)
  const north = (degrees: number) =>
    Math.log(Math.tan(Math.PI / 4 + (degrees * Math.PI) / 360)) / (2 * Math.PI)
  return {
    x: WIDTH / 2 + ((lon - LON) / 360) * world,
    y: HEADER + (HEIGHT - HEADER) / 2 - (north(lat) - north(LAT)) * world,
  }
}

async function readShips() {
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
        geometry?: { coordinates: Ship['at'] } | null
      }[]
    }
  }
  return data.features.flatMap(({ properties, geometry }): Ship[] =>
    geometry ? [{ name: properties.vesselName, at: geometry.coordinates }] : [],
  )
}

/** Some ships that no other one is near, so that the map draws them. */
function shipsInSight(ships: Ship[], closer: number) {
  const drawn = ships.map(({ name, at }) => ({ name, ...pixelOf(at, closer) }))
  return drawn
    .filter(({ x, y }) => x > 20 && x < 300 && y > 170 && y < 740)
    .filter((ship) =>
      drawn.every(
        (other) => other === ship || Math.max(Math.abs(other.x - ship.x), Math.abs(other.y - ship.y)) > 34,
      ),
    )
    .slice(0, PRESSES)
}

/** In the view that shows most of them. */
async function findShips() {
  const ships = await readShips()
  const views = CLOSER.map((closer) => ({ closer, found: shipsInSight(ships, closer) }))
  return views.reduce((best, view) => (view.found.length > best.found.length ? view : best))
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
  const openMap = async (closer = 1) => {
    await page.evaluate(() => window.inside.push('VesselSearchDrawerNavigator'))
    await page.locator('canvas').waitFor({ timeout: 60_000 })
    await page.getByRole('progressbar').waitFor({ state: 'hidden', timeout: 60_000 })
    for (let step = 0; step < closer; step++) {
      await page.getByRole('button', { name: 'Zoom in' }).click()
      // The next step starts from where the map is by then.
      await page.waitForTimeout(500)
    }
    // The ships come last.
    await page.waitForTimeout(3000)
  }

  const taken: number[] = []
  const { closer, found } = await findShips()
  for (const { name, x, y } of found) {
    // The panel of the last one moves the map.
    await openMap(closer)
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
