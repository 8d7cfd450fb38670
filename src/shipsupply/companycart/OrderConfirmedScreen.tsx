import { observer } from 'mobx-react-lite'
import { BottomButton } from '@/components/buttons/BottomButton'
import { HeaderBar } from '@/components/header/HeaderBar'
import { images } from '@/components/look/images'
import { EmptyView } from '@/components/page/EmptyView'
import { PageContainer } from '@/components/page/PageContainer'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'

export interface ConfirmedParams {
  orderid?: string
}

/** A buyer has confirmed the order of a company's own products. */
export default observer(function OrderConfirmedScreen({ navigation, route }: ScreenProps<ConfirmedParams>) {
  const { orderid = '' } = route.params
  const text = [
    translate('ME_mybusiness_OrderConfirmed_ThanksWord'),
    `# ${orderid}`,
    translate('ME_mybusiness_OrderConfirmed_ThanksWord2'),
  ].join('')
  return (
    <>
      <HeaderBar
        title={translate('ME_mybusiness_OrderConfirmed_commonheader_title')}
        navigation={navigation}
        hideLeft
      />
      <PageContainer>
        <EmptyView
          icon={images.icon.icon_success}
          title={translate('ME_mybusiness_OrderConfirmed_title')}
          text={text}
        />
        <BottomButton title={translate('lang_OK')} onPress={navigation.goBack} />
      </PageContainer>
    </>
  )
})
