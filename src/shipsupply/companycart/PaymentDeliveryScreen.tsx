import { observer } from 'mobx-react-lite'
import { ActionBar } from '@/components/buttons/ActionBar'
import { FormFields } from '@/components/forms/FormWidgets'
import { Toast } from '@/core/feedback/Toast'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { useWritten } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { formInFront } from '@/kit/sending/sent'
import { CartDelivery, type ToOrder } from './CartDelivery'

/** Orders what is ticked in the cart of companies' own products. Their sellers then say what it comes to. */
export default observer(function PaymentDeliveryScreen({ navigation, route }: ScreenProps<ToOrder>) {
  const store = useWritten(() => new CartDelivery(route.params))
  const order = async () => {
    const form = formInFront()
    const ordered = await store.send()
    if (!ordered) return
    if (!form.replace('ShoppingCartSuccess', { role: ordered[0]?.category }))
      Toast.success(translate('SS_order_Order_Successfully_Placed'))
  }
  return (
    <RecordPage
      title={translate('SS_cart_button_checkout')}
      navigation={navigation}
      foot={<ActionBar actions={[{ title: translate('SS_submit_to_confirm'), onPress: order }]} />}
    >
      <Section>
        <FormFields fields={store.fields} store={store.form} navi={navigation} />
      </Section>
    </RecordPage>
  )
})
