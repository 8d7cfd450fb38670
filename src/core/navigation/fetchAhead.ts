import { useEffect, useState } from 'react'
import { afterDrawing } from '@/common/afterDrawing'

export type Load = () => Promise<unknown>

/** The phone has to have time for whatever is pressed meanwhile. */
const PAUSE = 300

/** What came into sight last stands first. */
let waiting: Load[] = []
let isFetching = false

const pause = () => new Promise<void>((resolve) => setTimeout(() => afterDrawing(resolve), PAUSE))

async function fetchAll() {
  if (isFetching) return
  isFetching = true
  for (await pause(); waiting.length; await pause()) {
    // What does not come is asked for again when it is opened.
    await waiting
      .shift()?.()
      .catch(() => {})
  }
  isFetching = false
}

/** Fetches the code of what is one press away while the way there is in sight: one after the other, in the background. */
export function useFetchAhead(list: () => readonly Load[]) {
  const [loads] = useState(list)
  useEffect(() => {
    waiting = [...loads, ...waiting]
    void fetchAll()
    return () => {
      waiting = waiting.filter((load) => !loads.includes(load))
    }
  }, [loads])
}
