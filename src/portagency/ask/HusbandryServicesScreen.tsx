/*
 * Wraps the service list in a page for the screen that opened it. The list starts with
 * `selectedList`, or with nothing chosen, and confirming hands the services to `callback` and goes
 * back.
 */
import { observer } from 'mobx-react-lite'
import { HeaderBar } from '@/components/header/HeaderBar'
import { PageContainer } from '@/components/page/PageContainer'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import type { HusbandryService } from '../records'
import { HusbandryList } from './HusbandryList'
import { inCall } from './husbandry'

export interface HusbandryServicesParams {
  selectedList?: readonly HusbandryService[]
  callback?(services: HusbandryService[]): void
}

/** The services ashore, for a page that asks for them. */
export default observer(function HusbandryServicesScreen({
  navigation,
  route: { params },
}: ScreenProps<HusbandryServicesParams | undefined>) {
  return (
    <>
      <HeaderBar title={translate('PA_select_husbandry_services')} navigation={navigation} />
      <PageContainer avoidKBcover>
        <HusbandryList
          chosen={params?.selectedList ?? []}
          onChoice={(services) => {
            // Each service passes through `inCall` first, and the callback runs before the page
            // goes back. Without a callback the choice is dropped, but the page still closes.
            params?.callback?.(services.map(inCall))
            navigation.goBack()
          }}
        />
      </PageContainer>
    </>
  )
})
