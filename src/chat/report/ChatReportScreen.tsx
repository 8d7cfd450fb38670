import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { ScrollView } from 'react-native'
import { HeaderBar } from '@/components/header/HeaderBar'
import { RemarksBox } from '@/components/inputs/RemarksBox'
import { AppDimens } from '@/components/look/AppDimens'
import { DocumentUploadSection } from '@/components/media/DocumentUploadSection'
import { BottomButtonBar } from '@/components/named/BottomButtonBar'
import { PageContainer } from '@/components/page/PageContainer'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { useWritten } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { ChatReportStore } from './ChatReportStore'

export interface ReportParams {
  /** The partner's chat id, or that of the group. */
  accusedAccount?: string
  isGroup: boolean
}

export default observer(function ChatReportScreen({ route, navigation }: ScreenProps<ReportParams>) {
  const store = useWritten(() => new ChatReportStore())
  useEffect(() => store.init(route.params), [store, route.params])
  return (
    <>
      <HeaderBar title={translate('IM_report')} navigation={navigation} />
      <PageContainer avoidKBcover>
        <ScrollView
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={{ gap: AppDimens.space_small, paddingVertical: AppDimens.space_small }}
        >
          <RemarksBox
            title={translate('IM_content_of_report')}
            isRequired
            style={{ padding: AppDimens.space }}
            remarksTitleStyle={{ fontSize: AppDimens.font_size_normal }}
            placeholder={translate('IM_enter_report_content')}
            value={store.reportContent}
            onChangeText={(text) => store.commonChange('REVIEW', text)}
          />
          <DocumentUploadSection
            documentObservable={store.documentObservable}
            headerTitleText={translate('IM_Screenshot')}
            uploadBtnText={translate('CH_button_upload')}
          />
        </ScrollView>
        <BottomButtonBar
          title={translate('IM_submit')}
          disabled={!store.isComplete}
          onPress={() => store.submit(navigation)}
        />
      </PageContainer>
    </>
  )
})
