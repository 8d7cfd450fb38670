import { observer } from 'mobx-react-lite'
import { ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { Carousel } from '@/components/display/Carousel'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, MySize, width } from '@/components/look/AppDimens'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { Room } from '@/components/page/Room'
import { NavigationService } from '@/core/navigation/NavigationService'
import { currentUser } from '@/core/user/currentUser'
import { translate } from '@/i18n/translate'
import { openTask, titleOfLine } from '../businesses'
import { HomeMyTasksStore } from './HomeMyTasksStore'
import { TaskCardView } from './TaskCardView'

const TURNS_EVERY = 5000

/** What waits for the user, a tab for each line of business. Without tasks it takes no room. */
export default observer(function HomeMyTasksCarousel() {
  const { tabs, selected, setTabBarIndex, isAwaited } = HomeMyTasksStore
  const { fontScale } = useWindowDimensions()
  const group = tabs[selected]
  if (!group)
    return (
      <Room
        store={{ isAwaited: isAwaited && currentUser.isLogin }}
        height={HEIGHT + TEXTS * (fontScale - 1)}
        style={styles.room}
      />
    )
  return (
    <View style={styles.block}>
      <View style={styles.head}>
        <Touchable style={styles.all} onPress={() => NavigationService.navigate('TaskListScreen')}>
          <Text style={styles.title} accessibilityRole="header" numberOfLines={1}>
            {translate('HM_HomePage_MyTasks_title')}
          </Text>
          <Picture source={images.icon.next} size={MySize(16)} tintColor={AppColors.white} />
        </Touchable>
        <ScrollView
          horizontal
          showsHorizontalScrollIndicator={false}
          contentContainerStyle={styles.tabs}
          accessibilityRole="tablist"
        >
          {tabs.map(({ type }, index) => (
            <Tab
              key={type}
              title={titleOfLine(type)}
              isSelected={index === selected}
              onPress={() => setTabBarIndex(index)}
            />
          ))}
        </ScrollView>
      </View>
      {/* Another line of business begins with its first card. */}
      <Carousel key={group.type} width={PAGE} autoplayTimeout={TURNS_EVERY} style={styles.cards}>
        {group.arr.map((task, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the fields that name a task differ
          <View key={index} style={styles.page}>
            <TaskCardView line={group.type} task={task} onPress={() => openTask(group.type, task)} />
          </View>
        ))}
      </Carousel>
    </View>
  )
})

interface TabProps {
  title: string
  isSelected: boolean
  onPress: () => void
}

function Tab({ title, isSelected, onPress }: TabProps) {
  return (
    <Touchable accessibilityRole="tab" aria-selected={isSelected} style={styles.tab} onPress={onPress}>
      {/* The bold title keeps the room, so that the strip stays where it is. */}
      <Text style={[styles.tabTitle, styles.selectedTitle, !isSelected && styles.unseen]}>{title}</Text>
      {!isSelected && (
        <Text style={[styles.tabTitle, styles.over]} numberOfLines={1} aria-hidden>
          {title}
        </Text>
      )}
      <View style={[styles.mark, !isSelected && styles.unseen]} />
    </Touchable>
  )
}

const PAGE = width - MySize(20)
/** Between those with the shortest and the longest cards, and what of it grows with the texts. */
const HEIGHT = MySize(250)
const TEXTS = MySize(150)

const styles = StyleSheet.create({
  block: {
    width: PAGE,
    alignSelf: 'center',
    paddingBottom: MySize(10),
    borderRadius: MySize(12),
    backgroundColor: AppColors.baseColor,
  },
  room: { width: PAGE, alignSelf: 'center', borderRadius: MySize(12) },
  head: { flexDirection: 'row', alignItems: 'center', height: MySize(48), paddingLeft: MySize(14) },
  all: { flexShrink: 0, flexDirection: 'row', alignItems: 'center', minHeight: 44, marginRight: MySize(2) },
  title: {
    fontSize: AppDimens.font_size_middle,
    fontWeight: AppDimens.weight_700,
    color: AppColors.white,
  },
  tabs: { flexGrow: 1, justifyContent: 'flex-end', paddingRight: MySize(4) },
  tab: { minHeight: 44, justifyContent: 'center', alignItems: 'center', paddingHorizontal: MySize(7) },
  tabTitle: { fontSize: AppDimens.font_size_normal, lineHeight: MySize(20), color: AppColors.white },
  selectedTitle: { fontWeight: AppDimens.weight_700 },
  over: { position: 'absolute', opacity: 0.85 },
  unseen: { opacity: 0 },
  mark: { width: MySize(16), height: 3, borderRadius: 1.5, backgroundColor: AppColors.white },
  cards: { paddingBottom: MySize(14) },
  page: { flexGrow: 1, minHeight: MySize(170) },
})
