/*
 * Runs the measurements one after another, so that they do not slow each other down, and prints
 * the figures of each as soon as it is done.
 */
import { measureChat } from './chat'
import { measureDrawing } from './drawing'
import { measureMap } from './map'
import { measureStart } from './start'

const measurements = { start: measureStart, drawing: measureDrawing, chat: measureChat, map: measureMap }

/** All measurements, or those that are named: `npm run bench start`. */
async function run(wanted: string[]) {
  for (const [name, measure] of Object.entries(measurements)) {
    if (wanted.length && !wanted.includes(name)) continue
    for (const [what, figure] of Object.entries(await measure())) console.log(`${what}: ${figure.toFixed(1)}`)
  }
}

// The local services that some measurements start would keep this process alive. Ending it here
// also sets off the exit handler that stops them.
void run(process.argv.slice(2)).then(() => process.exit(0))
