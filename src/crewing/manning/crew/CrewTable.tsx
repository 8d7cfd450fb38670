import { observer } from 'mobx-react-lite'
import { type ReactNode, useEffect } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { EMPTY_PLACEHOLDER } from '@/common/emptiness'
import { MyParseInt } from '@/common/numbers'
import { useEvent } from '@/common/useEvent'
import { ImageButton } from '@/components/buttons/ImageButton'
import { Touchable } from '@/components/buttons/Touchable'
import { NumberBox } from '@/components/inputs/NumberBox'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack, textSmallBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { useLargeText } from '@/components/look/useLargeText'
import { useEntered } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { QuantityStepper } from '@/kit/prices/QuantityStepper'
import { CrewManningApi } from '../CrewManningApi'
import { CrewTexts } from '../CrewTexts'
import type { ManningCrewRow, PaidRank } from '../records'
import { payText } from './amounts'
import { type Crew, MOST } from './Crew'
import { nationalityOf } from './nationality'
import { openNationalityPicker } from './openNationalityPicker'
import { tellNoPay } from './tellNoPay'

interface CrewTableProps {
  crew: Crew
  /** What they sail on: pay goes by it. */
  ship: Omit<PaidRank, 'rank' | 'rankId'>
  /** An agency names the pay of each rank. */
  isPriced?: boolean
  canRemove?: boolean
}

/** What a rank earns, and where it comes from: below each other with large text. */
function Terms({ pay, nationality }: Record<'pay' | 'nationality', ReactNode>) {
  const isLarge = useLargeText()
  return (
    <View style={[styles.terms, isLarge && styles.below]}>
      <View style={!isLarge && styles.pay}>{pay}</View>
      <View style={!isLarge && styles.nationality}>{nationality}</View>
    </View>
  )
}

/** A crew that can still change. */
export const CrewTable = observer(function CrewTable({ crew, ...row }: CrewTableProps) {
  const { isChanged } = crew
  const noteChange = useEvent(useEntered())
  useEffect(() => {
    if (isChanged) noteChange()
  }, [isChanged])
  if (!crew.rows.length) return null
  return (
    <View style={styles.table}>
      <View style={[styles.line, styles.head]}>
        <Text style={[styles.title, styles.number]}>{translate('Crew_Manning_Rank_No')}</Text>
        <Terms
          pay={<Text style={[styles.title, styles.atEnd]}>{translate('Crew_Manning_Monthly_Salary')}</Text>}
          nationality={
            <Text style={[styles.title, styles.atEnd]}>{translate('Crew_Manning_Nationalities')}</Text>
          }
        />
      </View>
      {crew.rows.map((each) => (
        <RankRow key={crew.keyOf(each)} {...row} crew={crew} row={each} />
      ))}
    </View>
  )
})

const RankRow = observer(function RankRow({
  crew,
  row,
  ship,
  isPriced,
  canRemove,
}: CrewTableProps & { row: ManningCrewRow }) {
  const rank = CrewTexts.rank(row.rank)
  const nationality = nationalityOf(row) || EMPTY_PLACEHOLDER
  const chooseNationality = async () => {
    const chosen = await openNationalityPicker({
      title: translate('Crew_Manning_Select_Nationalities_for').replace('{}', rank),
      load: () =>
        CrewManningApi.queryManningPacketCountryRankSalary({
          ...ship,
          rank: row.rank,
          // Agencies name the rank by its key alone.
          ...(!isPriced && { rankId: row.rankId }),
        }),
      selectedId: row.countryId,
      detailKey: 'salaryDisplay',
    })
    if (!chosen) return
    if (chosen.salary === '' && !isPriced) tellNoPay(row.rank)
    else crew.setNationality(row, chosen)
  }
  return (
    <View style={styles.row}>
      <View style={styles.line}>
        <Text style={styles.rank}>{rank}</Text>
        {canRemove && (
          <ImageButton
            icon={images.icon.delete}
            accessibilityLabel={`${translate('lang_delete')} ${rank}`}
            onPress={() => crew.remove(row)}
          />
        )}
      </View>
      <View style={styles.line}>
        <QuantityStepper
          value={row.num}
          min={0}
          max={MOST}
          respDelay={0}
          // An emptied box counts as none, rather than as what stood there before.
          onValueChange={(text) => crew.setNumber(row, Math.min(MyParseInt(text), MOST))}
        />
        <Terms
          pay={
            isPriced ? (
              <View style={styles.typed}>
                <Text style={textSmallBlack}>{translate('lang_USD')}</Text>
                <NumberBox
                  accessibilityLabel={`${rank}, ${translate('Crew_Manning_Monthly_Salary')}`}
                  value={String(row.salary)}
                  maxLength={12}
                  selectTextOnFocus
                  onChangeText={(salary) => crew.setSalary(row, salary)}
                  style={styles.input}
                />
              </View>
            ) : (
              <Text style={[styles.amount, styles.atEnd]}>{payText(row)}</Text>
            )
          }
          nationality={
            <Touchable
              accessibilityLabel={`${rank}, ${translate('Crew_Manning_Nationalities')}: ${nationality}`}
              hitSlop={8}
              onPress={() => void chooseNationality()}
              style={styles.choice}
            >
              <Text style={styles.country}>{nationality}</Text>
              <Picture source={images.icon.next} size={16} />
            </Touchable>
          }
        />
      </View>
    </View>
  )
})

const styles = StyleSheet.create({
  table: { paddingHorizontal: AppDimens.margin },
  head: { paddingVertical: AppDimens.space_min },
  title: textSmallGrey,
  row: {
    gap: AppDimens.space_min,
    paddingVertical: AppDimens.space_small,
    borderTopWidth: AppDimens.line,
    borderTopColor: AppColors.line,
  },
  line: { flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_min },
  rank: { ...textNormalBlack, flex: 1, fontWeight: AppDimens.weight_600 },
  number: { width: 118 },
  terms: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_min },
  below: { flexDirection: 'column', alignItems: 'stretch' },
  pay: { flex: 5 },
  amount: { ...textSmallBlack, fontWeight: AppDimens.weight_700 },
  typed: { flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_4 },
  input: {
    ...textSmallBlack,
    flex: 1,
    minHeight: 36,
    paddingHorizontal: AppDimens.space_6,
    textAlign: 'right',
    borderWidth: 1,
    borderColor: AppColors.border,
    borderRadius: AppDimens.space_min,
  },
  nationality: { flex: 4 },
  atEnd: { textAlign: 'right' },
  choice: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', minHeight: 36 },
  country: { ...textSmallBlack, flexShrink: 1, textAlign: 'right' },
})
