import { makeAutoObservable } from 'mobx'
import { EMPTY_PLACEHOLDER, isPlainRecord } from '@/common/emptiness'
import { FileUtils } from '@/common/files/FileUtils'
import { once } from '@/common/once'
import { Loaded } from '@/components/page/Loaded'
import { BasicDataApi } from '@/core/api/BasicDataApi'
import { Toast } from '@/core/feedback/Toast'
import { ENGLISH, getLanguage } from '@/core/language/language'
import { isDone } from '@/core/request/ErrorCode'
import { parseReply } from '@/core/request/parseReply'
import { carryingOn } from '@/core/request/quietly'
import { translate } from '@/i18n/translate'
import { copyText } from '@/platform/clipboard'
import type { PastSale } from '../records'
import { SNPApi } from '../SNPApi'
import { isYacht } from './particularRows'
import type { VesselSettings } from './records'

/** Servers keep it as text. */
function readSettings(text?: string): VesselSettings {
  const settings: unknown = parseReply(text)
  return isPlainRecord(settings) ? settings : {}
}

/** The page of a vessel for sale, with what the market says of vessels like her. */
export class SnpVessselDetailStore {
  readonly vessel = new Loaded(SNPApi.getVesselDetail, () => void this.loadSales())
  readonly similar = new Loaded(SNPApi.querySimilarSale)
  private readonly recent = new Loaded(SNPApi.searchHistorySale)
  private readonly defaults = new Loaded(BasicDataApi.getDefaultData)
  private readonly counted = new Loaded(SNPApi.addVesselView)

  constructor(readonly id: string) {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  load() {
    void this.defaults.load(`VESSEL_STATIC_INFO_${getLanguage() === ENGLISH ? 'EN' : 'ZH'}`)
    return this.vessel.load(this.id)
  }

  /** Once for each opening. */
  countView() {
    void this.counted.load(this.id)
  }

  get views() {
    return this.counted.data?.view ?? this.vessel.data?.view ?? 0
  }

  get settings() {
    return readSettings(this.defaults.data?.configContent)
  }

  /** Where no vessel like her has been sold lately, the last ones of her type say something too. */
  get recentSales(): readonly PastSale[] {
    return this.similar.data?.deals?.length ? [] : (this.recent.data?.content ?? [])
  }

  private async loadSales() {
    const vessel = this.vessel.data
    // No two yachts are alike.
    if (!vessel || isYacht(vessel)) return
    const { vesselType } = vessel
    const carryOn = carryingOn()
    const similar = await this.similar.load(this.id)
    if (similar?.deals?.length || !vesselType) return
    await carryOn(() =>
      this.recent.load({
        page: { pageNo: 1, pageSize: 2 },
        vesselTypes: [vesselType],
        // As far back as the list that they lead to.
        transactionTimeOption: '1',
      }),
    )
  }

  async copyShare() {
    const { title, platformPriceDisplay } = this.vessel.data ?? {}
    if (!this.defaults.data) await this.defaults.reload()
    if (this.defaults.isError) return Toast.fail(this.defaults.errorMessage)
    const { shareUrl } = this.settings
    const address = shareUrl && `${shareUrl}?vesselFormId=${encodeURIComponent(this.id)}`
    const lines = [address, title || EMPTY_PLACEHOLDER, platformPriceDisplay]
    await copyText(lines.filter(Boolean).join('\n'))
    Toast.success(translate('SP_tip'))
  }

  openPdf = once(async () => {
    const answer = await SNPApi.getDownloadVesselPdf(this.id)
    if (!isDone(answer)) return
    const documentUrl = answer.data?.pdfUrl
    if (documentUrl) await FileUtils.previewFile({ documentUrl, type: 'pdf' })
    else Toast.fail()
  })
}
