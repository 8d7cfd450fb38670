import { comparer, makeAutoObservable } from 'mobx'
import { MIME_TYPES } from '@/common/files/kinds'
import { ServiceDocumentsStore } from '@/common/files/ServiceDocumentsStore'
import { type Fault, missing } from '@/components/forms/Check'
import type { Lasting } from '@/core/user/useWritten'
import { fileFault } from '@/kit/files/files'
import { follower } from '@/kit/form/follower'
import { sum } from '@/kit/prices/money'
import { MarineServiceApi } from '../MarineServiceApi'
import type { ServiceOrder } from '../orders/records'
import { orderedPage } from '../request/orderedPage'
import { RequestBase } from '../request/RequestBase'
import { filesFrom, filesIn } from '../request/storedFiles'
import type { EndorsementRequest } from './records'
import {
  documentsData,
  documentsFor,
  feesFor,
  mailingTypes,
  ONLINE_PROCESSING_FEE,
  typesFor,
  usualFor,
} from './tables'

const PAPERS = {
  documentTypes: [MIME_TYPES.PDF, MIME_TYPES.JPG, MIME_TYPES.PNG],
  maxImages: 5,
  maxAllImages: 5,
  maxSize: 10,
  limitText: 'MS_accept_maximum_5_documents',
}

/** Applies for the endorsements that a seafarer needs on ships of Panama. With `rfqId` it changes what was sent. */
export class PanamaFormStore implements Lasting {
  mailingAddress = ''
  mailingType: string = mailingTypes[0].value
  sameAddress = true
  billingAddress = ''
  isTanker = false
  /** Or Filipino. */
  isIndian = false
  crewName = ''
  crewRank = ''
  /** Those that are ticked. */
  endorsementTypeIds: string[] = []
  /** The files of each paper, by its id. They stay while it is not asked for. */
  readonly papers = new Map(documentsData.map(({ id }) => [id, new ServiceDocumentsStore(PAPERS)]))
  readonly request: RequestBase
  /** The ids of the papers that are asked for. */
  private requirementIds: string[] = []
  private follow = follower<PanamaFormStore>(this)

  constructor(rfqId?: string) {
    this.request = new RequestBase(
      {
        required: ['contactName', 'contactEmail', 'contactNo'],
        fault: () => this.fault,
        post: () => MarineServiceApi.createPanamaOrder(this.body),
        written: () => this.body.details,
        sent: (id) => orderedPage(id, 'CEAOrderDetailScreen', 'Open'),
        fill: (order) => this.fill(order),
      },
      rfqId,
    )
    makeAutoObservable(this, { papers: false }, { autoBind: true })
  }

  /** What the seafarer can apply for. */
  get offered() {
    return typesFor(this)
  }

  /** Nothing while no endorsement is chosen, or the fee of one is not known. */
  get estimatedCost() {
    const fees = feesFor(this.crewRank, this.endorsementTypeIds)
    return fees.length && fees.every(Boolean) ? sum([...fees, ONLINE_PROCESSING_FEE]) : 0
  }

  get selectedDocuments() {
    return documentsData.filter(({ id }) => this.requirementIds.includes(id))
  }

  setMailingAddress(text: string) {
    this.mailingAddress = text
  }

  setMailingType(type: string) {
    this.mailingType = type
  }

  toggleSameAddress() {
    this.sameAddress = !this.sameAddress
  }

  setBillingAddress(text: string) {
    this.billingAddress = text
  }

  setCrewName(text: string) {
    this.crewName = text
  }

  setTanker(isTanker: boolean) {
    this.change(() => {
      this.isTanker = isTanker
    })
  }

  setIndian(isIndian: boolean) {
    this.change(() => {
      this.isIndian = isIndian
    })
  }

  /** What the rank usually needs is ticked to begin with. */
  setCrewRank(id: string) {
    this.crewRank = id
    this.tick(usualFor(this).map(({ typeId }) => typeId))
  }

  selectEndorsementType(id: string) {
    const { endorsementTypeIds: ticked } = this
    this.tick(ticked.includes(id) ? ticked.filter((other) => other !== id) : [...ticked, id])
  }

  /** What is needed only now is ticked, and what cannot be had any more is not. All else stays as the user has it. */
  private change(answer: () => void) {
    const before = usualFor(this)
    answer()
    const added = usualFor(this).flatMap((type) => (before.includes(type) ? [] : type.typeId))
    this.tick([...this.endorsementTypeIds, ...added])
  }

  private tick(ids: readonly string[]) {
    this.endorsementTypeIds = this.offered.flatMap(({ typeId }) => (ids.includes(typeId) ? typeId : []))
    this.requirementIds = documentsFor(this.endorsementTypeIds).map(({ id }) => id)
  }

  private fill({ details: { orderInfo, endorsementRequirements = [] } }: ServiceOrder) {
    const endorsementTypeIds = (orderInfo.endorsementTypeIds ?? []).map(String)
    const crewRank = String(orderInfo.crewRankId ?? '')
    this.follow({
      mailingAddress: orderInfo.mailingAddress ?? '',
      mailingType: orderInfo.mailingType ?? this.mailingType,
      sameAddress: Boolean(orderInfo.billingSameToMailing),
      billingAddress: orderInfo.billingAddress ?? '',
      isTanker: Boolean(orderInfo.vesselType),
      isIndian: Boolean(orderInfo.indianOrFilipino),
      crewName: orderInfo.crewName ?? '',
      crewRank,
      endorsementTypeIds,
    })
    const sent = [crewRank, endorsementTypeIds]
    if (comparer.structural([this.crewRank, this.endorsementTypeIds], sent))
      this.requirementIds = endorsementRequirements.map(({ requirementId }) => requirementId)
    else this.tick(this.endorsementTypeIds)
    for (const { requirementId, attachments } of endorsementRequirements)
      this.papers.get(requirementId)?.follow(filesFrom(attachments))
  }

  get read() {
    return this.request.read
  }

  get written() {
    const { mailingAddress, mailingType, sameAddress, billingAddress } = this
    const { isTanker, isIndian, crewName, crewRank, endorsementTypeIds, requirementIds } = this
    const address = { mailingAddress, mailingType, sameAddress, billingAddress }
    const seafarer = { isTanker, isIndian, crewName, crewRank, endorsementTypeIds, requirementIds }
    const papers = Object.fromEntries([...this.papers].map(([id, paper]) => [id, paper.written]))
    return { own: { ...address, ...seafarer }, papers, request: this.request.written }
  }

  takeBack({ own, papers, request }: PanamaFormStore['written']) {
    this.request.takeBack(request, () => {
      Object.assign(this, own)
      for (const [id, paper] of Object.entries(papers)) this.papers.get(id)?.takeBack(paper)
    })
  }

  private get fault(): Fault | undefined {
    const { request, mailingAddress, sameAddress, billingAddress, crewName } = this
    if (request.call.fault) return request.call.fault
    if (!mailingAddress.trim()) return missing('mailing', 'MS_Mailing_Adderss')
    if (!sameAddress && !billingAddress.trim()) return missing('billing', 'MS_Billing_address')
    if (!crewName.trim()) return missing('crewName', 'MS_Crew_Name')
    if (!this.crewRank) return missing('crewRank', 'MS_Crew_Rank')
    if (!this.endorsementTypeIds.length) return missing('types', 'MS_Endorsement_Type')
    return this.paperFault
  }

  private get paperFault() {
    const faults = this.selectedDocuments.map(({ id, title }) => {
      const paper = this.papers.get(id)
      return paper?.hasDocuments ? fileFault(id, paper) : missing(id, title)
    })
    return faults.find(Boolean)
  }

  private get body(): EndorsementRequest {
    const { request } = this
    return {
      platform: 'MOBILE',
      channel: 'OTHERS',
      details: {
        orderInfo: {
          rfqId: request.rfqId ?? '',
          mailingAddress: this.mailingAddress,
          mailingType: this.mailingType,
          billingSameToMailing: this.sameAddress ? 1 : 0,
          billingAddress: this.billingAddress,
          vesselType: this.isTanker ? 1 : 0,
          indianOrFilipino: this.isIndian ? 1 : 0,
          crewName: this.crewName,
          crewRankId: this.crewRank,
          endorsementTypeIds: [...this.endorsementTypeIds],
        },
        contactInfo: request.call.contactInfo,
        endorsementRequirements: this.selectedDocuments.map(({ id }) => {
          const paper = this.papers.get(id)
          return { requirementId: id, attachments: paper ? filesIn(paper) : [] }
        }),
      },
    }
  }
}
