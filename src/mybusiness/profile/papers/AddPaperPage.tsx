import { observer } from 'mobx-react-lite'
import { BottomButton } from '@/components/buttons/BottomButton'
import { FieldRow } from '@/components/inputs/FieldRow'
import { DocumentUploadSection } from '@/components/media/DocumentUploadSection'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { useWritten } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { Spot } from '@/kit/form/Spot'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { onOpen, useRefresh } from '@/kit/page/useRefresh'
import type { PaperKind } from './kinds'
import { NewPaper } from './Papers'

interface Props extends Pick<ScreenProps, 'navigation'> {
  kind: PaperKind
}

/** A new paper: its name and its file. */
export const AddPaperPage = observer(function AddPaperPage({ kind, navigation }: Props) {
  const paper = useWritten(() => new NewPaper(kind))
  const { texts } = kind
  useRefresh(() => paper.page.data || paper.page.load(), onOpen)
  const save = async () => {
    if (await paper.save()) navigation.goBack()
  }
  return (
    <RecordPage
      title={translate(texts.add)}
      navigation={navigation}
      store={paper.page}
      check={paper.check}
      foot={<BottomButton title={translate('Confirm')} onPress={save} />}
    >
      <Section>
        <Spot at="name">
          <FieldRow
            required
            frame="line"
            label={translate('lang_item_name')}
            placeholder={translate(texts.nameHint)}
            input={{ value: paper.name, onChangeText: paper.setName, maxLength: 100 }}
          />
        </Spot>
        <Spot at="file">
          <DocumentUploadSection
            required
            documentObservable={paper.files}
            headerTitleText={translate(texts.file)}
            uploadBtnText={translate(texts.upload)}
          />
        </Spot>
      </Section>
    </RecordPage>
  )
})
