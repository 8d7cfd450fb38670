import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { RotatingImage } from '@/components/display/RotatingImage'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack, textNormalGrey } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { translate } from '@/i18n/translate'
import { ExpandableSection } from '@/kit/record/ExpandableSection'

/** Keys of texts. */
export interface Question {
  title: string
  descr: string
}

/** A question, which opens its answer. */
export const FAQItem = observer(function FAQItem({ title, descr }: Question) {
  return (
    <View style={styles.item}>
      <ExpandableSection
        renderHeader={(isOpen) => (
          <View style={styles.head}>
            <Text numberOfLines={2} style={styles.question}>
              {translate(title)}
            </Text>
            <RotatingImage source={images.icon.arrow_down} rotate={isOpen} style={styles.arrow} />
          </View>
        )}
        renderContent={() => <Text style={styles.answer}>{translate(descr)}</Text>}
      />
    </View>
  )
})

const styles = StyleSheet.create({
  item: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: AppColors.line },
  head: { flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_min, minHeight: 56 },
  question: { ...textNormalBlack, flex: 1 },
  arrow: { width: 20, height: 20 },
  answer: { ...textNormalGrey, lineHeight: 20, paddingBottom: AppDimens.space_small },
})
