import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { BottomButton } from '@/components/buttons/BottomButton'
import { GridLayout } from '@/components/display/GridLayout'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack } from '@/components/look/CommonStyles'
import { RemoteImage } from '@/components/media/RemoteImage'
import { translate } from '@/i18n/translate'
import { PreviewHead } from '@/kit/page/PreviewHead'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { RatingSummary } from '@/kit/record/RatingSummary'
import type { CompanyDetails } from '../MiniSiteApi'
import { bannerInUse } from '../profile/banner/Banners'
import { CompanyHead } from './CompanyHead'
import { CompanyNewsItem } from './CompanyNewsItem'
import type { CompanySite } from './CompanySite'
import { firstWords } from './firstWords'
import { PortCoverageList } from './PortCoverageList'
import { ProductGridItem } from './ProductGridItem'
import type { SitePageName } from './pages'
import { reviewCount } from './reviewCount'
import { NothingYet, ofCompany, useSite } from './SitePage'

/** The first page of a company: a little of all that the others tell. */
export default ofCompany(function CompanyDetailsNew({ navigation, companyId }) {
  const { site, header } = useSite({ page: 'CompanyDetailsNew', navigation, companyId })
  const to = (page: SitePageName) => () => navigation.navigate(page, { companyId })
  return (
    <RecordPage
      {...header}
      title={translate('ME_mybusiness_account_AccountConfig_CompanyProfile_title')}
      store={site.details}
      onRefresh={site.loadHome}
      contentStyle={styles.page}
      foot={<BottomButton title={translate('lang_contactus')} onPress={to('ContactUsScreen')} />}
    >
      {(company) => (
        <>
          <Hero company={company} />
          {company.companyIntro ? (
            <Part title="lang_AboutUs" onMore={to('AboutUsScreen')}>
              <Text style={styles.text}>{firstWords(company.companyIntro)}</Text>
            </Part>
          ) : null}
          {site.hasAnswers && <Previews site={site} to={to} />}
          {site.isBlank && <NothingYet text="minisite_no_introduction" />}
        </>
      )}
    </RecordPage>
  )
})

interface PreviewsProps {
  site: CompanySite
  to(page: SitePageName): () => void
}

const Previews = observer(function Previews({ site, to }: PreviewsProps) {
  const { companyId, products, news, ports } = site
  const figures = site.reviews.data
  return (
    <>
      {products.length > 0 && (
        <View>
          <PreviewHead title={translate('lang_ProductsAndServices')} onMore={to('SupplierProductScreen')} />
          <GridLayout
            flat={false}
            square={false}
            numColumns={2}
            spacing={AppDimens.space_small}
            data={products}
            renderItem={({ item }) => <ProductGridItem product={item} companyId={companyId} />}
            style={styles.products}
          />
        </View>
      )}
      {figures && Number(figures.total) > 0 && (
        <Part title="lang_Service_Rating" onMore={to('ServiceRatingScreen')}>
          <RatingSummary {...figures} note={reviewCount(figures.total)} />
        </Part>
      )}
      {ports.data?.length ? (
        <Part title="lang_Port_Coverage">
          <PortCoverageList ports={ports.data} />
        </Part>
      ) : null}
      {news.length > 0 && (
        <Part title="lang_CompanyNews" onMore={to('CompanyNewsScreen')}>
          {news.map((one) => (
            <CompanyNewsItem key={one.id} news={one} />
          ))}
        </Part>
      )}
    </>
  )
})

/** The banner, and the company on a card that stands over its edge. */
const Hero = observer(function Hero({ company }: { company: CompanyDetails }) {
  const banner = bannerInUse(company.bannerImages)?.path
  return (
    <View>
      {banner ? <RemoteImage source={banner} style={styles.banner} /> : <View style={styles.noBanner} />}
      <View style={styles.over}>
        <Section padded>
          <CompanyHead look="card" company={company} />
        </Section>
      </View>
    </View>
  )
})

interface PartProps {
  title: string
  onMore?: () => void
  children: React.ReactNode
}

const Part = observer(function Part({ title, onMore, children }: PartProps) {
  return (
    <View>
      <PreviewHead title={translate(title)} onMore={onMore} />
      <View style={styles.part}>{children}</View>
    </View>
  )
})

const styles = StyleSheet.create({
  page: { padding: 0, paddingBottom: AppDimens.space, gap: 0 },
  banner: { width: '100%', aspectRatio: 2.5 },
  noBanner: { height: 56, backgroundColor: AppColors.darkBlue },
  over: { marginTop: -AppDimens.space_huge, marginHorizontal: AppDimens.space_small },
  text: { ...textNormalBlack, lineHeight: 22 },
  products: { marginHorizontal: AppDimens.space_small },
  part: {
    gap: AppDimens.space_small,
    marginHorizontal: AppDimens.space_small,
    padding: AppDimens.margin,
    borderRadius: AppDimens.space_small,
    backgroundColor: AppColors.white,
  },
})
