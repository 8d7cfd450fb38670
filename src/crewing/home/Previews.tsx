import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { PICTURE, PictureRow } from '@/components/display/PictureRow'
import { AppDimens } from '@/components/look/AppDimens'
import { images } from '@/components/look/images'
import { MSProductPriceComponent } from '@/components/named/PriceText'
import { Room } from '@/components/page/Room'
import type { RouteLink } from '@/core/navigation/AppRoutes'
import { NavigationService } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { RecordCard } from '@/kit/lists/RecordCard'
import { PreviewHead } from '@/kit/page/PreviewHead'
import type { OfferedRow } from '../CrewingApi'
import { CvCard } from '../cvs/CvCard'
import { type CrewingHomeStore, FEW } from './CrewingHomeStore'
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

const PICTURE_ROW = PICTURE + 2 * AppDimens.margin
/** Its texts are higher than the picture. */
const CV = PICTURE_ROW + 6

interface PreviewProps<Row> {
  /** Keys. */
  title: string
  subtitle: string
  rows: { data?: readonly Row[]; isAwaited: boolean }
  /** Of a card. */
  height?: number
  all: RouteLink
  draw(row: Row): ReactNode
}

/** Without rows there is no section. */
const Preview = observer(function Preview<Row extends { id: string }>({
  title,
  subtitle,
  rows,
  height = PICTURE_ROW,
  all,
  draw,
}: PreviewProps<Row>) {
  const { data = [], isAwaited } = rows
  if (data.length === 0 && !isAwaited) return null
  return (
    <View>
      <PreviewHead
        title={translate(title)}
        subtitle={translate(subtitle)}
        onMore={() => NavigationService.open(all)}
      />
      <Room
        store={rows}
        height={FEW * (height + AppDimens.space_small) - AppDimens.space_small}
        style={styles.room}
      >
        {data.map((row) => (
          <View key={row.id}>{draw(row)}</View>
        ))}
      </Room>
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
        rows={courses}
        all={wholeLists.courses}
        draw={(row) => <Course row={row} />}
      />
      <Preview
        title="Crew_home_btn_Training_Centers"
        subtitle="Crew_home_subTitle_Training_Centers"
        rows={centres}
        all={wholeLists.centres}
        draw={(row) => <Company row={row} />}
      />
      <Preview
        title="Crew_home_btn_Crew_CV"
        subtitle="Crew_home_subTitle_Crew_CV"
        rows={cvs}
        height={CV}
        all={wholeLists.cvs}
        draw={(cv) => <CvCard cv={cv} />}
      />
      <Preview
        title="Crew_home_btn_Agencies"
        subtitle="Crew_home_subTitle_Agencies"
        rows={agencies}
        all={wholeLists.agencies}
        draw={(row) => <Company row={row} />}
      />
    </>
  )
})

const styles = StyleSheet.create({
  room: { marginTop: AppDimens.space_small, marginHorizontal: AppDimens.space_small },
})
