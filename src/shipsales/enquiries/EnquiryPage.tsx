import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, Text } from 'react-native'
import { format } from '@/common/dates'
import { BottomButton } from '@/components/buttons/BottomButton'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack, textSmallGrey } from '@/components/look/CommonStyles'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { onOpen, onReturn, onSignIn, useRefresh } from '@/kit/page/useRefresh'
import { InfoRows, phoneRow } from '@/kit/record/InfoRows'
import { deliveryOf } from '../deliveryDates'
import { ProgressTag } from '../ProgressTag'
import { chatWithSeller } from '../vessel/chatWithSeller'
import { budgetRow } from './budgetRow'
import { EnquiryStore } from './EnquiryStore'
import type { EnquiryDetail } from './records'
import { VesselLine } from './VesselLine'
import { wishText } from './wish'

interface RequestProps {
  enquiry: EnquiryDetail
  /** For whom the buyer waits: the key of a text. */
  waiting?: string
}

const Request = observer(function Request({ enquiry, waiting }: RequestProps) {
  const { newBuildingNum } = enquiry
  const wish = wishText(enquiry)
  return (
    <Section
      padded
      title={translate(enquiry.isSeller ? 'SP_biz_PurchaseRFQ_title' : 'SP_my_request')}
      end={<ProgressTag status={enquiry.orderStatus} />}
    >
      <InfoRows
        hiddenColon
        rows={[
          { leftText: translate('SP_enquiry_number'), rightText: enquiry.seqNum },
          { leftText: translate('SP_enquiry_sent_date'), rightText: format(enquiry.createdDate) },
          wish && { leftText: translate('SP_vessel_title'), rightText: wish },
          newBuildingNum && { leftText: translate('SP_no_new_building'), rightText: newBuildingNum },
          budgetRow(enquiry),
          { leftText: translate('SP_deliver_ship_to'), rightText: enquiry.deliveryArea },
          {
            leftText: translate('SP_deliver_ship_on'),
            rightText: deliveryOf(enquiry.deliveryStartTime, enquiry.deliveryEndTime),
          },
        ]}
      />
      {waiting && <Text style={styles.waiting}>{translate(waiting)}</Text>}
    </Section>
  )
})

/** What a buyer has asked for: for the buyer, and for the seller whom it has reached. */
export default observer(function EnquiryPage({ navigation, route }: ScreenProps<{ id: string }>) {
  const { id } = route.params
  const [store] = useState(() => new EnquiryStore())
  const { enquiry, about, waitsFor } = store
  useRefresh(() => enquiry.load(id), onOpen, onReturn(navigation), onSignIn)
  return (
    <RecordPage
      title={translate('SP_biz_PurchaseRFQ_title')}
      navigation={navigation}
      store={enquiry}
      foot={(record) => (
        <BottomButton
          title={translate('CH_chat_online')}
          onPress={() => chatWithSeller(record, { enquiryId: id })}
        />
      )}
    >
      {(record) => {
        const { isSeller, remarks } = record
        return (
          <>
            {about && (
              <VesselLine
                vessel={about}
                onPress={() => navigation.navigate('SNPVessselDetailScreenNew', { id: about.id })}
              />
            )}
            <Request enquiry={record} waiting={waitsFor} />
            {remarks ? (
              <Section padded title={translate('lang_remarks')}>
                <Text style={textNormalBlack}>{remarks}</Text>
              </Section>
            ) : null}
            {!isSeller && (
              <Section padded title={translate('SP_account_contact_info')}>
                <InfoRows
                  hiddenColon
                  rows={[
                    { leftText: translate('lang_CompanyName'), rightText: record.cpCompanyName },
                    { leftText: translate('lang_contact_person'), rightText: record.cpName },
                    phoneRow(translate('SP_Contact_Number'), record.cpMobileNumber, record.cpPhoneCode),
                    { leftText: translate('SP_email'), rightText: record.cpEmail },
                  ]}
                />
              </Section>
            )}
          </>
        )
      }}
    </RecordPage>
  )
})

const styles = StyleSheet.create({ waiting: { ...textSmallGrey, marginTop: AppDimens.space_min } })
