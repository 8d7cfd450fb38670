import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { formatCurrency } from '@/common/numbers'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textMiddleBlack, textNormalGrey } from '@/components/look/CommonStyles'
import { Loaded } from '@/components/page/Loaded'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { transLanguageFromKeywork, translate } from '@/i18n/translate'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { onOpen, useRefresh } from '@/kit/page/useRefresh'
import { InfoRows } from '@/kit/record/InfoRows'
import type { Valuation } from './VVStore'
import { valueRange } from './valueRange'

const Amount = ({ label, amount }: { label: string; amount?: number }) => (
  <View style={styles.line}>
    <Text style={textNormalGrey}>{label}</Text>
    <Text numberOfLines={1} adjustsFontSizeToFit style={styles.amount}>
      ${formatCurrency(amount)}
    </Text>
  </View>
)

/** From what a buyer would offer to what a seller would ask. */
export default observer(function VesselValuationResultScreen({ navigation, route }: ScreenProps<Valuation>) {
  const { valued, particulars } = route.params
  const [range] = useState(() => new Loaded(() => valueRange(valued)))
  useRefresh(range.load, onOpen)
  return (
    <RecordPage title={translate('vessel_valuation_range')} navigation={navigation} store={range}>
      {({ min, max }) => (
        <>
          <Section title={translate('valuation_range')} padded>
            <Amount label={translate('HM_tool_valuator_result_text_from')} amount={min} />
            <Amount label={translate('HM_tool_valuator_result_text_to')} amount={max} />
          </Section>
          <Section padded>
            <InfoRows
              hiddenColon
              rows={particulars.map(({ label, des }) => ({
                leftText: transLanguageFromKeywork(label),
                rightText: des,
              }))}
            />
          </Section>
        </>
      )}
    </RecordPage>
  )
})

const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: AppDimens.space,
    minHeight: 36,
  },
  amount: {
    ...textMiddleBlack,
    flexShrink: 1,
    fontSize: AppDimens.font_size_huge,
    fontWeight: AppDimens.weight_700,
    color: AppColors.baseColor,
  },
})
