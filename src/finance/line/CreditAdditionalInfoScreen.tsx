import { observer } from 'mobx-react-lite'
import { isNumber } from '@/common/numbers'
import { ActionBar } from '@/components/buttons/ActionBar'
import { missing } from '@/components/forms/Check'
import { FieldRow } from '@/components/inputs/FieldRow'
import { Toast } from '@/core/feedback/Toast'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { useSharedForm } from '@/core/user/SharedForm'
import { translate } from '@/i18n/translate'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { HorizentalSteps } from '@/kit/record/Steps'
import type { CompanyFigure } from './EnquiryForm'
import { enquiry, LedraStore } from './LedraStore'
import { ENQUIRY_STEPS } from './steps'

const FLEET: [CompanyFigure, label: string][] = [
  ['vessels', 'CD_number_of_vessels'],
  ['totalCapacity', 'CD_total_capacity'],
]
/** In US dollars. */
const MONEY: [CompanyFigure, label: string][] = [
  ['currentAsset', 'CD_current_assets'],
  ['totalAsset', 'CD_total_assets'],
  ['currentLiability', 'CD_current_liabilities'],
  ['totalLiability', 'CD_total_liabilities'],
  ['lastYearRevenue', 'CD_last_year_revenue'],
  ['lastYearProfit', 'CD_last_year_profit'],
]

interface FigureRowProps {
  name: CompanyFigure
  label: string
  decimals: number
}

const FigureRow = observer(function FigureRow({ name, label, decimals }: FigureRowProps) {
  const { figures, onFigureChange } = LedraStore.form
  return (
    <FieldRow
      label={label}
      required
      frame="line"
      placeholder={translate('HM_tool_valuator_form_enter')}
      input={{
        value: figures[name],
        onChangeText: (text) => onFigureChange(name, text),
        decimals,
        // A year can end with a loss.
        signed: name === 'lastYearProfit',
      }}
    />
  )
})

/** Tells the first that is missing. */
function tellMissing() {
  const { figures, checkContact } = LedraStore.form
  const lack = [...FLEET, ...MONEY].find(([name]) => !isNumber(figures[name]))
  if (lack) Toast.info(missing(...lack).message)
  else checkContact()
}

/** The second step: figures on which the limit rests. */
export default observer(function CreditAdditionalInfoScreen({ navigation }: ScreenProps) {
  const form = useSharedForm(enquiry)
  return (
    <RecordPage
      title={translate('CD_title_ledra')}
      navigation={navigation}
      foot={
        <ActionBar
          actions={[
            {
              title: translate('lang_submit'),
              disabled: !form.isAdditionalInfoValid,
              whyNot: tellMissing,
              onPress: LedraStore.getCreditLimitByAdditionalInfo,
            },
          ]}
        />
      }
    >
      <Section padded>
        <HorizentalSteps current={1} titles={ENQUIRY_STEPS} />
      </Section>
      <Section>
        {FLEET.map(([name, label]) => (
          <FigureRow key={name} name={name} label={translate(label)} decimals={0} />
        ))}
      </Section>
      <Section>
        {MONEY.map(([name, label]) => (
          <FigureRow key={name} name={name} label={`${translate(label)} (USD)`} decimals={2} />
        ))}
      </Section>
    </RecordPage>
  )
})
