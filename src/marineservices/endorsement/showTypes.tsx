import { observer } from 'mobx-react-lite'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, MySize } from '@/components/look/AppDimens'
import { cardTitle, textNormalGrey } from '@/components/look/CommonStyles'
import { openSheet } from '@/components/overlay/Sheet'
import { translate } from '@/i18n/translate'
import { documentsFor, endorsementTypes } from './tables'

const TypeNotes = observer(function TypeNotes({ typeIds }: { typeIds: readonly string[] }) {
  const shown = endorsementTypes.filter(({ typeId }) => typeIds.includes(typeId))
  return (
    <ScrollView contentContainerStyle={styles.notes}>
      {shown.map(({ typeId, type, yellowText }) => (
        <View key={typeId} style={styles.note}>
          <Text accessibilityRole="header" style={cardTitle}>
            {translate(type)}
          </Text>
          <Text style={styles.who}>{`* ${translate(yellowText)}`}</Text>
          <Text style={styles.papers}>
            {documentsFor([typeId])
              .map(({ title }) => `· ${translate(title)}`)
              .join('\n')}
          </Text>
        </View>
      ))}
    </ScrollView>
  )
})

/** Who needs an endorsement, and with which papers. Without an id it tells of all. */
export const showTypes = (typeId?: string) =>
  openSheet(() => <TypeNotes typeIds={typeId ? [typeId] : endorsementTypes.map((type) => type.typeId)} />, {
    title: translate('MS_Endorsement_Type'),
    top: typeId ? undefined : MySize(120),
  })

const styles = StyleSheet.create({
  notes: { gap: AppDimens.space_huge, padding: AppDimens.space },
  note: { gap: AppDimens.space_4 },
  who: { ...textNormalGrey, color: AppColors.noteColor },
  papers: { ...textNormalGrey, lineHeight: 22 },
})
