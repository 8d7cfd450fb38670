/*
 * Lists a company's papers in two columns once its details are there, and shows a line of text
 * instead when the list is missing or empty.
 */
import { PaperGrid } from '@/kit/files/PaperGrid'
import { Section } from '@/kit/page/Section'
import { NothingYet, ofCompany, SitePage } from './SitePage'

/** What a company may do, by its papers. */
export default ofCompany(function LicensesScreen(visit) {
  return (
    <SitePage {...visit} page="LicensesScreen">
      {({ licenses = [] }) =>
        licenses.length > 0 ? (
          <Section padded>
            <PaperGrid columns={2} papers={licenses.map(({ name, uri = '' }) => ({ name, url: uri }))} />
          </Section>
        ) : (
          <NothingYet text="minisite_no_licences" />
        )
      }
    </SitePage>
  )
})
