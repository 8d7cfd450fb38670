import { observer } from 'mobx-react-lite'
import { BottomButton } from '@/components/buttons/BottomButton'
import { HeaderBar } from '@/components/header/HeaderBar'
import { LoadState } from '@/components/page/LoadState'
import { PageContainer } from '@/components/page/PageContainer'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { useWritten } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { onOpen, useRefresh } from '@/kit/page/useRefresh'
import { BusinessCoverageEdit, type CoverageKind } from './BusinessCoverageEdit'
import { TickList } from './TickList'

export interface BusinessCoverParams {
  type: CoverageKind
}

export default observer(function EditBusinessCoverScreen({
  navigation,
  route,
}: ScreenProps<BusinessCoverParams>) {
  // Links bring any text.
  const kind = route.params.type === 'vesselTypes' ? 'vesselTypes' : 'nationalities'
  const edit = useWritten(() => new BusinessCoverageEdit(kind))
  useRefresh(() => edit.page.data || edit.page.load(), onOpen)
  const save = async () => {
    if (await edit.save()) navigation.goBack()
  }
  return (
    <>
      <HeaderBar
        title={translate(kind === 'vesselTypes' ? 'lang_Vessel_Type' : 'lang_Nationality')}
        navigation={navigation}
      />
      <PageContainer>
        <LoadState store={edit.page}>
          {() => (
            <>
              <TickList ticks={edit.ticks} />
              <BottomButton title={translate('lang_Update')} onPress={save} />
            </>
          )}
        </LoadState>
      </PageContainer>
    </>
  )
})
