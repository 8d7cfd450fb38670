/*
 * Draws the groups held in HomeMyTasksStore as a sectioned list. The screen keeps no state of its
 * own: useRefresh, a pull on the list and the error view all lead to the store's getMyTasksInfo,
 * and the observer draws again when the tabs or flags it read change. Each task travels with the
 * type of its group, because that code picks the section title, the card and what a press opens.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'
import { HeaderBar } from '@/components/header/HeaderBar'
import { SectionIndexList } from '@/components/lists/SectionIndexList'
import { AppColors } from '@/components/look/AppColors'
import { MySize } from '@/components/look/AppDimens'
import { NoResultView, RequestErrorView } from '@/components/page/EmptyView'
import { PageContainer } from '@/components/page/PageContainer'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { onOpen, onReturn, useRefresh } from '@/kit/page/useRefresh'
import { openTask, titleOfLine } from '../businesses'
import { HomeMyTasksStore } from './HomeMyTasksStore'
import { TaskCardView } from './TaskCardView'

/** Everything that waits for the user, under the lines of business. */
export default observer(function TaskListScreen({ navigation }: ScreenProps) {
  // Read during the observed render, which is how MobX knows what to redraw for. getMyTasksInfo is
  // called without its store from here on, so it has to work without `this`.
  const { tabs, isLoading, hasFailed, getMyTasksInfo } = HomeMyTasksStore
  useRefresh(getMyTasksInfo, onOpen, onReturn(navigation))
  return (
    <>
      <HeaderBar title={translate('HM_tasks')} navigation={navigation} />
      <PageContainer>
        <SectionIndexList
          sections={tabs.map(({ type, arr }) => ({
            key: titleOfLine(type),
            data: arr.map((task) => ({ type, task })),
          }))}
          renderItem={({ type, task }) => (
            <View style={styles.task}>
              <TaskCardView line={type} task={task} onPress={() => openTask(type, task)} />
            </View>
          )}
          refreshing={isLoading}
          onRefresh={() => void getMyTasksInfo()}
          empty={hasFailed ? <RequestErrorView onPress={() => void getMyTasksInfo()} /> : <NoResultView />}
          style={styles.list}
        />
      </PageContainer>
    </>
  )
})

const styles = StyleSheet.create({
  list: { backgroundColor: AppColors.background },
  task: { paddingBottom: MySize(12) },
})
