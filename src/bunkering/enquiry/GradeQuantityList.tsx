import { observer } from 'mobx-react-lite'
import { useEffect, useRef } from 'react'
import { type ScrollView, StyleSheet, Text, View } from 'react-native'
import { ImageButton } from '@/components/buttons/ImageButton'
import { NumberBox } from '@/components/inputs/NumberBox'
import { SwipeableRow } from '@/components/lists/SwipeableRow'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, MySize } from '@/components/look/AppDimens'
import { textNormalBlack, textNormalGrey } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { openChoice } from '@/components/overlay/openChoice'
import { UsageReporter } from '@/core/reports/UsageReporter'
import { translate } from '@/i18n/translate'
import { LineRows } from '@/kit/form/LineRows'
import { Spot } from '@/kit/form/Spot'
import { formInFront } from '@/kit/sending/sent'
import { bunkeringPricesStore } from '../prices/PortPricesStore'
import { type GradeRow, spotOf } from './grades'
import type { SendingBunkeringEnquiryStore } from './SendingBunkeringEnquiryStore'

interface Props {
  formStore: SendingBunkeringEnquiryStore
}

const Row = observer(function Row({ row, formStore: store }: Props & { row: GradeRow }) {
  const view = useRef<ScrollView>(null)
  const [minimum, maximum] = [translate('BU_minimum'), translate('BU_maximum')]
  const isLast = store.productList.length === 1
  const remove = () => {
    UsageReporter.bunkeringHomeData.isDeleteGrade = true
    store.deleteGrade(row)
  }
  const close = () => view.current?.scrollTo({ x: 0 })
  return (
    <SwipeableRow ref={view} scrollEnabled={!isLast} buttons={[{ onPress: remove }]}>
      <View style={styles.row}>
        <ImageButton
          accessibilityLabel={`${translate('lang_delete')} ${row.grade}`}
          icon={images.icon.icon_delete}
          disabled={isLast}
          disabledTouch={false}
          onPress={() => view.current?.scrollToEnd()}
        />
        <Text style={styles.grade}>{row.grade}</Text>
        <NumberBox
          style={styles.box}
          accessibilityLabel={`${minimum} ${row.grade}`}
          placeholder={minimum}
          value={row.minQty}
          onFocus={close}
          onChangeText={(text) => store.onMinimumQuantityChange(text, row)}
          onBlur={() => store.onMinimumQuantityBlur(row)}
        />
        <Text style={textNormalGrey}>–</Text>
        <NumberBox
          style={styles.box}
          accessibilityLabel={`${maximum} ${row.grade}`}
          placeholder={maximum}
          value={row.maxQty}
          onFocus={close}
          onChangeText={(text) => store.onMaximumQuantityChange(text, row)}
          onBlur={() => store.onMaximumQuantityBlur(row)}
        />
        <Text style={textNormalGrey}>{translate('CH_quantity_mt')}</Text>
      </View>
    </SwipeableRow>
  )
})

/** The grades of an enquiry with their quantities. The last one stays. */
export const GradeQuantityList = observer(function GradeQuantityList({ formStore: store }: Props) {
  useEffect(() => void bunkeringPricesStore.getAllGrade(), [])
  const isThere = (grade: string) => store.productList.some((row) => row.grade === grade)
  const findAvailable = () => bunkeringPricesStore.allGrade.filter((grade) => !isThere(grade))
  const mayAdd = !bunkeringPricesStore.grades.hasLoaded || findAvailable().length > 0
  const add = async () => {
    const form = formInFront()
    // Where they have not come by themselves, its user sees that they are asked for, and reads why that fails.
    await bunkeringPricesStore.getAllGrade({})
    const available = findAvailable()
    if (available.length === 0 || !form.isInFront()) return
    const options = [...available, translate('lang_Cancelled')]
    const chosen = await openChoice({ options, cancel: available.length })
    if (chosen === undefined) return
    UsageReporter.bunkeringHomeData.isAddGrade = true
    const grade = available[chosen]
    if (grade) store.addGrade(grade)
  }
  return (
    <Spot at="grades">
      <LineRows
        lines={store.productList}
        addText={translate('BU_button_add_grade')}
        onAdd={mayAdd ? () => void add() : undefined}
      >
        {(row) => (
          <Spot at={spotOf(row)}>
            <Row row={row} formStore={store} />
          </Spot>
        )}
      </LineRows>
    </Spot>
  )
})

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: AppDimens.space_min,
    minHeight: 56,
    paddingHorizontal: AppDimens.margin,
    backgroundColor: AppColors.white,
  },
  grade: { ...textNormalBlack, width: MySize(64), fontWeight: AppDimens.weight_600 },
  box: {
    ...textNormalBlack,
    flex: 1,
    minWidth: 0,
    minHeight: 40,
    paddingHorizontal: AppDimens.space_min,
    borderWidth: 1,
    borderColor: AppColors.border,
    borderRadius: AppDimens.space_min,
  },
})
