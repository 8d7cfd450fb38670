/*
 * Shows, without any input, how a delivery is arranged. The delivery code of the group picks the
 * branch: the platform's logistics bring pickup rows, a second step and a numbered box for each
 * package, while any other code brings only the rows of the seller's own delivery. Dangerous goods
 * add their attachments in either case. The step texts are exported so that the quotation form can
 * head its delivery part with the same words.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { textNormalBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { AttachmentLabelList } from '@/components/named/AttachmentLabelList'
import { ShipSupplyDeliveryMethod } from '@/core/api/rfqCodes'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { DetailRows } from '@/kit/record/ItemInfoRow'
import { boxes, type DetailGroup } from '@/rfq/trade'

/**
 * Takes a translation key and not finished text, so callers must not translate it beforehand.
 */
export const Step = observer(function Step({ text }: { text: string }) {
  return <Text style={styles.step}>{translate(text)}</Text>
})

/** What its seller has to say first, by who brings it. */
export const firstStep = (isPlatforms: boolean) =>
  isPlatforms ? 'Step_1_Please_provide_pick_up_information' : 'Step_1_Please_provide_delivery_fee'

export const SECOND_STEP = 'cartdetails_step2_freightestim'

/** How supplies get on board, and what has to be known for it. */
export const DeliveryMethodRows = observer(function DeliveryMethodRows({
  group,
  navigation,
}: {
  group: DetailGroup
  navigation: ScreenNavigation
}) {
  // Lists that are missing become empty ones, so the rows below can be drawn without asking
  // whether the group has them.
  const { deliveryMethodText, deliveryHrbInfoArr = [], deliverySelfInfoArr = [] } = group
  // A group without a code counts as delivered by the seller.
  const isPlatforms = group.deliveryMethodCode === ShipSupplyDeliveryMethod.hrb
  const { deliveryPackageList = [], dangerousAttachmentArr = [] } = group
  return (
    <View style={boxes.list}>
      <Text style={textNormalBlack}>{deliveryMethodText}</Text>
      <Step text={firstStep(isPlatforms)} />
      <DetailRows rows={isPlatforms ? deliveryHrbInfoArr : deliverySelfInfoArr} />
      {isPlatforms && <Step text={SECOND_STEP} />}
      {isPlatforms &&
        deliveryPackageList.map((rows, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: packages never change places
          <View key={index} style={boxes.box}>
            <Text style={boxes.name}>{`${translate('lang_Package')} #${index + 1}`}</Text>
            <DetailRows rows={rows} />
          </View>
        ))}
      {group.hasDangerousProduct && (
        <>
          <Text style={textNormalBlack}>{translate('For_Dangerous_package_msg')}</Text>
          <AttachmentLabelList
            files={dangerousAttachmentArr}
            images={dangerousAttachmentArr}
            navigation={navigation}
          />
        </>
      )}
    </View>
  )
})

const styles = StyleSheet.create({ step: { ...textSmallGrey, fontStyle: 'italic' } })
