import { useLayoutEffect, useState } from 'react'
import { useEvent } from '@/common/useEvent'
import { type LoadedPage, type LoadPage, Pages, type PagesOptions } from '../lists/Pages'

type Done<Row> = (page?: LoadedPage<Row>) => void

interface Source<Row> extends PagesOptions<Row> {
  /** Answers by calling `done`, with nothing when it failed. */
  request(at: Parameters<LoadPage<Row>>[0], done: Done<Row>): unknown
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
  const [pages] = useState(() => new Pages<Row>(load, { idOf: source.idOf, deep: source.deep }))
  const start = useEvent(() => {
    if (source.starts) void pages.refresh()
  })
  useLayoutEffect(() => start(), [])
  return pages
}
