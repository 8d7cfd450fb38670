import { observer } from 'mobx-react-lite'
import { ActionBar } from '@/components/buttons/ActionBar'
import { SingleAlert } from '@/core/feedback/alerts'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { useWritten } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { ValuationContact } from './ValuationContact'
import { ValuationContactPage } from './ValuationContactPage'

/** Asks for the value of a vessel that the search does not know. */
export default observer(function ValuationEnquiryScreen({ navigation }: ScreenProps) {
  const store = useWritten(() => new ValuationContact())
  const submit = async () => {
    if (!(await store.send())) return
    SingleAlert.show({ msg: translate('enquiry_submit_success'), title: translate('result') })
    if (navigation.isFocused()) navigation.goBack()
  }
  return (
    <ValuationContactPage
      title={translate('ENQUIRY')}
      store={store}
      navigation={navigation}
      foot={
        <ActionBar
          actions={[
            { title: translate('lang_clearAll'), onPress: store.clear },
            { title: translate('lang_submit'), onPress: submit },
          ]}
        />
      }
    />
  )
})
