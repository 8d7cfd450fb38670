import { observer } from 'mobx-react-lite'
import { ArticleBody } from '@/components/display/ArticleBody'
import { EmptyView } from '@/components/page/EmptyView'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { Section } from '@/kit/page/Section'
import type { SiteParams } from './pages'
import { SitePage } from './SitePage'

/** What a company writes of itself. */
export default observer(function AboutUsScreen(screen: ScreenProps<SiteParams>) {
  return (
    <SitePage {...screen} page="AboutUsScreen">
      {({ companyIntro }) =>
        companyIntro ? (
          <Section padded>
            <ArticleBody text={companyIntro} />
          </Section>
        ) : (
          <EmptyView title={translate('minisite_no_introduction')} />
        )
      }
    </SitePage>
  )
})
