import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'
import { RemarksBox } from '@/components/inputs/RemarksBox'
import { AppDimens } from '@/components/look/AppDimens'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { useNothingLeft, useWritten } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { ContactBlock, type ContactField } from '@/kit/form/ContactBlock'
import { Spot } from '@/kit/form/Spot'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { onOpen, onReturn, useRefresh } from '@/kit/page/useRefresh'
import { AmountRow } from '@/kit/prices/AmountTable'
import { CallStatusTag } from '../CallCard'
import { CallFacts } from '../CallFacts'
import { waitsFor } from '../callStage'
import { CostEditor } from '../costs/CostEditor'
import { CostTables } from '../costs/CostTables'
import type { JobParams } from '../routes'
import { NextStepBar } from './NextStepBar'
import { OwnerCard } from './OwnerCard'
import { PAQuotationDetailStore } from './PAQuotationDetailStore'
import { sendEstimate } from './sendAccount'
import { TotalFoot } from './TotalFoot'

const CONTACT: ContactField[] = ['contactName', 'contactEmail', 'contactNo']

/** What an agency estimates for a port call: to be sent, and to be revised until the owner has accepted it. */
export default observer(function PDASubmissionScreen({ navigation, route }: ScreenProps<JobParams>) {
  const { params } = route
  const estimate = useWritten(() => new PAQuotationDetailStore())
  const { page, sheet, check, isOpen, isRevision } = estimate
  useNothingLeft(page.data !== undefined && !isOpen)
  useRefresh(() => page.load(params), onOpen, onReturn(navigation))

  return (
    <RecordPage
      title={translate('PA_disbursement_estimation')}
      navigation={navigation}
      store={page}
      check={check}
      foot={({ call }) =>
        isOpen ? (
          <TotalFoot
            sheet={sheet}
            title={translate(isRevision ? 'PA_Revised_PDA' : 'lang_send_offer')}
            onSend={() => check.passes() && sendEstimate(estimate)}
          />
        ) : (
          <NextStepBar job={call} />
        )
      }
    >
      {({ call, account }) => (
        <>
          <CallFacts call={call} end={<CallStatusTag status={call.status} waits={waitsFor(call)} />} />
          <OwnerCard call={call} />
          {isOpen ? (
            <>
              <CostEditor sheet={sheet} />
              <Section>
                <Spot at="prefund">
                  <View style={styles.prefund}>
                    <AmountRow
                      title={`${translate('PA_Pre_funding')} (%)`}
                      decimals={0}
                      maxLength={3}
                      value={estimate.prefund}
                      onChangeText={estimate.setPrefund}
                    />
                  </View>
                </Spot>
                <RemarksBox
                  title={translate('lang_remarks')}
                  value={estimate.remarks}
                  onChangeText={estimate.setRemarks}
                />
              </Section>
              <ContactBlock
                contact={estimate.contact}
                rows={CONTACT}
                required={['contactName', 'contactEmail']}
              />
            </>
          ) : (
            account && <CostTables details={account.details} />
          )}
        </>
      )}
    </RecordPage>
  )
})

const styles = StyleSheet.create({
  prefund: { paddingHorizontal: AppDimens.margin, paddingTop: AppDimens.space_min },
})
