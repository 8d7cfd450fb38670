import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { BottomButton } from '@/components/buttons/BottomButton'
import { CheckBox } from '@/components/inputs/CheckBox'
import { List } from '@/components/lists/List'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack, textNormalGrey } from '@/components/look/CommonStyles'
import { openSheet } from '@/components/overlay/Sheet'
import { Loaded } from '@/components/page/Loaded'
import { LoadState } from '@/components/page/LoadState'
import { translate } from '@/i18n/translate'
import { money } from '@/kit/prices/money'
import { CrewManningApi } from '../CrewManningApi'
import { CrewTexts } from '../CrewTexts'
import type { ManningCrewRow, RankPay } from '../records'

interface RankPickerProps {
  vesselType: string
  countryId: string
  /** The ranks that are there already. */
  chosen: readonly string[]
}

const RankList = observer(function RankList({
  vesselType,
  countryId,
  chosen,
  onChoice,
}: RankPickerProps & { onChoice(rows: ManningCrewRow[]): void }) {
  const [nationalities] = useState(() => new Loaded(CrewManningApi.queryManningPacketCountrySalary))
  const [ticked, setTicked] = useState(chosen)
  useEffect(() => void nationalities.load({ vesselType }), [nationalities, vesselType])
  const toggle = (rank: string) =>
    setTicked(ticked.includes(rank) ? ticked.filter((other) => other !== rank) : [...ticked, rank])

  return (
    <LoadState store={nationalities}>
      {(rows) => {
        const country = rows.find(({ id }) => id === countryId)
        const toRow = (pay: RankPay): ManningCrewRow => ({
          ...pay,
          num: 1,
          countryId,
          country_name: country?.name,
          country_name_ch: country?.nameZh,
        })
        const ranks = country?.rankSalaryList ?? []
        return (
          <>
            <List
              data={ranks}
              extraData={ticked}
              keyExtractor={({ rank }) => rank}
              renderItem={({ item: { rank, salary } }) => (
                <CheckBox
                  checked={ticked.includes(rank)}
                  accessibilityLabel={CrewTexts.rank(rank)}
                  onPress={() => toggle(rank)}
                  style={styles.row}
                >
                  <View style={styles.texts}>
                    <Text style={styles.rank}>{CrewTexts.rank(rank)}</Text>
                    <Text style={textNormalGrey}>{money(salary)}</Text>
                  </View>
                </CheckBox>
              )}
            />
            <BottomButton
              title={translate('Crew_Manning_Custom_OK')}
              onPress={() => onChoice(ranks.filter(({ rank }) => ticked.includes(rank)).map(toRow))}
            />
          </>
        )
      }}
    </LoadState>
  )
})

/** Answers a row for each rank that the user ticks, or nothing. */
export const openRankPicker = (picker: RankPickerProps) =>
  new Promise<ManningCrewRow[] | undefined>((resolve) => {
    let rows: ManningCrewRow[] | undefined
    openSheet(
      (close) => (
        <RankList
          {...picker}
          onChoice={(ticked) => {
            rows = ticked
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
