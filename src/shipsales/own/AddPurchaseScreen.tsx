import type { ScreenProps } from '@/core/navigation/NavigationService'
import { purchase } from './kinds'
import { OwnFormPage } from './OwnFormPage'

export default function AddPurchaseScreen({ navigation, route }: ScreenProps<{ id?: string } | undefined>) {
  return (
    <OwnFormPage
      title="SP_biz_PurchaseRFQ_title"
      kind={purchase}
      id={route.params?.id}
      navigation={navigation}
    />
  )
}
