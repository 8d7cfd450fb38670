import { sceneOf } from '../pictures'
import { onReset, sampleId, sampleList } from '../records/lists'

const DAY = 24 * 3_600_000

export interface Broadcast {
  id: string
  messageSource: 'System' | 'Promotion'
  status: 'Published'
  createTime: number
  title: string
  subTitle: string
  coverUrl: string
  extMessage: string
  messageType: 'Card' | 'Text'
  linkUrl: string
}

type Sample = Pick<Broadcast, 'messageSource' | 'title' | 'subTitle'> & { cover?: string; daysAgo: number }

const SAMPLES: Sample[] = [
  {
    messageSource: 'Promotion',
    daysAgo: 1,
    title: 'Free delivery at Jurong all month',
    subTitle:
      'Order deck or engine stores above 2,000 USD and the launch is on us.{{newline}}Valid at every berth.',
    cover: 'Delivered alongside',
  },
  {
    messageSource: 'System',
    daysAgo: 2,
    title: 'Maintenance on Sunday',
    subTitle:
      'Quotations can be read but not sent between 02:00 and 03:00 UTC.{{newline}}The chat stays open.',
  },
  {
    messageSource: 'Promotion',
    daysAgo: 6,
    title: 'Meet 40 bunker suppliers',
    subTitle: 'Send one enquiry and compare offers from Singapore to Rotterdam.',
    cover: 'One enquiry, 40 offers',
  },
  {
    messageSource: 'System',
    daysAgo: 9,
    title: 'Voice messages have arrived',
    subTitle: 'Hold the microphone in any chat to speak. Slide up to cancel.',
  },
]

/** What the platform tells everybody, newest first. */
export const broadcasts = sampleList(() =>
  SAMPLES.map(
    ({ daysAgo, cover, ...sample }, index): Broadcast => ({
      ...sample,
      id: sampleId('1830000000000000001', index),
      status: 'Published',
      createTime: Date.now() - daysAgo * DAY,
      coverUrl: cover ? sceneOf(cover, 710, 300) : '',
      extMessage: '',
      messageType: 'Text',
      linkUrl: '',
    }),
  ),
)

const CHINESE: Record<string, [title: string, subTitle: string] | undefined> = {
  'Free delivery at Jurong all month': [
    '本月裕廊免费送货',
    '订购甲板或机舱物料满 2,000 美元，免收交通艇费用。{{newline}}所有泊位均适用。',
  ],
  'Maintenance on Sunday': [
    '周日系统维护',
    'UTC 02:00 至 03:00 期间可查看报价，但无法发送报价。{{newline}}聊天功能不受影响。',
  ],
  'Meet 40 bunker suppliers': ['40 家燃油供应商等您比价', '一次询价，即可比较从新加坡到鹿特丹的报价。'],
  'Voice messages have arrived': ['语音消息上线', '在聊天中按住麦克风即可说话，上滑取消。'],
}

export function inLanguage(broadcast: Broadcast, language?: string): Broadcast {
  const { title, subTitle } = broadcast
  const [titleZh, subTitleZh] = (language === 'zh' && CHINESE[title]) || [title, subTitle]
  return { ...broadcast, title: titleZh, subTitle: subTitleZh }
}

const read = new Map<string, Set<string>>()
onReset(() => read.clear())

const readBy = (imUserName: string) => read.get(imUserName) ?? new Set()

export const markBroadcastsRead = (imUserName: string, source: string) => {
  const ids = broadcasts.filter(({ messageSource }) => messageSource === source).map(({ id }) => id)
  read.set(imUserName, new Set([...readBy(imUserName), ...ids]))
}

export const unreadBroadcasts = (imUserName: string, source: string) =>
  broadcasts.filter(({ id, messageSource }) => messageSource === source && !readBy(imUserName).has(id)).length
