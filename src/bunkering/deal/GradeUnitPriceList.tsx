import { observer } from 'mobx-react-lite'
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { translate } from '@/i18n/translate'
import type { GradeLine } from '../records'

interface GradeUnitPriceListProps {
  productList: readonly GradeLine[]
  style?: StyleProp<ViewStyle>
}

/** What a tonne of each grade costs, two grades a line. */
export const GradeUnitPriceList = observer(function GradeUnitPriceList({
  productList,
  style,
}: GradeUnitPriceListProps) {
  const priceOf = ({ unitPrice }: GradeLine) =>
    unitPrice ? `${translate('lang_companydetails_Unit_label')}${unitPrice}` : '- -'
  return (
    <View style={[styles.list, style]}>
      {productList.map((line, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a grade may stand there twice
        <View key={index} style={styles.half}>
          {line.grade ? (
            <>
              <Text style={textSmallGrey}>{`${line.grade}:`}</Text>
              <Text style={textNormalBlack}>{priceOf(line)}</Text>
              <Text style={textSmallGrey}>/PMT</Text>
            </>
          ) : null}
        </View>
      ))}
    </View>
  )
})

const styles = StyleSheet.create({
  list: { flexDirection: 'row', flexWrap: 'wrap', rowGap: AppDimens.space_min },
  half: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'baseline',
    width: '50%',
    gap: AppDimens.space_4,
  },
})
