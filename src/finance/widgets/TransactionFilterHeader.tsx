import { observer } from 'mobx-react-lite'
import { type ReactNode, useState } from 'react'
import { Pressable, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native'
import { EMPTY_PLACEHOLDER } from '@/common/emptiness'
import { Touchable } from '@/components/buttons/Touchable'
import { RotatingImage } from '@/components/display/RotatingImage'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { translate } from '@/i18n/translate'
import { PAYMENT_TYPE } from '../accounts/menus'
import { DateRangeRow, type DateRangeRowProps } from './DateRangeRow'

export interface FilterOption<Value = unknown> {
  /** As it is shown. */
  key: string
  value: Value
}

interface Props<Value>
  extends Pick<
    DateRangeRowProps,
    'minDateFrom' | 'dateFrom' | 'onDateFromChange' | 'dateTo' | 'onDateToChange'
  > {
  /** The first is chosen when it opens; without any, the cash and the credit account. */
  filterData?: readonly FilterOption<Value>[]
  onAccountChange?: (value: Value) => void
  style?: StyleProp<ViewStyle>
  /** The list that it narrows. */
  children?: ReactNode
}

const accounts = (): FilterOption<number>[] => [
  { key: translate('lang_cash_account'), value: PAYMENT_TYPE.cashAccount },
  { key: translate('lang_credit_account'), value: PAYMENT_TYPE.creditAccount },
]

/** Above a list of movements: of which days, and of which account. */
export const TransactionFilterHeader = observer(function TransactionFilterHeader<Value = number>({
  filterData = accounts() as FilterOption<Value>[],
  onAccountChange,
  style,
  children,
  ...dates
}: Props<Value>) {
  const [chosen, choose] = useState(0)
  const [isOpen, setOpen] = useState(false)
  return (
    <View style={[styles.page, style]}>
      <View style={styles.head}>
        <DateRangeRow {...dates} />
        <Touchable aria-expanded={isOpen} style={styles.account} onPress={() => setOpen(!isOpen)}>
          <Text style={styles.name}>{filterData[chosen]?.key ?? EMPTY_PLACEHOLDER}</Text>
          <RotatingImage source={images.icon.arrow_down} style={styles.arrow} rotate={isOpen} />
        </Touchable>
      </View>
      <View style={styles.page}>
        {children}
        {isOpen && (
          <View style={StyleSheet.absoluteFill}>
            <Pressable
              accessibilityLabel={translate('Close')}
              style={styles.backdrop}
              onPress={() => setOpen(false)}
            />
            <View style={styles.options}>
              {filterData.map(({ key, value }, index) => (
                <Touchable
                  key={key}
                  role="radio"
                  aria-checked={index === chosen}
                  style={styles.option}
                  onPress={() => {
                    choose(index)
                    setOpen(false)
                    onAccountChange?.(value)
                  }}
                >
                  <View style={styles.mark}>
                    {index === chosen && <Picture source={images.icon.check} size={20} />}
                  </View>
                  <Text style={textNormalBlack}>{key}</Text>
                </Touchable>
              ))}
            </View>
          </View>
        )}
      </View>
    </View>
  )
}) as <Value = number>(props: Props<Value>) => ReactNode

const styles = StyleSheet.create({
  page: { flex: 1 },
  head: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: AppDimens.space_min,
    paddingHorizontal: AppDimens.margin,
    backgroundColor: AppColors.white,
  },
  account: {
    flexDirection: 'row',
    flexShrink: 1,
    alignItems: 'center',
    gap: AppDimens.space_4,
    minHeight: 44,
  },
  name: { ...textNormalBlack, flexShrink: 1 },
  arrow: { width: 20, height: 20 },
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: AppColors.black, opacity: 0.6 },
  options: { paddingHorizontal: AppDimens.margin, backgroundColor: AppColors.white },
  option: { flexDirection: 'row', alignItems: 'center', minHeight: 48 },
  mark: { width: 28 },
})
