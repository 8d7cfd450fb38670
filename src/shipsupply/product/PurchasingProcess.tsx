import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { translate } from '@/i18n/translate'
import { Section } from '@/kit/page/Section'
import { Steps } from '@/kit/record/Steps'

const { viewProduct, addToCart, sendMM, acceptQuotaion, startOrder, payOO } = images.details

const WAYS = [
  {
    title: 'RFQ',
    steps: [
      ['SS_viewProducts', viewProduct],
      ['lang_addToCart', addToCart],
      ['SS_request_for_quotation', sendMM],
      ['SS_acceptQuotation', acceptQuotaion],
      ['lang_Pay', payOO],
    ],
  },
  {
    title: 'SS_purchasing_directly',
    steps: [
      ['SS_viewProducts', viewProduct],
      ['SS_proddetail_button_startorder', startOrder],
      ['lang_Pay', payOO],
    ],
  },
] as const

/** The two ways to buy in the shop: at an offer, and at its prices. */
export const PurchasingProcess = observer(function PurchasingProcess() {
  return (
    <Section padded title={translate('SS_purchasingProcessing')}>
      {WAYS.map(({ title, steps }) => (
        <View key={title} style={styles.way}>
          <Text style={styles.title}>{translate(title)}</Text>
          <Steps
            steps={steps.map(([name, icon]) => ({
              title: translate(name),
              mark: <Picture source={icon} size={14} tintColor={AppColors.white} />,
            }))}
          />
        </View>
      ))}
    </Section>
  )
})

const styles = StyleSheet.create({
  way: { gap: AppDimens.space_min, paddingVertical: AppDimens.space_min },
  title: { ...textNormalBlack, fontWeight: AppDimens.weight_600 },
})
