import { makeAutoObservable } from 'mobx'
import { once } from '@/common/once'
import { Loaded } from '@/components/page/Loaded'
import { offeredCountries } from '@/components/select/countries'
import { Toast } from '@/core/feedback/Toast'
import { isChinese } from '@/core/language/language'
import { isDone, type Result } from '@/core/request/ErrorCode'
import { crewVesselTypes } from '@/core/settings/codes'
import type { Lasting } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { asRead } from '@/kit/sending/asRead'
import { sendWritten } from '@/kit/sending/sent'
import { type BusinessCoverage, MiniSiteApi } from '../MiniSiteApi'
import { readOwn, savingWhole } from '../ownCompany'
import { type TickRow, Ticks } from './Ticks'

export type CoverageKind = 'nationalities' | 'vesselTypes'

interface Offered {
  coverage: BusinessCoverage
  rows: readonly TickRow[]
}

const offered: Record<CoverageKind, () => TickRow[]> = {
  nationalities: () =>
    offeredCountries.map(({ iso3, name, nameZh }) => ({ key: iso3, name: isChinese() ? nameZh : name })),
  vesselTypes: () =>
    crewVesselTypes.map((key) => ({
      key,
      name: translate(`BU_code_crewVesselType_${key.replace(/[\s/()-]/g, '')}`),
    })),
}

const readOffered = (kind: CoverageKind) =>
  readOwn(async (companyId): Promise<Result<Offered>> => {
    const { data: coverage, ...answer } = await MiniSiteApi.getBusinessCoverage(companyId)
    const rows = offered[kind]()
    // A company that has never named any has no record yet.
    const known = coverage ?? { nationalities: [], vesselTypes: [] }
    // What is stored and not offered here stands under its own name, or the next save would drop it.
    const others = (known[kind] ?? []).filter((key) => !rows.some((row) => row.key === key))
    const all = [...rows, ...others.map((key) => ({ key, name: key }))]
    return { ...answer, data: isDone(answer) ? { coverage: known, rows: all } : undefined }
  })

/** Servers need not keep their order. */
const said = (keys: readonly string[] = []) => [...keys].sort()

/** Whose seafarers a manning agency has, or for which ships. */
export class BusinessCoverageEdit implements Lasting {
  readonly page = new Loaded(() => readOffered(this.kind))
  readonly ticks = new Ticks(
    () => this.page.data?.rows ?? [],
    () => this.page.data?.coverage[this.kind] ?? [],
  )

  readonly read = asRead(this.page, ({ coverage }) => said(coverage[this.kind]), {
    sent: () => said(this.ticks.chosen),
  })

  constructor(private readonly kind: CoverageKind) {
    makeAutoObservable<this, 'kind'>(this, { kind: false }, { autoBind: true })
  }

  get written() {
    return this.ticks.written
  }

  takeBack(written: BusinessCoverageEdit['written']) {
    this.ticks.takeBack(written)
  }

  /** Answers whether it is saved. */
  save = once(async () => {
    const { kind, page, ticks } = this
    const { chosen } = ticks
    if (!chosen.length) {
      Toast.info(translate('Supplier_AddServiceScreen_Toast_title'))
      return false
    }
    const save = savingWhole(page, ({ coverage }) =>
      MiniSiteApi.editBusinessCoverage({ ...coverage, [kind]: chosen }),
    )
    if (!(await sendWritten(save, { answers: this.read }))) return false
    Toast.success(translate('ME_mybusiness_account_AccountConfig_BusinessCoverage_title_edit'))
    return true
  })
}
