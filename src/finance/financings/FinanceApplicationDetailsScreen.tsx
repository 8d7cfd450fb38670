import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { Text } from 'react-native'
import { textNormalBlack } from '@/components/look/CommonStyles'
import { Loaded } from '@/components/page/Loaded'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { onOpen, onReturn, useRefresh } from '@/kit/page/useRefresh'
import { InfoRows } from '@/kit/record/InfoRows'
import { FinanceApi } from '../FinanceApi'
import { ApplicationStatus } from './ApplicationStatus'
import { termRows } from './termRows'

async function application(id: string) {
  const answer = await FinanceApi.getFinanceApplicationList({ id })
  return { ...answer, data: answer.data?.appDetails?.find((financing) => financing.id === id) }
}

/** One application for a financing, and what was decided on it. */
export default observer(function FinanceApplicationDetailsScreen({
  navigation,
  route,
}: ScreenProps<{ id: string }>) {
  const [financing] = useState(() => new Loaded(application))
  useRefresh(() => financing.load(route.params.id), onOpen, onReturn(navigation))
  return (
    <RecordPage
      title={translate('finance_application_details_title')}
      navigation={navigation}
      store={financing}
    >
      {(record) => (
        <>
          <Section
            title={translate('lang_financingApplication')}
            end={<ApplicationStatus code={record.applicationStatus} />}
            padded
          >
            <InfoRows empty="N/A" rows={termRows(record)} />
          </Section>
          {record.remark ? (
            <Section title={translate('lang_remarks')} padded>
              <Text style={textNormalBlack}>{record.remark}</Text>
            </Section>
          ) : null}
        </>
      )}
    </RecordPage>
  )
})
