import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { once } from '@/common/once'
import { Toast } from '@/core/feedback/Toast'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { useWritten } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { ValuationContact } from './ValuationContact'
import { ValuationContactPage } from './ValuationContactPage'

/** Reaches the operator's people about valuations. */
export default observer(function ValuationContactScreen({ navigation }: ScreenProps) {
  const store = useWritten(() => new ValuationContact())
  const [send] = useState(() =>
    once(async () => {
      if (!(await store.send())) return
      if (navigation.isFocused()) navigation.goBack()
      Toast.success(translate('SendMessage_Success'))
    }),
  )
  return (
    <ValuationContactPage
      title={translate('lang_contactus')}
      store={store}
      navigation={navigation}
      rightText={translate('supplierhomecontactus_send')}
      onRightPress={() => void send()}
    />
  )
})
