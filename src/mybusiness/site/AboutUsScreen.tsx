import { observer } from 'mobx-react-lite'
import { filterWrongMarkDownFormat } from '@/common/texts'
import { ArticleBody } from '@/components/display/ArticleBody'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { Section } from '@/kit/page/Section'
import type { SiteParams } from './pages'
import { NothingYet, SitePage } from './SitePage'

/** What a company writes of itself. */
export default observer(function AboutUsScreen(screen: ScreenProps<SiteParams>) {
  return (
    <SitePage {...screen} page="AboutUsScreen">
      {({ companyIntro }) =>
        companyIntro ? (
          <Section padded>
            <ArticleBody text={filterWrongMarkDownFormat(companyIntro)} />
          </Section>
        ) : (
          <NothingYet text="minisite_no_introduction" />
        )
      }
    </SitePage>
  )
})
