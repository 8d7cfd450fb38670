import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { CheckBox } from '@/components/inputs/CheckBox'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { labelled } from '@/i18n/phrase'
import { translate } from '@/i18n/translate'
import { RecordCard } from '@/kit/lists/RecordCard'
import { ageOf, monthly, rankOnVessel } from './cvTexts'
import { fullName, type SavedCv } from './records'

interface Props {
  item: SavedCv
  checked: boolean
  onItemClick(): void
  onCheck(): void
}

/** A CV in a list of which several can be chosen. */
export const CVCheckListItem = observer(function CVCheckListItem({
  item,
  checked,
  onItemClick,
  onCheck,
}: Props) {
  const name = fullName(item) || labelled(translate('CV_ID'), item.id)
  return (
    <RecordCard
      title={name}
      end={<CheckBox kind="box" checked={checked} accessibilityLabel={name} onPress={onCheck} />}
      onPress={onItemClick}
    >
      <View style={styles.texts}>
        <Text style={textNormalBlack}>{rankOnVessel(item.rank, item.vesselType)}</Text>
        <Text style={textSmallGrey}>{item.nationality}</Text>
        <Text style={textSmallGrey}>{labelled(translate('lang_Age'), ageOf(item.dateOfBirth))}</Text>
        <Text style={textSmallGrey}>
          {labelled(translate('lang_Expected_SalaryUSD'), monthly(item.expectedSalary))}
        </Text>
      </View>
    </RecordCard>
  )
})

const styles = StyleSheet.create({ texts: { gap: AppDimens.space_4 } })
