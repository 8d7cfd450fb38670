import { isPlainRecord } from '@/common/emptiness'
import { ErrorCode, isDone, type Result } from '@/core/request/ErrorCode'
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
  ...{ id: row.id, subject: row.subject, featurePic: row.featurePic, updateDate: row.updateDate },
  content: content ?? '',
})

/** No call answers a single one. */
export async function readNews(newsId: string): Promise<Result<CompanyNews>> {
  const { data, ...answer } = await MiniSiteApi.findEditNewsList()
  if (!isDone(answer)) return answer
  const row = data?.data?.find(({ id }) => id === newsId)
  if (!row)
    return {
      errorCode: ErrorCode.NETWORK_UNKNOWN_ERROR,
      errorMessage: translate('lang_UpdateInformation_Toast_message16_label'),
    }
  if (contentOf(row) !== undefined) return { ...answer, data: asNews(row) }
  const { data: text = '', ...details } = await MiniSiteApi.getNewsDetails(newsId)
  // A single break would join two lines to one paragraph.
  return { ...details, data: asNews(row, text.replaceAll('\n', '\n\n')) }
}
