import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'
import { IconTextButton } from '@/components/buttons/IconTextButton'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textSmallBlack } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import type { PictureSource } from '@/components/look/Picture'
import type { RouteLink } from '@/core/navigation/AppRoutes'
import { NavigationService } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { wholeLists } from './wholeLists'

const { crewing } = images

const ENTRIES: [title: string, icon: PictureSource, link: RouteLink][] = [
  ['Crew_home_btn_Crew_Manning', crewing.crew, ['CrewManningScreen']],
  ['Crew_home_btn_Crew_CV', crewing.cv, wholeLists.cvs],
  ['Crew_home_btn_Agencies', crewing.company_icon, wholeLists.agencies],
  ['Crew_home_btn_Training_Courses', crewing.course, wholeLists.courses],
  ['Crew_home_btn_Training_Centers', crewing.centre, wholeLists.centres],
]

/** The ways to everything that the business offers. */
export const Entries = observer(function Entries() {
  return (
    <View style={styles.entries}>
      {ENTRIES.map(([title, icon, link]) => (
        <IconTextButton
          key={title}
          text={translate(title)}
          icon={icon}
          textFirst={false}
          textStyle={styles.title}
          iconStyle={styles.icon}
          style={styles.entry}
          onPress={() => NavigationService.open(link)}
        />
      ))}
    </View>
  )
})

const styles = StyleSheet.create({
  entries: {
    flexDirection: 'row',
    margin: AppDimens.space_small,
    marginBottom: 0,
    paddingVertical: AppDimens.space_small,
    borderRadius: AppDimens.space_small,
    backgroundColor: AppColors.white,
  },
  entry: {
    flex: 1,
    flexDirection: 'column',
    justifyContent: 'flex-start',
    paddingHorizontal: AppDimens.space_2,
  },
  title: textSmallBlack,
  icon: { width: 28, height: 28 },
})
