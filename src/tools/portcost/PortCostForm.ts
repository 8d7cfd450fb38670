import { makeAutoObservable } from 'mobx'
import { DISPLAY_DATE, format, newDate } from '@/common/dates'
import { once } from '@/common/once'
import { Check, type Fault } from '@/components/forms/Check'
import { ShowMessage } from '@/core/feedback/alerts'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { phrase } from '@/i18n/phrase'
import { transLanguageFromKeywork, translate } from '@/i18n/translate'
import type { PortCostCalculatorStore, PortCostVessel } from './PortCostCalculatorStore'
import { PortCostCurrencyStore } from './PortCostCurrencyStore'
import type { PortCostWidget } from './portCostFields'

const PORT_STAY = 'portStay'
const DAY = 24 * 60 * 60 * 1000

/** How dates and times are kept, on the phone's own clock, and how the service reads them. */
const MOMENTS = {
  date: {
    kept: DISPLAY_DATE,
    read: (day: string) => newDate(day),
    sent: (day: string) => day.split('-').reverse().join(''),
  },
  time: {
    kept: 'HH:mm',
    read: (time: string) => new Date(`2000-01-01T${time}`),
    sent: (time: string) => time.replace(':', ''),
  },
}
type Moment = PortCostWidget & { type: keyof typeof MOMENTS }
export const isMoment = (widget: PortCostWidget): widget is Moment => widget.type in MOMENTS

/** Words from here to there, as "must be from 1 to 100". An end may be open. */
const range = (text: string, [min, max]: [number, number]) =>
  Number.isNaN(max) ? `${translate(text)} ${min}` : `${translate(text)} ${min || 0} ${translate('to')} ${max}`

/** What the user enters for a port call. What a port does not ask for waits, and is not sent. */
export class PortCostForm {
  private typed = new Map<string, string>()
  private touched = new Set<string>()
  private isSubmitted = false

  readonly check = new Check(
    () => this.firstFault,
    (message) => ShowMessage(message),
  )

  constructor(readonly store: PortCostCalculatorStore) {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  get widgets() {
    const { fixedData, formData } = this.store.fields
    return [...fixedData.flat(), ...formData]
  }

  optionsOf({ list }: PortCostWidget) {
    if (Array.isArray(list)) return list
    const linked = this.widgets.find(({ name }) => name === list.linkName)
    return list.options[linked ? this.read(linked) : ''] ?? []
  }

  read(widget: PortCostWidget): string {
    const value = this.typed.get(widget.name) ?? ''
    if (widget.name === PORT_STAY) return this.reckonedStay ?? value
    if (widget.type !== 'list') return value
    const options = this.optionsOf(widget)
    if (options.includes(value)) return value
    return widget.name === 'typeOfVessel' ? (options[0] ?? '') : ''
  }

  /** Days that the cargo takes, or those between the two dates that the port asks for. */
  private get reckonedStay() {
    return this.cargoStay ?? this.stayBetween
  }

  private get stayBetween() {
    const valuesOf = (type: keyof typeof MOMENTS) =>
      this.widgets.filter((widget) => widget.type === type).map(this.read)
    const [from, to] = valuesOf('date')
    const [start, end] = valuesOf('time')
    if (!from || !to) return undefined
    const moment = (day: string, time = '') => Date.parse(`${day}T${time || '00:00'}Z`)
    return String(Math.round((100 * (moment(to, end) - moment(from, start))) / DAY) / 100)
  }

  /** Where the port asks for the quantity and the rate of handling. */
  private get cargoStay() {
    const [quantity, rate] = ['cargoQuantity', 'handlingRate'].map((name) =>
      this.widgets.some((widget) => widget.name === name) ? Number(this.typed.get(name)) : 0,
    )
    return quantity && rate ? String(Math.ceil((10 * quantity) / rate) / 10) : undefined
  }

  /** What follows from other fields cannot be typed. */
  isDisabled({ name, disable }: PortCostWidget) {
    return disable || (name === PORT_STAY && this.reckonedStay !== undefined)
  }

  momentOf(widget: Moment) {
    const kept = this.read(widget)
    return kept ? MOMENTS[widget.type].read(kept) : undefined
  }

  setMoment({ name, type }: Moment, moment: Date) {
    this.set(name, format(moment, MOMENTS[type].kept))
  }

  set(name: string, value: string) {
    this.typed.set(name, value)
    this.touched.add(name)
    if (name === 'typeOfVessel') this.typed.delete('cargoType')
  }

  /** What is not known of this vessel must not stay from the one before. */
  takeVessel({ name: vesselName, ...particulars }: PortCostVessel) {
    const known: Record<string, string | number | null | undefined> = { ...particulars, vesselName }
    for (const { name } of this.widgets) if (name in known) this.set(name, String(known[name] ?? ''))
  }

  clear() {
    this.typed.clear()
    this.touched.clear()
    this.isSubmitted = false
  }

  private missing(widget: PortCostWidget) {
    return widget.required && !this.read(widget).trim()
  }

  /** What is wrong with the value, apart from its lack. */
  private outOfRange(widget: PortCostWidget) {
    const value = this.read(widget)
    if (!value || !widget.validate || isMoment(widget)) return undefined
    const [min, max] = widget.validate
    const size = widget.type === 'number' ? Number(value) : value.length
    // An open end is no number, and no value is beyond it.
    if (!(size < min || size > max)) return undefined
    return range(widget.type === 'number' ? 'limit_is' : 'length_is', widget.validate)
  }

  /** Whoever leaves before the arrival. */
  private tooShort({ name }: PortCostWidget) {
    const stay = name === PORT_STAY ? Number(this.reckonedStay) : 0
    if (!(stay < 0)) return undefined
    return translate(stay <= -1 ? 'portcal_validation_date' : 'portcal_validation_time')
  }

  private faultOf(widget: PortCostWidget) {
    const tooShort = this.tooShort(widget)
    if (tooShort) return tooShort
    const fault = this.missing(widget) ? translate('IS_REQUIRED') : this.outOfRange(widget)
    return fault && phrase(transLanguageFromKeywork(widget.label), fault)
  }

  /** From the first key on, and of all fields once the form was to be sent. */
  errorOf(widget: PortCostWidget) {
    return this.isSubmitted || this.touched.has(widget.name) ? this.faultOf(widget) : undefined
  }

  /** What is missing goes before what is wrong. */
  private get firstFault(): Fault | undefined {
    const pleaseFill = (at: string, label: string) => ({
      at,
      message: phrase(translate('Please_fill_in'), transLanguageFromKeywork(label)),
    })
    if (!this.store.selectedCountry) return pleaseFill('country', 'lang_Country')
    if (!this.store.selectedPort) return pleaseFill('port', 'lang_Port')
    const missing = this.widgets.find(this.missing)
    if (missing) return pleaseFill(missing.name, missing.label)
    const wrong = this.widgets.find(this.tooShort) ?? this.widgets.find(this.outOfRange)
    return wrong && { at: wrong.name, message: this.faultOf(wrong) ?? '' }
  }

  get request() {
    const { selectedCountry, selectedPort } = this.store
    const { countryCode, rate } = PortCostCurrencyStore.countryCurrency
    const values = this.widgets.map((widget) => {
      const value = this.read(widget)
      return [widget.name, isMoment(widget) ? MOMENTS[widget.type].sent(value) : value] as const
    })
    return {
      ...Object.fromEntries(values.filter(([, value]) => value)),
      country: selectedCountry?.code,
      port: selectedPort?.name,
      // That of the country before would be wrong.
      ...(countryCode === selectedCountry?.code && { rateOfExchangeLocalAgencyUsd: String(rate) }),
    }
  }

  submit = once(async (navigation: Pick<ScreenNavigation, 'navigate' | 'isFocused'>) => {
    this.markAll()
    if (this.check.passes()) await this.store.calculate(this.request, navigation)
  })

  private markAll() {
    this.isSubmitted = true
  }
}
