/*
 * Edits one line for a form, either a fuel with its quantities or a crew rank with its vacancies
 * and contract months, on the same three rows. FuelRankStore holds the typed text and the rules,
 * while the screen picks the labels, the way a grade is chosen and which rows are marked as
 * required. Confirm runs the check of the store first, and only when it passes does handBack give
 * the line to the caller and leave.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { FieldRow } from '@/components/inputs/FieldRow'
import { openWheels } from '@/components/inputs/wheels'
import { openSelection } from '@/components/select/openSelection'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { useAskToLeave } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { valued } from '@/kit/fields/requestFields'
import { Spot } from '@/kit/form/Spot'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { handBack } from '../handBack'
import { type FuelRankLine, FuelRankStore } from './FuelRankStore'
import { CrewRank } from './options'

export interface FuelRankParams {
  /** 0, as without it: a fuel. Otherwise a crew rank. */
  alterFuel?: number
  /** The line to change. */
  preValue?: Partial<FuelRankLine> | null
  /**
   * Gets numbers, not the typed text. A fuel with only a least quantity comes with both filled:
   * 500 alone gives min 500 and max 500.
   */
  naviCbfun?(line: FuelRankLine): void
}

const Grades = valued([
  'HSFO180 - RME ISO8217:2005',
  'HSFO180 - RME ISO8217:2010',
  'HSFO380 - RMG ISO8217:2005',
  'HSFO380 - RMG ISO8217:2010',
  'HSFO500 - RMK ISO8217:2005',
  'HSFO500 - RMK ISO8217:2010',
  'MGO - DMA ISO8217:2005',
  'MGO - DMA ISO8217:2010',
  'LSMGO - DMA ISO8217:2005',
  'LSMGO - DMA ISO8217:2010',
  'LSRMG380 - RMG ISO8217:2005',
  'LSRMG380 - RMG ISO8217:2010',
])

const FUEL = {
  title: 'createrfq_common_add_fule',
  grade: ['BU_quoting_details_grad', 'createrfq_common_select_grade'],
  min: 'rfq_bunkering_fueldetails_mini',
  max: 'rfq_bunker_form_text_max',
} as const

/**
 * For crew, min is the number of persons and max the months of the contract. They are no range, so
 * 20 persons for 6 months is a valid line.
 */
const CREW = {
  title: 'createrfq_crewing_rankonneed_crewrankonneed',
  grade: ['manningagency_rank', 'createrfq_common_select_rank'],
  min: 'createrfq_common_no_persion',
  max: 'createrfq_common_length_of_contract2',
} as const

const ranks = CrewRank.map((label) => ({ label }))

/** Writes a line of fuel, or of crew, for the form that has opened it. */
export default observer(function FuelRankAlterScreen({ navigation, route }: ScreenProps<FuelRankParams>) {
  const { alterFuel = 0, preValue, naviCbfun } = route.params
  // Made once per mount, so a render keeps what was typed, and a later change of the params does
  // not reach the store.
  const [store] = useState(() => new FuelRankStore(alterFuel === 0, preValue))
  const { isFuel, check } = store
  useAskToLeave()
  const texts = isFuel ? FUEL : CREW
  const enter = (key: string) => translate('createrfq_common_enter') + translate(key)

  const chooseFuel = async () => {
    const title = translate(texts.grade[0])
    // Values go in and come out as one entry per wheel, hence the list around a single grade.
    // Without an answer the empty list leaves grade undefined, and the earlier choice stays.
    const [grade] = (await openWheels({ data: Grades, daValKey: 'label', value: [store.grade], title })) ?? []
    if (grade) store.set('grade', String(grade))
  }
  const chooseRank = async () => {
    const title = translate('createrfq_common_cre_rank')
    const rank = await openSelection({ title, rows: ranks, textTag: 'label' })
    if (rank) store.set('grade', rank.label)
  }
  const amount = (key: 'min' | 'max') => ({
    value: store[key],
    decimals: 0,
    // Kept as text and parsed only in the line of the store, so an emptied field counts as missing
    // and not as 0.
    onChangeText: (text: string) => store.set(key, text),
  })
  const row = { layout: 'above', frame: 'line' } as const
  return (
    <RecordPage
      title={translate(texts.title)}
      navigation={navigation}
      check={check}
      rightText={translate('lang_Confirm')}
      onRightPress={() => check.passes() && handBack(navigation, () => naviCbfun?.(store.line))}
    >
      <Section>
        <Spot at="grade">
          <FieldRow
            {...row}
            label={translate(texts.grade[0])}
            required
            placeholder={translate(texts.grade[1])}
            value={store.grade}
            end={isFuel ? 'down' : 'next'}
            onPress={() => (isFuel ? void chooseFuel() : chooseRank())}
          />
        </Spot>
        <Spot at="min">
          <FieldRow
            {...row}
            label={`${translate(texts.min)}${isFuel ? ' ( >= 10 )' : ''}`}
            required
            placeholder={enter(texts.min)}
            input={amount('min')}
          />
        </Spot>
        <Spot at="max">
          <FieldRow
            {...row}
            label={translate(texts.max)}
            required={!isFuel}
            placeholder={isFuel ? enter(texts.max) : translate('createrfq_common_length_of_contract_holder')}
            input={amount('max')}
          />
        </Spot>
      </Section>
    </RecordPage>
  )
})
