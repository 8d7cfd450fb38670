import { serverTime } from '@/core/session/serverTime'
import { StorageManager } from '@/core/storage/StorageManager'
import { type Activity, HomeApi } from '../HomeApi'
import { isDue, type Shown } from './shownToday'

const KEPT = 'ShownActivities'

/** What the operator wants the user to see at this start. */
export async function findActivities() {
  const { data } = await HomeApi.getMarineActivitys({})
  // Without an answer, nothing is forgotten either.
  if (!Array.isArray(data?.records)) return []
  const history = (await StorageManager.awaitLoad<Shown<Activity>[]>(KEPT)) || []
  // One without a picture would be an empty box.
  const records = data.records.filter(({ bannerImageUrl }) => bannerImageUrl)
  const checked = records.map((activity) => {
    const before = history.find(
      ({ id, remindMode }) => id === activity.id && remindMode === activity.remindMode,
    )
    const due = isDue(activity, before)
    return { due, activity: { ...activity, latestShowTime: due ? serverTime() : before?.latestShowTime } }
  })
  await StorageManager.save(
    KEPT,
    checked.map(({ activity }) => activity),
  )
  return checked.filter(({ due }) => due).map(({ activity }) => activity)
}
