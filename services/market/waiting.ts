/** Something that happens by itself when its time has come, or earlier when the operator's people are hurried. */
export interface Coming {
  time: number
  byDesk?: boolean
  happen(time: number): void
}

const lists: (() => Coming[])[] = []

/** Whoever has something coming names it here. What happens has to leave the list: it would be due again. */
export const waitsFor = (list: () => Coming[]) => void lists.push(list)

/** What has no time yet does not come. */
const coming = (list = lists.flatMap((each) => each())) => list.filter(({ time }) => Number.isFinite(time))

/** Lets whatever is due happen, in its order and dated then, however long nobody looked. There are no timers. */
export function settle(now = Date.now()) {
  for (;;) {
    const due = coming().filter(({ time }) => time <= now)
    const [next] = due.sort((a, b) => a.time - b.time)
    if (!next) return
    next.happen(next.time)
  }
}

/** Does at once what waits for the desk: all of it, or what is in a list. */
export function hurryDesk(list?: Coming[]) {
  for (const { byDesk, happen } of coming(list)) if (byDesk) happen(Date.now())
}
