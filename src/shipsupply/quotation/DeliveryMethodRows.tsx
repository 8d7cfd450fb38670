import { observer } from 'mobx-react-lite'
import { Text, View } from 'react-native'
import { textNormalBlack } from '@/components/look/CommonStyles'
import { AttachmentLabelList } from '@/components/named/AttachmentLabelList'
import type { AttachedFile, DetailGroup } from '@/core/api/rfq'
import { ShipSupplyDeliveryMethod } from '@/core/api/rfqCodes'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { type DetailChild, DetailRows } from '@/kit/record/ItemInfoRow'
import { boxes } from '@/rfq/trade'

/** How supplies get on board. */
interface Delivery {
  deliveryMethodCode?: string
  deliveryMethodText?: string
  deliveryHrbInfoArr?: DetailChild[]
  deliverySelfInfoArr?: DetailChild[]
  deliveryPackageList?: DetailChild[][]
  hasDangerousProduct?: boolean
  dangerousAttachmentArr?: AttachedFile[]
}

/** How supplies get on board, and what has to be known for it. */
export const DeliveryMethodRows = observer(function DeliveryMethodRows({
  group,
  navigation,
}: {
  group: DetailGroup
  navigation: ScreenNavigation
}) {
  const delivery = group as Delivery
  const isPlatforms = delivery.deliveryMethodCode === ShipSupplyDeliveryMethod.hrb
  const { deliveryPackageList = [], dangerousAttachmentArr = [] } = delivery
  return (
    <View style={boxes.list}>
      <Text style={textNormalBlack}>{delivery.deliveryMethodText}</Text>
      <DetailRows rows={(isPlatforms ? delivery.deliveryHrbInfoArr : delivery.deliverySelfInfoArr) ?? []} />
      {isPlatforms &&
        deliveryPackageList.map((rows, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: packages never change places
          <View key={index} style={boxes.box}>
            <Text style={boxes.name}>{`${translate('lang_Package')} #${index + 1}`}</Text>
            <DetailRows rows={rows} />
          </View>
        ))}
      {delivery.hasDangerousProduct && (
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
