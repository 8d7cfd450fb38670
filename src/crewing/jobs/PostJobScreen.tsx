import { observer } from 'mobx-react-lite'
import { ActionBar } from '@/components/buttons/ActionBar'
import { FormFields } from '@/components/forms/FormWidgets'
import { Toast } from '@/core/feedback/Toast'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { useWritten } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { onOpen, useRefresh } from '@/kit/page/useRefresh'
import { PostJob } from './PostJob'

export interface PostJobParams {
  /** The job to change; without it a new one is posted. */
  data?: { id: string }
}

/** The form of a job. */
export default observer(function PostJobScreen({
  navigation,
  route,
}: ScreenProps<PostJobParams | undefined>) {
  const store = useWritten(() => new PostJob(route.params?.data?.id))
  useRefresh(() => store.page.data || store.page.load(), onOpen)
  const post = async () => {
    if (!(await store.post())) return
    Toast.success(translate('rfq_common_submit_succ2'))
    navigation.goBack()
  }
  return (
    <RecordPage
      title={translate('ME_mybusiness_biz_PostJob_title')}
      navigation={navigation}
      store={store.page}
      foot={<ActionBar actions={[{ title: translate('lang_Post'), onPress: post }]} />}
    >
      <Section>
        <FormFields fields={store.fields} store={store.form} navi={navigation} />
      </Section>
    </RecordPage>
  )
})
