import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'
import { FieldRow } from '@/components/inputs/FieldRow'
import { AppDimens } from '@/components/look/AppDimens'
import { openSelection } from '@/components/select/openSelection'
import { translate } from '@/i18n/translate'
import { ChoiceChips } from '@/kit/form/ChoiceChips'
import { Spot } from '@/kit/form/Spot'
import { Section } from '@/kit/page/Section'
import { findRank } from './findRank'
import type { PanamaFormStore } from './PanamaFormStore'
import { crewRankData } from './tables'

interface YesNoProps {
  question: string
  isYes: boolean
  onAnswer(isYes: boolean): void
}

const YesNo = observer(function YesNo({ question, isYes, onAnswer }: YesNoProps) {
  return (
    <ChoiceChips
      required
      title={translate(question)}
      chips={[
        { id: 'YES', name: translate('MS_yes'), isChosen: isYes },
        { id: 'NO', name: translate('MS_no'), isChosen: !isYes },
      ]}
      onPress={(id) => onAnswer(id === 'YES')}
    />
  )
})

/** For whom it is, and on what kind of ship. That decides which endorsements there are. */
export const SeafarerFields = observer(function SeafarerFields({ form }: { form: PanamaFormStore }) {
  const { crewName, crewRank, isTanker, isIndian } = form
  const chooseRank = async () => {
    const rows = crewRankData.map(({ rankId, rank }) => ({ rankId, name: translate(rank) }))
    const chosen = await openSelection({ title: translate('MS_Crew_Rank'), rows, textTag: 'name' })
    if (chosen) form.setCrewRank(chosen.rankId)
  }
  return (
    <Section>
      <Spot at="crewName">
        <FieldRow
          required
          layout="above"
          frame="line"
          label={translate('MS_Crew_Name')}
          placeholder={translate('HM_tool_valuator_form_enter')}
          input={{ value: crewName, onChangeText: form.setCrewName }}
        />
      </Spot>
      <Spot at="crewRank">
        <FieldRow
          required
          layout="above"
          frame="line"
          label={translate('MS_Crew_Rank')}
          placeholder={translate('CH_Select')}
          value={findRank(crewRank)}
          onPress={() => void chooseRank()}
        />
      </Spot>
      <View style={styles.questions}>
        <YesNo question="MS_Vessel_type" isYes={isTanker} onAnswer={form.setTanker} />
        <YesNo question="MS_Crew_nationality" isYes={isIndian} onAnswer={form.setIndian} />
      </View>
    </Section>
  )
})

const styles = StyleSheet.create({ questions: { paddingBottom: AppDimens.margin } })
