import { send, silent } from '@/core/api/calls'
import { isDone } from '@/core/request/ErrorCode'
import { Role } from '@/core/roles/roles'
import { translate } from '@/i18n/translate'
import type { HomeListKind, ListQuestion } from '@/rfq'
import { getLines } from '../businesses'
import { paths } from '../endpoints'
import type { NewsRecord } from '../HomeApi'
import type { ListRow } from './ListRow'
import { type ListPage, listTypeConfig } from './listTypes'

interface ListRequest extends ListQuestion {
  /** Of the list. */
  id: number
  categoryId?: string
  categoryCode?: string
}

const { NEWS, SHIP_SUPPLY_PRODUCT } = listTypeConfig.id

/** The only list that belongs to no line of business. Nothing narrows it. */
const news: HomeListKind = {
  from: paths.getNews,
  filter: async () => ({ errorCode: 0, data: [] }),
  page: (row: ListRow) => ['newsDetail', { data: row as NewsRecord, title: translate('lang_News') }],
}

/** A list with the line that has it. One that this version does not know shows products. */
export function kindOf(list: number): HomeListKind & { line: string } {
  if (list === NEWS) return { ...news, line: Role.Other }
  for (const { code, lists } of getLines()) {
    const kind = lists?.[list]
    if (kind) return { ...kind, line: code }
  }
  if (list === SHIP_SUPPLY_PRODUCT) throw new Error('The lines of business are not there yet')
  return kindOf(SHIP_SUPPLY_PRODUCT)
}

/** What stands on a screen that a line has filled with its own lists. */
export const listsOnScreen = (no: number) =>
  getLines().flatMap(({ lists = {} }) =>
    Object.entries(lists).flatMap(([id, kind]) =>
      kind?.screen?.no === no ? [{ ...kind.screen, id: Number(id) }] : [],
    ),
  )

/** Answers nothing when no page came. News come all at once. */
export async function loadPage(request: ListRequest): Promise<ListPage | undefined> {
  const { from, load } = kindOf(request.id)
  const answer = await (load
    ? load(request)
    : send<ListPage>(from, request.id === NEWS ? {} : request, silent))
  return isDone(answer) ? (answer.data ?? {}) : undefined
}
