import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { BottomButton } from '@/components/buttons/BottomButton'
import { FieldRow } from '@/components/inputs/FieldRow'
import { Toggle } from '@/components/inputs/Toggle'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { onOpen, useRefresh } from '@/kit/page/useRefresh'
import { Subscriptions } from './Subscriptions'

export default observer(function SubscriptionScreen({ navigation }: ScreenProps) {
  const [store] = useState(() => new Subscriptions())
  useRefresh(store.saved.load, onOpen)
  return (
    <RecordPage
      title={translate('ME_account_AccountConfig_Subscription_title')}
      navigation={navigation}
      store={store.saved}
      foot={<BottomButton title={translate('lang_Update')} onPress={store.update} />}
    >
      {store.kinds.map(({ typeName, title, note }) => (
        <Section key={typeName}>
          <FieldRow
            label={note && translate(note)}
            value={translate(title)}
            end={
              <Toggle
                accessibilityLabel={translate(title)}
                value={store.isOn(typeName)}
                onValueChange={(isOn) => store.turn(typeName, isOn)}
              />
            }
          />
        </Section>
      ))}
    </RecordPage>
  )
})
