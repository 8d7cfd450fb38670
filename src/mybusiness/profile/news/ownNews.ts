import { isPlainRecord } from '@/common/emptiness'
import { ErrorCode, isDone, type Result } from '@/core/request/ErrorCode'
import { carryingOn } from '@/core/request/quietly'
import { translate } from '@/i18n/translate'
import { type CompanyNews, MiniSiteApi, type OwnNews } from '../../MiniSiteApi'

/** Nothing where it is no JSON. */
function contentOf({ data }: OwnNews) {
  if (!data) return ''
  try {
    const record: unknown = JSON.parse(data)
    return isPlainRecord(record) && typeof record.content === 'string' ? record.content : ''
  } catch {
    return undefined
  }
}

/** As its visitors get it. */
export const asNews = (row: OwnNews, content = contentOf(row)): CompanyNews => ({
  id: row.id,
  subject: row.subject,
  featurePic: row.featurePic,
  updateDate: row.updateDate,
  content: content ?? '',
})

export interface WrittenNews extends CompanyNews {
  /** The content as it stands in the form. */
  shown?: string
}

/** In a plain text, a single break would join two lines to one paragraph. */
const inParagraphs = (text: string) => text.replace(/\n+/g, (breaks) => breaks.padEnd(2, '\n'))

/** No call answers a single one. */
export async function readNews(newsId: string): Promise<Result<WrittenNews>> {
  const carryOn = carryingOn()
  const { data, ...answer } = await MiniSiteApi.findEditNewsList()
  if (!isDone(answer)) return answer
  const row = data?.data?.find(({ id }) => id === newsId)
  if (!row)
    return {
      errorCode: ErrorCode.NETWORK_UNKNOWN_ERROR,
      errorMessage: translate('lang_UpdateInformation_Toast_message16_label'),
    }
  const content = contentOf(row)
  if (content !== undefined) return { ...answer, data: { ...asNews(row), shown: content } }
  const { data: text = '', ...details } = await carryOn(() => MiniSiteApi.getNewsDetails(newsId))
  return { ...details, data: { ...asNews(row, text), shown: inParagraphs(text) } }
}
