import { observer } from 'mobx-react-lite'
import type { ReactElement } from 'react'
import { View } from 'react-native'
import { ActionBar } from '@/components/buttons/ActionBar'
import { images } from '@/components/look/images'
import { BottomButtonBar } from '@/components/named/BottomButtonBar'
import { Loaded } from '@/components/page/Loaded'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { FoldLink } from '../record/FoldLink'
import { InfoRows, phoneRow } from '../record/InfoRows'
import { PartyCard } from '../record/PartyCard'
import { Steps } from '../record/Steps'
import { useFold } from '../record/useFold'
import { OfferTermsFooterBar, PriceFooterBar } from './PriceFooterBar'
import { RecordPage } from './RecordPage'
import { Section } from './Section'
import { SectionTabs } from './SectionTabs'
import { onOpen, useRefresh } from './useRefresh'

const nothing = () => {}
const navigation = { goBack: nothing, addListener: () => nothing } as unknown as ScreenNavigation
const pause = () => new Promise((resolve) => setTimeout(resolve, 1500))

const order = new Loaded(async (id: string) => ({
  errorCode: 0,
  data: { id, vessel: 'Northern Light', port: 'Singapore', code: 'SG', amount: 12_500 },
}))

const lost = new Loaded(async () => ({ errorCode: 7, errorMessage: 'This order has been withdrawn.' }))

const Grades = () => {
  const fold = useFold(['VLSFO', 'LSMGO', 'HSFO 380', 'MGO', 'B24'], 3)
  return (
    <Section title={translate('BU_My_Enquiry')} padded>
      <InfoRows rows={fold.shown.map((leftText) => ({ leftText, rightText: '120 MT' }))} />
      <FoldLink {...fold} />
    </Section>
  )
}

/** A whole page, in less than the window. */
const Record = observer(function Record() {
  useRefresh(() => order.load('BU0001234'), onOpen)
  return (
    <View style={{ height: 760, margin: -12 }}>
      <RecordPage
        title={translate('MS_orderDetail')}
        navigation={navigation}
        store={order}
        foot={({ amount }) => (
          <PriceFooterBar
            amountName={translate('BU_Est_Grand_Total')}
            amountValue={amount}
            titles={[translate('lang_chat'), translate('PA_Pay_Now')]}
            chatUnread={1}
            footerButtonClick={pause}
          />
        )}
      >
        {({ id, vessel, port, code }) => (
          <>
            <Section padded>
              <Steps
                steps={[
                  { title: translate('CH_co_accept_offer'), note: '23 Dec 2026', isReached: true },
                  { title: translate('CH_onSub'), isReached: true },
                  { title: translate('CH_co_fixed') },
                ]}
              />
            </Section>
            <PartyCard
              title={translate('lang_supplier')}
              name="Lion City Bunkers"
              rows={[
                { leftText: translate('common_contact_person'), rightText: 'Tan Wei' },
                phoneRow(translate('common_phone_no'), '81234567', '65'),
              ]}
              onChat={nothing}
              unread={3}
            />
            <Section title={translate('lang_details')} padded>
              <InfoRows
                rows={[
                  { leftText: 'No.', rightText: id },
                  { leftText: translate('lang_VesselName'), rightText: vessel },
                  { leftText: translate('BU_selected_delivery_port'), rightText: port, code },
                  { leftText: translate('BU_IMO_No') },
                ]}
              />
            </Section>
            <Grades />
            <ActionBar
              actions={[
                { title: translate('lang_Withdraw'), onPress: pause },
                { title: translate('MS_accept'), onPress: pause },
              ]}
            />
          </>
        )}
      </RecordPage>
    </View>
  )
})

const Failed = observer(function Failed() {
  useRefresh(lost.load, onOpen)
  return (
    <View style={{ height: 500, margin: -12 }}>
      <RecordPage title={translate('MS_orderDetail')} navigation={navigation} store={lost} foot="never">
        {null}
      </RecordPage>
    </View>
  )
})

export const samples: Record<string, () => ReactElement> = {
  'RecordPage, Section': () => <Record />,
  'RecordPage, failed': () => <Failed />,
  'ActionBar, PriceFooterBar, OfferTermsFooterBar, BottomButtonBar': () => (
    <>
      <ActionBar
        actions={[
          { title: 'Chat', onPress: pause, unread: 1 },
          { title: 'Decline the offer', onPress: pause },
          { title: 'Accept', onPress: pause, disabled: true },
        ]}
      />
      <PriceFooterBar amountName="Est. grand total" amountValue="1234567.5" titles={['Pay now']} />
      <PriceFooterBar quotationDetail amountValue={90} titles={['Chat', 'Confirm & pay now']} />
      <PriceFooterBar
        amountName="Total"
        amountNameSubStr=" (3 items)"
        amountValue={90}
        titles={['Request a quotation', 'Start order']}
      />
      <PriceFooterBar amountName="Est. grand total" amountValue={90} titles={[]} grandStyle={{}} />
      <PriceFooterBar amountStr="To be quoted" disabled titles={['Chat', 'Accept']} />
      <OfferTermsFooterBar titles={['Chat', 'Accept']} chatUnread={2} />
      <BottomButtonBar title="Submit" />
      <BottomButtonBar title="Submit" disabled />
    </>
  ),
  SectionTabs: () => (
    <View style={{ height: 360, margin: -12 }}>
      <SectionTabs
        sections={['Product', 'Store', 'Details'].map((title) => ({
          title,
          content: (
            <Section title={title} padded>
              <View style={{ height: 240 }} />
            </Section>
          ),
        }))}
      />
    </View>
  ),
  Section: () => (
    <>
      <Section title="Delivery" required padded>
        <InfoRows layout="above" rows={[{ leftText: 'Port', rightText: 'Rotterdam', code: 'NL' }]} />
      </Section>
      <Section padded>
        <InfoRows rows={[{ leftText: 'Phone', rightText: '+65 6123 4567', icon: images.icon.tel }]} />
      </Section>
    </>
  ),
}
