/*
 * Shows the user's company card and, below it, the entries for saved CVs and posted jobs. The
 * entries are plain data: each row gets its title, icon and route from ENTRIES, and a press passes
 * the route to open, which navigates only once signedIn has agreed.
 */
import { observer } from 'mobx-react-lite'
import { ScrollView, StyleSheet, View } from 'react-native'
import { CompanyInfoCard, GetBizIcon, signedIn } from '@/account'
import { HeaderBar } from '@/components/header/HeaderBar'
import { FieldRow } from '@/components/inputs/FieldRow'
import { AppDimens } from '@/components/look/AppDimens'
import { images } from '@/components/look/images'
import { PageContainer } from '@/components/page/PageContainer'
import type { RouteFor } from '@/core/navigation/AppRoutes'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { currentUser } from '@/core/user/currentUser'
import { translate } from '@/i18n/translate'
import { Section } from '@/kit/page/Section'

/**
 * "as const" keeps each route as a literal, from which the parameter type of open is derived,
 * while "satisfies" checks it against RouteFor. A route that the app does not know fails to
 * compile. A new entry needs no change further down, as long as its route is unique, since the
 * route is also the key of the row.
 */
const ENTRIES = [
  {
    title: 'ME_mybusiness_biz_MySaveCvs_title',
    icon: images.crewing.save_cvs,
    route: 'SavedCVsScreen',
  },
  {
    title: 'ME_mybusiness_biz_MyPostedJob_title',
    icon: images.crewing.posted_job,
    route: 'PostedJobsScreen',
  },
] as const satisfies { route: RouteFor; [field: string]: unknown }[]

/** What the user keeps in the crewing business. */
export default observer(function MyCrewingScreen({ navigation }: { navigation: ScreenNavigation }) {
  const user = currentUser.userInformation
  // The check is awaited at each press and not once for the screen. If it resolves to false, the
  // press has no further effect here.
  const open = async (route: (typeof ENTRIES)[number]['route']) => {
    if (await signedIn()) navigation.navigate(route)
  }
  // Rows are parted by a line, except after the last: of two entries, index 0 gets 'line' and
  // index 1 gets 'none'.
  return (
    <>
      <HeaderBar title={translate('ME_mybusiness_biz_ConfigData_Crewing_title')} navigation={navigation} />
      <PageContainer safeArea={false}>
        <ScrollView>
          <CompanyInfoCard navi={navigation} info={user} icon={GetBizIcon(user)} setting={false} />
          <View style={styles.page}>
            <Section>
              {ENTRIES.map(({ title, icon, route }, index) => (
                <FieldRow
                  key={route}
                  frame={index < ENTRIES.length - 1 ? 'line' : 'none'}
                  icon={icon}
                  value={translate(title)}
                  onPress={() => void open(route)}
                />
              ))}
            </Section>
          </View>
        </ScrollView>
      </PageContainer>
    </>
  )
})

const styles = StyleSheet.create({ page: { padding: AppDimens.space_small } })
