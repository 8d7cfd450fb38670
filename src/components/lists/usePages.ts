import { useLayoutEffect, useState } from 'react'
import { useEvent } from '@/common/useEvent'
import { type LoadedPage, type LoadPage, Pages, type PagesOptions } from './Pages'

type Done<Row> = (page?: LoadedPage<Row>) => void

interface Source<Row> {
  /** Answers by calling `done`, with nothing when it failed. */
  request(at: Parameters<LoadPage<Row>>[0], done: Done<Row>): unknown
  keyOf: PagesOptions<Row>['keyOf']
  /** Loads the first page as soon as the list shows. */
  starts: boolean
}

/** The pages of a list whose screen is asked for rows and calls back. */
export function usePages<Row>(source: Source<Row>) {
  const load = useEvent(
    (at: Parameters<LoadPage<Row>>[0]) =>
      new Promise<LoadedPage<Row> | undefined>((resolve, reject) => {
        const call = source.request(at, resolve)
        if (call instanceof Promise) call.catch(reject)
      }),
  )
  const keyOf = useEvent((row: Row, index: number) => source.keyOf?.(row, index))
  const [pages] = useState(
    () => new Pages<Row>((at) => load(at), { keyOf: (row, index) => keyOf(row, index) }),
  )
  const start = useEvent(() => {
    if (source.starts) void pages.refresh()
  })
  useLayoutEffect(() => start(), [])
  return pages
}
