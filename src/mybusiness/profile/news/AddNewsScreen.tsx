import { observer } from 'mobx-react-lite'
import { BottomButton } from '@/components/buttons/BottomButton'
import { FieldRow } from '@/components/inputs/FieldRow'
import { RemarksBox } from '@/components/inputs/RemarksBox'
import { MySize } from '@/components/look/AppDimens'
import { DocumentUploadSection } from '@/components/media/DocumentUploadSection'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { useWritten } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { Spot } from '@/kit/form/Spot'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { onOpen, useRefresh } from '@/kit/page/useRefresh'
import { SavedMeanwhile } from '../SavedMeanwhile'
import { NewsEdit } from './NewsEdit'

export interface NewsParams {
  /** The news to change; without it new ones are written. */
  newsId?: string
}

export default observer(function AddNewsScreen({ navigation, route }: ScreenProps<NewsParams | undefined>) {
  const { newsId } = route.params ?? {}
  const news = useWritten(() => new NewsEdit(newsId))
  useRefresh(() => newsId && !news.page.data && news.page.load(newsId), onOpen)
  const save = async () => {
    if (await news.save()) navigation.goBack()
  }
  return (
    <RecordPage
      title={translate(
        newsId ? 'Supplier_EditBasicInformation_EditNews_title' : 'Supplier_AddNewsScreen_commonheader_title',
      )}
      navigation={navigation}
      store={newsId ? news.page : undefined}
      check={news.check}
      foot={<BottomButton title={translate('Confirm')} onPress={save} />}
    >
      <SavedMeanwhile texts={[news.subject, news.content]} />
      <Section>
        <Spot at="subject">
          <FieldRow
            required
            frame="line"
            label={translate('Supplier_AddNewsScreen_NewsTitle_label')}
            input={{ value: news.subject.text, onChangeText: news.subject.type, maxLength: 200 }}
          />
        </Spot>
        <Spot at="content">
          <RemarksBox
            isRequired
            title={translate('Supplier_AddNewsScreen_Desciption_label')}
            placeholder=""
            value={news.content.text}
            onChangeText={news.content.type}
            maxLength={5000}
            inputStyle={{ minHeight: MySize(240) }}
          />
        </Spot>
        <Spot at="picture">
          <DocumentUploadSection
            required
            documentObservable={news.picture}
            headerTitleText={translate('Supplier_AddNewsScreen_License_label')}
            uploadBtnText={translate('Supplier_AddNewsScreen_License_placeholder')}
          />
        </Spot>
      </Section>
    </RecordPage>
  )
})
