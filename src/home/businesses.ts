import { EventBus } from '@/core/events/Emitter'
import { NEW_BIZ_ROUTER } from '@/core/events/names'
import { NavigationService } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import type { Line, LineTask } from '@/rfq'

let lines: readonly Line[] = []

export const setLinesAtHome = (all: readonly Line[]) => {
  lines = all
}

export const getLines = () => lines

/** The ways into the lines of business, in the order in which the home and the service tab offer them. */
export const getBusinesses = () => lines.map(({ tile }) => tile)

export function openBusiness({ route, params }: Line['tile']) {
  NavigationService.openByName(route, params)
  // One that is open already would stay at the tab where it was left.
  EventBus.publish(NEW_BIZ_ROUTER, route)
}

const lineOf = (code: string) => lines.find((line) => line.code === code)

export function titleOfLine(code: string) {
  const line = lineOf(code)
  return line ? translate(line.tile.title) : ''
}

export const cardOfTask = (code: string, task: LineTask) => lineOf(code)?.taskCard?.(task)

/** Opens what waits for the user where its next step is due. */
export function openTask(code: string, task: LineTask) {
  const link = lineOf(code)?.task?.(task)
  if (link) NavigationService.open(link)
}
