import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { BottomButton } from '@/components/buttons/BottomButton'
import { CheckBox } from '@/components/inputs/CheckBox'
import { List } from '@/components/lists/List'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack, textNormalGrey } from '@/components/look/CommonStyles'
import { openSheet } from '@/components/overlay/Sheet'
import { translate } from '@/i18n/translate'
import { money } from '@/kit/prices/money'
import { CrewTexts } from '../CrewTexts'
import type { ManningCrewRow } from '../records'
import { type CrewToBe, RankChoice } from './RankChoice'

interface RankListProps {
  toBe: CrewToBe
  onChoice(rows: ManningCrewRow[]): void
}

const RankList = observer(function RankList({ toBe, onChoice }: RankListProps) {
  const [choice] = useState(() => new RankChoice(toBe))
  const { ticked } = choice
  const take = async () => {
    const rows = await choice.take()
    if (rows) onChoice(rows)
  }
  return (
    <>
      <List
        data={CrewTexts.ranks}
        extraData={ticked}
        keyExtractor={({ dicKey }) => dicKey}
        renderItem={({ item: { dicKey, display } }) => {
          const pay = choice.payOf(dicKey)
          return (
            <CheckBox
              checked={ticked.includes(dicKey)}
              accessibilityLabel={display}
              onPress={() => choice.toggle(dicKey)}
              style={styles.row}
            >
              <View style={styles.texts}>
                <Text style={styles.rank}>{display}</Text>
                {pay !== undefined && <Text style={textNormalGrey}>{money(pay)}</Text>}
              </View>
            </CheckBox>
          )
        }}
      />
      <BottomButton title={translate('Crew_Manning_Custom_OK')} onPress={take} />
    </>
  )
})

/** Answers the crew with the ranks that the user has ticked, or nothing. */
export const openRankPicker = (toBe: CrewToBe) =>
  new Promise<ManningCrewRow[] | undefined>((resolve) => {
    let rows: ManningCrewRow[] | undefined
    openSheet(
      (close) => (
        <RankList
          toBe={toBe}
          onChoice={(chosen) => {
            rows = chosen
            close()
          }}
        />
      ),
      {
        title: translate('Crew_Manning_Custom_Add_Crew'),
        top: AppDimens.MySize(80),
        onClose: () => resolve(rows),
      },
    )
  })

const styles = StyleSheet.create({
  row: { paddingHorizontal: AppDimens.space, minHeight: 52 },
  texts: { flex: 1, flexDirection: 'row', justifyContent: 'space-between', gap: AppDimens.space_min },
  rank: { ...textNormalBlack, flexShrink: 1 },
})
