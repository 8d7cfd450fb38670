import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { ScrollView, StyleSheet } from 'react-native'
import { CheckBox } from '@/components/inputs/CheckBox'
import { AppDimens } from '@/components/look/AppDimens'
import { Sheet } from '@/components/overlay/Sheet'
import { translate } from '@/i18n/translate'
import { bunkeringPricesStore } from './PortPricesStore'

/** Chooses the columns of the price board. */
export const GradeSheet = observer(function GradeSheet() {
  const { gradeModalVisible, gradeSelection, closeModal } = bunkeringPricesStore
  useEffect(() => closeModal, [])
  return (
    <Sheet visible={gradeModalVisible} title={translate('BU_Select_Bunker_Grade')} onClose={closeModal}>
      <Grades selection={gradeSelection} />
    </Sheet>
  )
})

const Grades = observer(function Grades({
  selection,
}: {
  selection: typeof bunkeringPricesStore.gradeSelection
}) {
  return (
    <ScrollView alwaysBounceVertical={false}>
      {[...selection.selectedGrades].map(([grade, isSelected]) => (
        <CheckBox
          key={grade}
          label={grade}
          checked={isSelected}
          atEnd
          style={styles.row}
          labelStyle={styles.label}
          onPress={() => selection.toggle(grade)}
        />
      ))}
    </ScrollView>
  )
})

const styles = StyleSheet.create({
  row: { minHeight: 48, paddingHorizontal: AppDimens.margin },
  label: { flex: 1 },
})
