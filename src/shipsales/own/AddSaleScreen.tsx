import type { ScreenProps } from '@/core/navigation/NavigationService'
import { sale } from './kinds'
import { OwnFormPage } from './OwnFormPage'

export default function AddSaleScreen({ navigation, route }: ScreenProps<{ id?: string } | undefined>) {
  return (
    <OwnFormPage
      title="ME_mybusiness_biz_PostVessel_title"
      kind={sale}
      id={route.params?.id}
      navigation={navigation}
    />
  )
}
