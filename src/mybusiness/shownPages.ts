import { Pages } from '@/components/lists/Pages'
import { isDone, type Result } from '@/core/request/ErrorCode'
import { carryingOn } from '@/core/request/quietly'

const PAGE = 10

interface Shown<Row> {
  isShown(row: Row): boolean
  idOf(row: Row): string
}

/** Rows that are not shown drop out of the server's pages: one without any other leads to the next. */
export function shownPages<Row>(
  read: (page: number, size: number) => Promise<Result<{ content?: Row[] }>>,
  { isShown, idOf }: Shown<Row>,
) {
  /** Where each page of the list begins at the server. */
  const starts = [1]
  return new Pages<Row>(
    async ({ page }) => {
      const carryOn = carryingOn()
      const known = new Set<string>()
      for (let from = starts[page - 1] ?? page; ; from++) {
        const answer = await carryOn(() => read(from, PAGE))
        if (!isDone(answer)) return undefined
        const { content = [] } = answer.data ?? {}
        const rows = content.filter(isShown)
        // Some servers answer their last page for all that follow.
        const isLast = content.length < PAGE || content.every((row) => known.has(idOf(row)))
        for (const row of content) known.add(idOf(row))
        starts[page] = from + 1
        if (isLast || rows.length > 0) return { rows, totalPage: isLast ? page : undefined }
      }
    },
    { idOf },
  )
}
