/*
 * Keeps the ports a company delivers to, and the form that adds more of them. The form narrows
 * step by step: a new region drops the country, its ports and the ticks, and a new country drops
 * the ticks and loads its own ports. Region and country are both picked through one helper that
 * reads the rows and opens a selection.
 */
import { makeAutoObservable } from 'mobx'
import { inTurn } from '@/common/inTurn'
import { once } from '@/common/once'
import { Loaded } from '@/components/page/Loaded'
import { openSelection } from '@/components/select/openSelection'
import { Toast } from '@/core/feedback/Toast'
import { isDone, type Result } from '@/core/request/ErrorCode'
import type { Lasting } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { formInFront, sendStep, sendWritten } from '@/kit/sending/sent'
import { MiniSiteApi } from '../MiniSiteApi'
import { readOwn } from '../ownCompany'
import { CoverageApi, type CoverageCountry, type CoverageRegion } from './CoverageApi'
import { Ticks } from './Ticks'

/** The ports in which the user's company delivers. */
export class PortCoverage {
  readonly ports = new Loaded(() => readOwn(MiniSiteApi.getPortCoverage))

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  remove = inTurn(
    (id: string) => id,
    async (id) => {
      // What the step answers is not looked at. The list read afterwards shows whether the port is
      // gone.
      await sendStep(() => CoverageApi.removeCoverage(id), { thing: `port ${id}` })
      await this.ports.reload()
    },
  )
}

async function choose<Row extends object>(
  title: string,
  textTag: string,
  read: () => Promise<Result<Row[]>>,
) {
  // Taken before the request, so that a slow answer opens no selection once the user has left the
  // form.
  const page = formInFront()
  const answer = await read()
  if (!isDone(answer) || !page.isInFront()) return undefined
  // No pick, a failed read and an empty list all come out as undefined, which callers take as no
  // change.
  if (answer.data?.length) return openSelection({ title: translate(title), rows: answer.data, textTag })
  Toast.info(translate('lang_No_data'))
  return undefined
}

/** Ports of one country that join them. */
export class NewCoverage implements Lasting {
  region?: CoverageRegion = undefined
  country?: CoverageCountry = undefined
  readonly ports = new Loaded(CoverageApi.getHrbDataPortCountry)
  /**
   * The rows are derived from the loaded ports on each read, so there are none until a country's
   * ports have arrived.
   */
  readonly ticks = new Ticks(() => (this.ports.data ?? []).map(({ id, name }) => ({ key: id, name })))

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  get written() {
    const { region, country, ticks } = this
    return { region, country, ticks: ticks.written }
  }

  takeBack({ region, country, ticks }: NewCoverage['written']) {
    this.region = region
    if (country) this.setCountry(country)
    // Has to come last, since setCountry clears the ticks. They are kept by key, so they can
    // return before the ports are loaded.
    this.ticks.takeBack(ticks)
  }

  chooseRegion = once(async () => {
    const region = await choose('lang_Region', 'regionName', CoverageApi.getHrbDataRegion)
    // Picking the same region again keeps the country and the ticks.
    if (region && region.id !== this.region?.id) this.setRegion(region)
  })

  chooseCountry = once(async () => {
    const { region } = this
    if (!region) {
      Toast.info(translate('lang_please_select') + translate('lang_Region'))
      return
    }
    const read = () => CoverageApi.getHrbDataNonsanction(region.id)
    const country = await choose('lang_Country', 'countryName', read)
    // A country read for a region that has since been replaced is dropped.
    if (country && region === this.region && country.id !== this.country?.id) this.setCountry(country)
  })

  /** Answers whether they are saved. */
  save = once(async () => {
    const { region, country, ticks } = this
    const { chosen: portIds } = ticks
    if (!region || !country || !portIds.length) {
      // With a country set there is a region too, so only the ticks can be missing.
      Toast.info(translate(country ? 'Supplier_AddServiceScreen_Toast_title' : 'lang_Country_select'))
      return false
    }
    const entry = { regionId: region.id, countryCode: country.countryCode3d, portIds }
    const add = () => CoverageApi.addCoverage(entry)
    return Boolean(await sendWritten(add, { answers: 'nothing', look: ['portCoverage'] }))
  })

  private setRegion(region: CoverageRegion) {
    this.region = region
    this.country = undefined
    this.ports.clear()
    this.ticks.clear()
  }

  private setCountry(country: CoverageCountry) {
    this.country = country
    this.ticks.clear()
    void this.ports.load(country.countryCode3d)
  }
}
