import { makeAutoObservable } from 'mobx'
import { Loaded } from '@/components/page/Loaded'
import { SNPApi } from '../SNPApi'
import { goneAs } from '../status'

/** What a buyer has asked for, and the vessel that it is about. */
export class EnquiryStore {
  private readonly vessel = new Loaded(SNPApi.getVesselDetail)
  readonly enquiry = new Loaded(SNPApi.getEnquiryDetail, ({ vesselFormId }) =>
    vesselFormId ? void this.vessel.load(vesselFormId) : this.vessel.clear(),
  )

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  /** The list of enquiries has her name and her picture, too: her own page may be gone. */
  get about() {
    const { vesselFormId: id, title, imagePath } = this.enquiry.data ?? {}
    const { data } = this.vessel
    return id
      ? { ...data, id, title: title ?? data?.title, imagePath: imagePath ?? data?.imagePath }
      : undefined
  }

  /** Whose turn it is, as long as the buyer has to wait: the key of a text. */
  get waitsFor() {
    const { orderStatus = 3, isSeller } = this.enquiry.data ?? {}
    if (isSeller || (this.about && goneAs(this.about))) return undefined
    if (orderStatus === 2) return 'SP_negotiation_in_progress_wait_for_offer'
    if (orderStatus === 1 && !this.about) return 'SP_waiting_for_harborly_to_match_vessel'
    return orderStatus < 2 ? 'SP_waiting_contact' : undefined
  }
}
