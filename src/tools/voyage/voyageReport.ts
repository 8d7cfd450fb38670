import { Loaded } from '@/components/page/Loaded'
import { SingleAlert } from '@/core/feedback/alerts'
import { ErrorCode, type Result } from '@/core/request/ErrorCode'
import { keepForOwner } from '@/core/user/userData'
import { translate } from '@/i18n/translate'
import { TceApi } from './TceApi'
import { TceParseReport } from './TceCalculate'
import { type TceBean, TceParams, TceParseBunkerList } from './TceParams'

type Report = Record<string, unknown>

/** The server says in a text, in place of the report, why it has none. */
async function askForReport(voyage: ReturnType<typeof TceBean>): Promise<Result<Report>> {
  const { data, ...answer } = await TceApi.GetTceData(voyage)
  if (typeof data !== 'string') return { ...answer, data }
  return { errorCode: ErrorCode.NETWORK_UNKNOWN_ERROR, errorMessage: data.includes('=>') ? data : undefined }
}

/** What only the server reckons: profit, total cost and what each day earns. */
export const voyageReport = new Loaded(askForReport, TceParseReport)

keepForOwner(voyageReport.clear)

/** Without an answer the user types them; only a refusal is told, while the calculator is open. */
export async function loadBunkerPrices(isOpen: () => boolean) {
  if (TceParams.FOUnitPrice.value && TceParams.DOUnitPrice.value) return
  const { data } = await TceApi.GetTceBunker()
  if (!data || !isOpen()) return
  if (data.code === 0) TceParseBunkerList(Array.isArray(data.info) ? data.info : [])
  else SingleAlert.show({ msg: translate('APIManager_GetTceBunker_ErrorMsg_label') })
}
