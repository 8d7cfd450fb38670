import { observer } from 'mobx-react-lite'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { PaperGrid } from '@/kit/files/PaperGrid'
import { Section } from '@/kit/page/Section'
import type { SiteParams } from './pages'
import { NothingYet, SitePage } from './SitePage'

/** What a company may do, by its papers. */
export default observer(function LicensesScreen(screen: ScreenProps<SiteParams>) {
  return (
    <SitePage {...screen} page="LicensesScreen">
      {({ licenses = [] }) =>
        licenses.length > 0 ? (
          <Section padded>
            <PaperGrid
              columns={2}
              papers={licenses.map(({ name, uri, path }) => ({ name, url: uri || path }))}
            />
          </Section>
        ) : (
          <NothingYet text="minisite_no_licences" />
        )
      }
    </SitePage>
  )
})
