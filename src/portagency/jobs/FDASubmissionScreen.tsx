import { observer } from 'mobx-react-lite'
import { StyleSheet } from 'react-native'
import { DISPLAY_TIME_V1 } from '@/common/dates'
import { RemarksBox } from '@/components/inputs/RemarksBox'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { images } from '@/components/look/images'
import { DocumentUploadSection } from '@/components/media/DocumentUploadSection'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { serverTime } from '@/core/session/serverTime'
import { useNothingLeft, useWritten } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { DateRow } from '@/kit/form/rows'
import { Spot } from '@/kit/form/Spot'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { onOpen, onReturn, useRefresh } from '@/kit/page/useRefresh'
import { money, sum } from '@/kit/prices/money'
import { InfoRows } from '@/kit/record/InfoRows'
import { openAsDocument } from '../account/openAsDocument'
import { CallStatusTag } from '../CallCard'
import { CallFacts } from '../CallFacts'
import { stageOf, waitsFor } from '../callStage'
import { CostEditor } from '../costs/CostEditor'
import type { CostSheet } from '../costs/CostSheet'
import { CostTables } from '../costs/CostTables'
import type { AccountRecord } from '../records'
import type { AccountParams } from '../routes'
import { FDASubmissionStore } from './FDASubmissionStore'
import { NextStepBar } from './NextStepBar'
import { OwnerCard } from './OwnerCard'
import { sendFinal } from './sendAccount'
import { TotalFoot } from './TotalFoot'

/** The agency looks after the vessel, and the owner has not taken a final account yet. */
const isDue = (account: AccountRecord) =>
  ['unpaidUnderWay', 'underWay', 'final', 'toRevise'].includes(stageOf(account))

/** What the account comes to beside what was estimated, in both currencies. */
const Variances = observer(function Variances({ sheet }: { sheet: CostSheet }) {
  const { total, estimated, currency, isInDollars } = sheet
  const row = (label: string, local: number, dollars: number) => ({
    leftText: translate(label),
    rightText: [!isInDollars && money(local, currency), money(dollars)].filter(Boolean).join('\n'),
  })
  return (
    <Section padded>
      <InfoRows
        rows={[
          row('PA_Final_Grand_Total', total.local, total.dollars),
          row('BU_Est_Grand_Total', estimated.local, estimated.dollars),
          {
            ...row(
              'PA_Variance',
              sum([total.local, -estimated.local]),
              sum([total.dollars, -estimated.dollars]),
            ),
            rightTextStyle: styles.variance,
          },
        ]}
      />
    </Section>
  )
})

const Times = observer(function Times({ final }: { final: FDASubmissionStore }) {
  const { ata, atd, setAta, setAtd } = final
  const now = new Date(serverTime())
  const time = { mode: 'datetime', pattern: DISPLAY_TIME_V1, max: now } as const
  return (
    <Spot at="times">
      <Section>
        <DateRow {...time} label={translate('ATA')} date={ata} onDate={setAta} />
        <DateRow {...time} label={translate('ATD')} date={atd} onDate={setAtd} min={ata} />
      </Section>
    </Spot>
  )
})

/** What a port call has cost: to be sent, and to be revised when the owner asks for it. */
export default observer(function FDASubmissionScreen({ navigation, route }: ScreenProps<AccountParams>) {
  const { rfqId, quotationId } = route.params
  const final = useWritten(() => new FDASubmissionStore())
  const { page, sheet, check, isRevision } = final
  useNothingLeft(page.data !== undefined && !isDue(page.data.account))
  useRefresh(() => page.load(quotationId, rfqId), onOpen, onReturn(navigation))

  return (
    <RecordPage
      title={translate('FDA')}
      rightIcon={page.data && images.bunkering.download_white}
      rightLabel={translate('PA_Download_PDA_details')}
      onRightPress={() => void openAsDocument(quotationId, false)}
      navigation={navigation}
      store={page}
      check={check}
      foot={({ account }) =>
        isDue(account) ? (
          <TotalFoot
            sheet={sheet}
            title={translate(isRevision ? 'PA_Submit_Revised_FDA' : 'PA_Submit_FDA')}
            onSend={() => check.passes() && sendFinal(final)}
          />
        ) : (
          <NextStepBar job={account} />
        )
      }
    >
      {({ call, account }) => (
        <>
          <CallFacts call={call} end={<CallStatusTag status={account.status} waits={waitsFor(account)} />} />
          <OwnerCard call={call} />
          {isDue(account) ? (
            <>
              <Times final={final} />
              <CostEditor sheet={sheet} />
              <Variances sheet={sheet} />
              <Spot at="files">
                <Section>
                  <DocumentUploadSection
                    documentObservable={final.files}
                    headerTitleText={translate('lang_Attachments')}
                    uploadBtnText={translate('PA_Submit_FDA_upload')}
                    hint={translate('office_only_limit')}
                  />
                </Section>
              </Spot>
              <Section>
                <RemarksBox
                  title={translate('lang_remarks')}
                  value={final.remarks}
                  onChangeText={final.setRemarks}
                />
              </Section>
            </>
          ) : (
            <CostTables details={account.details} isFinal={account.status === 'Z'} />
          )}
        </>
      )}
    </RecordPage>
  )
})

const styles = StyleSheet.create({
  variance: { fontWeight: AppDimens.weight_700, color: AppColors.red },
})
