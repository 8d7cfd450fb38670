import { observer } from 'mobx-react-lite'
import { useMemo } from 'react'
import { Text } from 'react-native'
import { FormFields } from '@/components/forms/FormWidgets'
import { say } from '@/components/forms/Widget'
import { textNormalGrey } from '@/components/look/CommonStyles'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { useWritten } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { onOpen, useRefresh } from '@/kit/page/useRefresh'
import { useTrade } from '../trade/trades'
import { BuildRFQ, type BuildRFQParams, newLike } from './BuildRFQ'
import { cardsOf } from './cards'
import { titleOf } from './requestKinds'

/** Writes the request of any line of business, or an offer for a cargo. */
export default observer(function BuildRFQScreen({ navigation, route }: ScreenProps<BuildRFQParams>) {
  const { Role: line, rfqEditType } = route.params
  const trade = useTrade(line)
  const store = useWritten(() => new BuildRFQ(trade, route.params), { alike: newLike(trade, route.params) })
  const { form, subRole, awaited } = store
  useRefresh(store.load, onOpen)
  const cards = useMemo(() => cardsOf(form.configSource), [form])
  const lost = form.lost.length > 0 && 'createrfq_not_all_read'
  const note = store.isOnlyValidity ? 'createrfq_only_validity' : lost
  return (
    <RecordPage
      title={titleOf(store.kind)}
      navigation={navigation}
      rightText={translate(rfqEditType ? 'lang_Save' : 'lang_Post')}
      onRightPress={awaited ? undefined : store.send}
      store={awaited}
    >
      {note && (
        <Section padded>
          <Text style={textNormalGrey}>{translate(note)}</Text>
        </Section>
      )}
      {cards.map(({ title, fields }, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the cards of a form stay as they are
        <Section key={index} title={say(title)}>
          <FormFields fields={fields} store={form} navi={navigation} role={line} subRole={subRole} />
        </Section>
      ))}
    </RecordPage>
  )
})
