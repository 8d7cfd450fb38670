import { filterWrongMarkDownFormat } from '@/common/texts'
import { ArticleBody } from '@/components/display/ArticleBody'
import { Section } from '@/kit/page/Section'
import { NothingYet, ofCompany, SitePage } from './SitePage'

/** What a company writes of itself. */
export default ofCompany(function AboutUsScreen(visit) {
  return (
    <SitePage {...visit} page="AboutUsScreen">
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
