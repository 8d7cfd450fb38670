import { makeAutoObservable, observable, runInAction } from 'mobx'
import { CheckFloat, CheckInt, MyParseFloat } from '@/common/numbers'
import { keepForOwner } from '@/core/user/userData'
import type { BunkerQuote } from './TceApi'

interface InputConfig {
  /** Translation key. */
  label: string
  type: 'int' | 'float'
  max: number
  min: number
  /** Decimals. */
  mantissa: number
  /** false: the report needs it. */
  nullable: boolean
}

const input = (label: string, max: number, mantissa: number, nullable = false): InputConfig => ({
  label,
  type: mantissa === 0 ? 'int' : 'float',
  max,
  min: 0,
  mantissa,
  nullable,
})

/** Consumption is in tonnes a day, money in US dollars. */
export const TceParamsCfg = {
  Ballast: input('TL_tce_ballast', 999.9, 1),
  Laden: input('TL_tce_laden', 999.9, 1),
  fWork: input('TL_tce_working', 999.9, 1),
  fIdle: input('TL_tce_idle', 999.9, 1),
  FOUnitPrice: input('TL_tce_price', 9_999.99, 2),
  AtSea: input('TL_tce_at_sea', 999.9, 1, true),
  dWork: input('TL_tce_working', 999.9, 1, true),
  dIdle: input('TL_tce_idle', 999.9, 1, true),
  DOUnitPrice: input('TL_tce_price', 9_999.99, 2),
  DailyHireRate: input('TL_tce_daily_hire', 9_999_999, 0),
  CargoQty: input('TL_tce_cargo', 9_999_999, 0),
  PerUnit: input('TL_tce_per_unit', 99_999.99, 2),
  OtherCost: input('TL_tce_other_cost', 99_999_999.99, 2, true),
  TotalCommissionPer: input('TL_tce_commission', 100, 2, true),
}

export type TceKeyword = keyof typeof TceParamsCfg

export class TceInput {
  value = ''
  /** What is wrong with the text typed last. */
  error?: string = undefined

  constructor(private config: InputConfig) {
    makeAutoObservable<this, 'config'>(this, { config: false }, { autoBind: true })
  }

  get hasErr() {
    return this.error !== undefined
  }

  type(text: string) {
    const { type, max, min, mantissa, nullable } = this.config
    const check =
      type === 'int' ? CheckInt(text, max, min, nullable) : CheckFloat(text, max, min, mantissa, nullable)
    this.value = text
    this.error = check.errMsg ?? undefined
  }

  clear() {
    this.value = ''
    this.error = undefined
  }
}

export interface PortCall {
  /** Of the leg that leaves the port; whatever is not "Laden" sails in ballast. */
  LegType?: 'Laden' | 'Ballast'
  /** Of the same leg. */
  VoyageDays?: number
  PortDaysWork: number
  PortDaysIdle: number
}

const keywords = Object.keys(TceParamsCfg) as TceKeyword[]

/** The voyage that all tabs of the calculator work on. What was typed stays for the next visit. */
export const TceParams = observable(
  {
    ...(Object.fromEntries(
      keywords.map((keyword) => [keyword, new TceInput(TceParamsCfg[keyword])]),
    ) as Record<TceKeyword, TceInput>),
    PortDtls: [] as PortCall[],
  },
  { PortDtls: observable.ref },
)

keepForOwner(() => {
  for (const keyword of keywords) TceParams[keyword].clear()
})

const hasErr = (keyword: TceKeyword) => TceParams[keyword].hasErr
const isUnfinished = (keyword: TceKeyword) =>
  hasErr(keyword) || (!TceParamsCfg[keyword].nullable && !TceParams[keyword].value)

const BUNKERS: TceKeyword[] = [
  ...(['Ballast', 'Laden', 'fWork', 'fIdle', 'FOUnitPrice'] as const),
  ...(['AtSea', 'dWork', 'dIdle', 'DOUnitPrice'] as const),
]
/** On one tab, and all others on the next. */
const WITH_HIRE: TceKeyword[] = [...BUNKERS, 'DailyHireRate']
export const TceBunkerHasError = () => BUNKERS.some(hasErr)

// What the report still waits for.
export const TceLacksPorts = () => TceParams.PortDtls.length < 2
export const TceLacksBunkers = () => WITH_HIRE.some(isUnfinished)
export const TceHasError = () => TceLacksPorts() || keywords.some(isUnfinished)

/** Checks what one tab asks for as if it had just been typed, so that each input says what it lacks. */
export function TceMarkMissing(tab: 'bunkers' | 'freight') {
  for (const keyword of keywords)
    if (WITH_HIRE.includes(keyword) === (tab === 'bunkers')) TceParams[keyword].type(TceParams[keyword].value)
}

/** What the server makes the report from. */
export const TceBean = (params: typeof TceParams) => ({
  ...Object.fromEntries(keywords.map((keyword) => [keyword, MyParseFloat(params[keyword].value)])),
  PortDtls: params.PortDtls,
})

/** By the type or the grade of a price. */
const CELLS = [
  { keyword: 'FOUnitPrice', fuel: /FO/ },
  { keyword: 'DOUnitPrice', fuel: /\bDO\b|MGO|MDO/ },
] as const

/** Today's prices stand in for those that nobody has typed, where it is sure which fuel they are for. */
export function TceParseBunkerList(quotes: readonly BunkerQuote[]) {
  runInAction(() => {
    for (const { keyword, fuel } of CELLS) {
      const meant = quotes.filter(({ type = '', grade = '' }) => fuel.test(`${type} ${grade}`))
      const prices = new Set(meant.flatMap(({ price }) => price || []))
      const [price] = prices
      if (prices.size === 1 && !TceParams[keyword].value) TceParams[keyword].type(String(price))
    }
  })
}
