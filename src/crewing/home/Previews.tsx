import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { View } from 'react-native'
import { PictureRow } from '@/components/display/PictureRow'
import { images } from '@/components/look/images'
import { MSProductPriceComponent } from '@/components/named/PriceText'
import type { RouteLink } from '@/core/navigation/AppRoutes'
import { NavigationService } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { RecordCard } from '@/kit/lists/RecordCard'
import { PreviewHead } from '@/kit/page/PreviewHead'
import type { OfferedRow } from '../CrewingApi'
import { CvCard } from '../cvs/CvCard'
import type { CrewingHomeStore } from './CrewingHomeStore'
import { wholeLists } from './wholeLists'

const Course = ({ row }: { row: OfferedRow }) => (
  <RecordCard onPress={() => NavigationService.navigate('productDetailNew', { product_id: row.id })}>
    <PictureRow picture={row.url} title={row.name} lines={[row.companyName]}>
      <MSProductPriceComponent price={row.price} uom={row.uom} />
    </PictureRow>
  </RecordCard>
)

const Company = ({ row }: { row: OfferedRow }) => (
  <RecordCard onPress={() => NavigationService.navigate('CompanyDetailsNew', { companyId: row.id })}>
    <PictureRow
      picture={row.logoUrl}
      placeholder={images.icon.Company_Placeholder}
      title={row.name}
      lines={[[row.city, row.countryName].filter(Boolean).join(', ')]}
    />
  </RecordCard>
)

interface PreviewProps<Row> {
  /** Keys. */
  title: string
  subtitle: string
  rows?: readonly Row[]
  all: RouteLink
  draw(row: Row): ReactNode
}

/** Without rows there is no section. */
const Preview = observer(function Preview<Row extends { id: string }>({
  title,
  subtitle,
  rows = [],
  all,
  draw,
}: PreviewProps<Row>) {
  if (rows.length === 0) return null
  return (
    <View>
      <PreviewHead
        title={translate(title)}
        subtitle={translate(subtitle)}
        onMore={() => NavigationService.open(all)}
      />
      {rows.map((row) => (
        <View key={row.id}>{draw(row)}</View>
      ))}
    </View>
  )
}) as <Row extends { id: string }>(props: PreviewProps<Row>) => ReactNode

/** A few of each kind that the business offers. */
export const Previews = observer(function Previews({ store }: { store: CrewingHomeStore }) {
  const { courses, centres, cvs, agencies } = store
  return (
    <>
      <Preview
        title="Crew_home_btn_Training_Courses"
        subtitle="Crew_home_subTitle_Training_Courses"
        rows={courses.data}
        all={wholeLists.courses}
        draw={(row) => <Course row={row} />}
      />
      <Preview
        title="Crew_home_btn_Training_Centers"
        subtitle="Crew_home_subTitle_Training_Centers"
        rows={centres.data}
        all={wholeLists.centres}
        draw={(row) => <Company row={row} />}
      />
      <Preview
        title="Crew_home_btn_Crew_CV"
        subtitle="Crew_home_subTitle_Crew_CV"
        rows={cvs.data}
        all={wholeLists.cvs}
        draw={(cv) => <CvCard cv={cv} />}
      />
      <Preview
        title="Crew_home_btn_Agencies"
        subtitle="Crew_home_subTitle_Agencies"
        rows={agencies.data}
        all={wholeLists.agencies}
        draw={(row) => <Company row={row} />}
      />
    </>
  )
})
