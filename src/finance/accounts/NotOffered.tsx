import { observer } from 'mobx-react-lite'
import { EmptyView } from '@/components/page/EmptyView'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { RecordPage } from '@/kit/page/RecordPage'

/** In place of a page for which the operator's servers lack the operation. */
export const NotOffered = observer(function NotOffered({
  title,
  navigation,
}: {
  title: string
  navigation: ScreenNavigation
}) {
  return (
    <RecordPage title={title} navigation={navigation}>
      <EmptyView text={translate('lang_NofunctionIntroduceOne')} />
    </RecordPage>
  )
})
