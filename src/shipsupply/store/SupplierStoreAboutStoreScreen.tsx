/*
 * Shows a supplier's profile as tabbed sections, with a chat button at the foot. A
 * SupplierStoreDetailStore made for the route's storeId loads the record, description, reviews,
 * licences and ports. LoadState holds the sections back until the record is there, and the other
 * answers fill in as they arrive. The route's initialPage picks the section to begin with, and the
 * back key leads to the supplier's shop front.
 */
import { observer } from 'mobx-react-lite'
import { useEffect, useMemo, useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { BottomButton } from '@/components/buttons/BottomButton'
import { ArticleBody } from '@/components/display/ArticleBody'
import { CountryFlag } from '@/components/display/CountryFlag'
import { Divider } from '@/components/display/Divider'
import { GridLayout } from '@/components/display/GridLayout'
import { HeaderBar } from '@/components/header/HeaderBar'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack, textNormalGrey } from '@/components/look/CommonStyles'
import { LoadState } from '@/components/page/LoadState'
import { PageContainer } from '@/components/page/PageContainer'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { SUPPLY_EMAIL } from '@/core/settings/ApiEndpoints'
import { translate } from '@/i18n/translate'
import { PaperGrid } from '@/kit/files/PaperGrid'
import { Contacts } from '@/kit/page/Contacts'
import { Section } from '@/kit/page/Section'
import { SectionTabs } from '@/kit/page/SectionTabs'
import { onOpen, onReturn, useRefresh } from '@/kit/page/useRefresh'
import { RatingSummary } from '@/kit/record/RatingSummary'
import { ReceivedReviewView } from '@/kit/record/ReceivedReviewView'
import { onBackKey } from '@/platform/backKey'
import type { Store, StorePort } from '../records'
import { chatWithStore } from './chatWithStore'
import { StoreSummary } from './StoreSummary'
import type { StoreParams } from './SupplierStoreDetailScreen'
import { SupplierStoreDetailStore } from './SupplierStoreDetailStore'
import { SupplierStoreMenu } from './SupplierStoreMenu'

/**
 * The number counts places in SECTIONS, not the tabs on screen, since the tabs for licences and
 * ports may be absent. The route table presets 1 to 4 for names that mean a single section.
 */
export interface StoreProfileParams extends StoreParams {
  /** The section to begin with: by its place among these. */
  initialPage?: number
}

/**
 * The order is a contract with the route table: 0 about, 1 reviews, 2 licences, 3 ports, 4
 * contact. Moving an entry sends those names to the wrong section. The keys must also match the
 * titles of the sections below, as the start is found by title.
 */
const SECTIONS = [
  ...['SS_AboutStore', 'SS_rating_reviews', 'SS_Licenses_Certificates'],
  ...['lang_Port_Coverage', 'lang_Contact_Us'],
]

/** What there is to know of a supplier: who they are, where they deliver, what buyers say, and their papers. */
export default observer(function SupplierStoreAboutStoreScreen({
  navigation,
  route,
}: ScreenProps<StoreProfileParams>) {
  const { storeId } = route.params
  // The initialiser runs once per mount, so the store keeps the storeId it was made with. That
  // fits the route's id, which is the storeId as well.
  const [store] = useState(() => new SupplierStoreDetailStore(storeId))
  // loadProfile is handed over as a bare function, so it has to work without being called on the
  // store.
  useRefresh(store.loadProfile, onOpen, onReturn(navigation))
  // Whoever comes here again, to another section, is led there.
  const start = useMemo(() => {
    // Without an initialPage the index is -1, which no array entry has, so title is undefined and
    // no start is set; a number past the end does the same. An initialPage of 2 gives
    // SS_Licenses_Certificates.
    const title = SECTIONS[route.params.initialPage ?? -1]
    // A fresh object for each new route.params, even if the section is the same. Depending on
    // initialPage alone would miss someone who asks for the same section twice.
    return title === undefined ? undefined : { title: translate(title) }
  }, [route.params])
  // The effect returns what onBackKey returns, as its cleanup; the listener is set anew when the
  // navigation or the storeId changes.
  useEffect(
    () =>
      onBackKey(() => {
        // This screen stays mounted beneath others opened from it. Without the test it would take
        // a back key meant for the one on top.
        if (!navigation.isFocused()) return false
        // Goes to the shop front by name rather than one step back, because this page can also be
        // opened directly on a section, with some other screen before it.
        navigation.popTo('SupplierStoreDetailScreen', { storeId })
        return true
      }),
    [navigation, storeId],
  )
  // Until the ports have come, the empty list stands in, and the length test below leaves their
  // tab out.
  const ports = store.storePorts.data ?? []
  // The same for the licences: no papers, no tab.
  const licences = store.storeLicenses.data ?? []
  return (
    <>
      <HeaderBar
        title={translate('SS_storedetails_storeProfile_title')}
        navigation={navigation}
        renderRight={() => <SupplierStoreMenu storeId={storeId} />}
      />
      <PageContainer>
        <LoadState store={store.storeData}>
          {(record) => (
            <>
              <SectionTabs
                start={start}
                sections={[
                  {
                    title: translate('SS_AboutStore'),
                    content: <About store={record} text={store.description.data} />,
                  },
                  {
                    title: translate('SS_rating_reviews'),
                    content: <Reviews store={store} record={record} />,
                  },
                  licences.length > 0 && {
                    title: translate('SS_Licenses_Certificates'),
                    content: (
                      <Section title={translate('SS_Licenses_Certificates')} padded>
                        <PaperGrid
                          papers={licences.map(({ licenseName, licenseImageUrl }) => ({
                            name: licenseName,
                            url: licenseImageUrl,
                          }))}
                        />
                      </Section>
                    ),
                  },
                  ports.length > 0 && {
                    title: translate('lang_Port_Coverage'),
                    content: <StorePortList ports={ports} />,
                  },
                  {
                    title: translate('lang_Contact_Us'),
                    // The operator's own: the same for every store.
                    content: <Contacts address={SUPPLY_EMAIL} />,
                  },
                ]}
              />
              <BottomButton
                title={translate('SS_rfq_detail_chat_btn')}
                onPress={() => chatWithStore(record)}
              />
            </>
          )}
        </LoadState>
      </PageContainer>
    </>
  )
})

/**
 * A missing or empty description leaves just the summary, with no blank article under it.
 */
const About = observer(function About({ store, text }: { store: Store; text?: string }) {
  return (
    <Section padded>
      <View style={styles.about}>
        <StoreSummary store={store} />
        {text ? <ArticleBody text={text} /> : null}
      </View>
    </Section>
  )
})

/**
 * Has no wording for an empty list, since its tab exists only when there is at least one port.
 */
const StorePortList = observer(function StorePortList({ ports }: { ports: readonly StorePort[] }) {
  return (
    <Section title={translate('lang_Port_Coverage')} padded>
      <GridLayout
        flat={false}
        square={false}
        numColumns={2}
        data={ports}
        renderItem={({ item: { portName, countryCode } }) => (
          <View style={styles.port}>
            <CountryFlag code={countryCode} style={styles.flag} />
            <Text numberOfLines={1} style={styles.portName}>
              {portName}
            </Text>
          </View>
        )}
      />
    </Section>
  )
})

/**
 * Reads the reviews inside its own observer, so their arrival redraws this section. Unlike
 * licences and ports, the tab is there even with no reviews, and says so.
 */
const Reviews = observer(function Reviews({
  store,
  record,
}: {
  store: SupplierStoreDetailStore
  /**
   * Gives the overall rating; the three partial averages and the reviews themselves come from the
   * store.
   */
  record: Store
}) {
  // An answer not yet there is treated as an empty list. The rating summary appears only with at
  // least one review, so averages are not shown over nothing.
  const reviews = store.storeReviews.data ?? []
  return (
    <Section title={translate('SS_rating_reviews')} padded>
      {reviews.length > 0 ? (
        <View style={styles.reviews}>
          <RatingSummary
            rating={record.rating}
            priceRating={store.average('priceRating')}
            qualityRating={store.average('qualityRating')}
            serviceRating={store.average('serviceRating')}
          />
          {reviews.map((review, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: reviews have no id
            <View key={index} style={styles.reviews}>
              <Divider height={AppDimens.line} />
              <ReceivedReviewView review={review} />
            </View>
          ))}
        </View>
      ) : (
        <Text style={textNormalGrey}>{translate('SS_no_reviews')}</Text>
      )}
    </Section>
  )
})

/**
 * The reviews style serves twice: around the whole list, and within each entry between divider and
 * review.
 */
const styles = StyleSheet.create({
  about: { gap: AppDimens.space },
  port: { flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_min, minHeight: 32 },
  flag: { width: 20, height: 14 },
  portName: { ...textNormalBlack, flexShrink: 1 },
  reviews: { gap: AppDimens.space_small },
})
