import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { ArticleBody } from '@/components/display/ArticleBody'
import { HeaderBar } from '@/components/header/HeaderBar'
import { AppColors } from '@/components/look/AppColors'
import { images } from '@/components/look/images'
import { EmptyView } from '@/components/page/EmptyView'
import { LoadState } from '@/components/page/LoadState'
import { PageContainer } from '@/components/page/PageContainer'
import { Toast } from '@/core/feedback/Toast'
import { NavigationService, type ScreenProps } from '@/core/navigation/NavigationService'
import { MarineServiceTabArray } from '@/core/status/tabs'
import { translate } from '@/i18n/translate'
import { PictureStrip } from '@/kit/files/PictureStrip'
import { Section } from '@/kit/page/Section'
import { SectionTabs } from '@/kit/page/SectionTabs'
import { onOpen, onReturn, useRefresh } from '@/kit/page/useRefresh'
import { ProductSpecSection } from './ProductSpecSection'
import { ServiceBasics } from './ServiceBasics'
import { ServiceDetailStore } from './ServiceDetailStore'
import { ServiceFoot } from './ServiceFoot'
import { nameOfPort, onServicePort } from './servicePort'

export interface ServiceParams {
  id: string
  /** Of the standard services, which are all in Singapore. */
  isStandard?: boolean
}

/** From a link, nothing lies between the first screen and this one. */
function toCatalogue() {
  if (!NavigationService.isInRouteStack('MarineServiceNavigator')) NavigationService.popToTop()
  NavigationService.navigate('MarineServiceNavigator', {
    selectedTab: MarineServiceTabArray.homeTabMarineService,
  })
}

const notOffered = ({ port }: ServiceDetailStore) =>
  translate('MS_not_offered_at').replace('{0}', nameOfPort(port))

/** A service at one port: to look at, to choose, and to order or to ask for. */
export default observer(function MarineProductDetailScreenNew({
  navigation,
  route,
}: ScreenProps<ServiceParams>) {
  const [store] = useState(() => new ServiceDetailStore(route.params.id, route.params.isStandard))
  const { details, description, spec } = store
  const load = async () => {
    await store.load()
    // Others are to be had there. A page that is covered leaves once it is seen again.
    if (!details.isEmpty || !navigation.isFocused()) return
    Toast.info(notOffered(store))
    toCatalogue()
  }
  useRefresh(load, onOpen, onReturn(navigation), onServicePort)
  return (
    <>
      <HeaderBar
        title={translate('MS_service_details')}
        navigation={navigation}
        rightIcon={images.tabBar.ic_home_app}
        rightIconStyle={{ tintColor: AppColors.white }}
        rightLabel={translate('lang_Marine_Services')}
        onRightPress={toCatalogue}
      />
      <PageContainer safeArea={false}>
        <LoadState
          store={details}
          empty={
            <EmptyView
              title={notOffered(store)}
              action={translate('lang_Marine_Services')}
              onAction={toCatalogue}
            />
          }
        >
          {(service) => (
            <>
              <SectionTabs
                sections={[
                  {
                    title: translate('MS_specification'),
                    content: (
                      <>
                        <PictureStrip key={service.id} pictures={service.servicePicUrls ?? []} />
                        <ServiceBasics service={service} port={store.isStandard ? store.port : undefined} />
                        {spec.selectType === 'DROP' && (
                          <Section>
                            <ProductSpecSection mayDrop store={spec} />
                          </Section>
                        )}
                      </>
                    ),
                  },
                  Boolean(description.data) && {
                    title: translate('lang_description'),
                    content: (
                      <Section title={translate('lang_description')} padded>
                        <ArticleBody text={description.data ?? ''} />
                      </Section>
                    ),
                  },
                ]}
              />
              <ServiceFoot store={store} />
            </>
          )}
        </LoadState>
      </PageContainer>
    </>
  )
})
