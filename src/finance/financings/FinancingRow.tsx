/*
 * Shows one financing as a card whose head opens and closes its details, and offers the texts and
 * colours that go with a status. A press on the head runs `turn`, which loads the details on
 * opening; `LoadState` then passes them through `detailRow` into `InfoRows`. For a status text,
 * characters other than letters, digits and underscores become underscores in the key, so 'A-B' is
 * looked up as `paymentFinance_A_B`. Counts are joined to their words by no-break spaces, which
 * keeps them on one line.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { RotatingImage } from '@/components/display/RotatingImage'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack, textNormalGrey } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { useLargeText } from '@/components/look/useLargeText'
import { Loaded } from '@/components/page/Loaded'
import { LoadState } from '@/components/page/LoadState'
import { formFor } from '@/i18n/countOf'
import { translate } from '@/i18n/translate'
import { InfoRows } from '@/kit/record/InfoRows'
import { FINANCE_TYPE } from '../accounts/menus'
import { type DisplayItem, FinanceApi, type Financing } from '../FinanceApi'

/** Of a financing. */
export const statusText = (status?: string) =>
  status ? translate(`paymentFinance_${status.replace(/\W/g, '_')}`) : ''

/** A number stays beside what it counts. */
const unbroken = (count: number | string, key: string) =>
  `${count} ${formFor(count, translate(key)).trim()}`.replaceAll(' ', '\u00a0')

/** The other side, and for how long it was lent. */
export const termsOf = ({ charterCompanyName, duration }: Financing) =>
  [charterCompanyName, duration && unbroken(`(${duration})`, 'lang_quotation_text_days')]
    .filter(Boolean)
    .join('  ')

/**
 * Whatever is neither `OST` nor `OVD` comes out green, a missing status included.
 */
export function statusColor(status?: string) {
  if (status === FINANCE_TYPE.OST) return AppColors.baseColor
  return status === FINANCE_TYPE.OVD ? AppColors.red : AppColors.green
}

/**
 * With a `type`, the value is the text of that status, coloured by `status`, and `content` is not
 * used. Without one, `content` is shown in the usual colour. A `must` item titled 'Amount' reads
 * '* Amount'. `styles` is declared further down, which works because it is read only when a row is
 * drawn.
 */
const detailRow = ({ title, content, must, type, status }: DisplayItem) => ({
  leftText: must ? `* ${title}` : title,
  rightText: type ? statusText(type) : content,
  rightTextStyle: [styles.value, type ? { color: statusColor(status) } : undefined],
})

/** One financing; its details come each time it is opened. */
export const FinancingRow = observer(function FinancingRow({ financing }: { financing: Financing }) {
  // Each row has its own store, so several can be open at once with different details.
  const [details] = useState(() => new Loaded(FinanceApi.getFinanceDetail))
  const [isOpen, setOpen] = useState(false)
  const turn = () => {
    // `isOpen` is still the value from before the press: false means that the row is about to
    // open. Closing asks for nothing.
    if (!isOpen) void details.load(financing.id)
    setOpen(!isOpen)
  }
  const { amount, remainDays, status } = financing
  // A financing in one of these two states has its remaining days in grey instead of the highlight
  // colour.
  const isOver = status === FINANCE_TYPE.PAD || status === FINANCE_TYPE.SET
  // With large text the status goes below the amounts, where it has the full width; otherwise it
  // stands at the end of the head.
  const isLarge = useLargeText()
  // Built once and placed at one of two spots, so that both layouts show the same.
  const state = (
    <Text style={[textNormalBlack, styles.value, { color: statusColor(status) }]}>{statusText(status)}</Text>
  )
  // The remaining days are compared with undefined, not tested for truth, so 0 days are shown as
  // well.
  return (
    <View style={styles.card}>
      <Touchable aria-expanded={isOpen} style={styles.head} onPress={turn}>
        <RotatingImage source={images.icon.next} endDeg="90deg" style={styles.arrow} rotate={isOpen} />
        <View style={styles.texts}>
          <Text style={[textNormalBlack, styles.value]}>{termsOf(financing)}</Text>
          <View style={styles.amounts}>
            <Text numberOfLines={1} adjustsFontSizeToFit style={textNormalBlack}>
              {amount}
            </Text>
            {remainDays === undefined ? null : (
              <Text style={isOver ? textNormalGrey : [textNormalBlack, styles.days]}>
                {unbroken(remainDays, 'paymentFinance_days_remaining')}
              </Text>
            )}
          </View>
          {isLarge && state}
        </View>
        {!isLarge && state}
      </Touchable>
      {isOpen && (
        <View style={styles.details}>
          <LoadState store={details}>
            {(items) => <InfoRows layout="above" empty="N/A" rows={items.map(detailRow)} />}
          </LoadState>
        </View>
      )}
    </View>
  )
})

/**
 * `amounts` may wrap: the days move to a second line when they do not fit beside the amount.
 * `columnGap` parts them only while they share a line.
 */
const styles = StyleSheet.create({
  card: { borderRadius: AppDimens.space_small, backgroundColor: AppColors.white },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: AppDimens.space_min,
    padding: AppDimens.space_small,
  },
  arrow: { width: 20, height: 20 },
  texts: { flex: 1, gap: AppDimens.space_4 },
  amounts: { flexDirection: 'row', flexWrap: 'wrap', columnGap: AppDimens.space_min },
  value: { fontWeight: AppDimens.weight_600 },
  days: { color: AppColors.darkYellow },
  details: {
    padding: AppDimens.space_small,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: AppColors.line,
  },
})
