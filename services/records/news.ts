/*
 * Produces news articles in English or Chinese from a fixed table. Ids, dates and pictures are
 * worked out anew on each call from an article's position and English subject, so nothing is
 * stored between calls. Articles are listed from the newest to the oldest.
 */
import { sceneOf } from '../pictures'
import { sampleId } from './lists'

const DAY = 86_400_000

/** Channel, then subject and content in English and in Chinese. */
const ARTICLES = [
  [
    'articles',
    'Berth windows shorten as grain season opens',
    `Terminals on the east coast ask owners to confirm arrival **72 hours ahead**. Vessels without a confirmed window wait at the outer anchorage.

## What to send
- The expected time of arrival, with the draught
- The last three ports
- The agent on duty`,
    '粮食季开始，靠泊窗口缩短',
    `东海岸码头要求船东**提前72小时**确认抵港时间，未确认窗口的船舶须在外锚地等候。

## 需提交的资料
- 预计抵港时间和吃水
- 最近三个挂靠港
- 值班代理`,
  ],
  [
    'articles',
    'What a hull inspection tells about fuel use',
    'A slightly fouled hull costs a panamax three tonnes of fuel a day. Cleaning pays for itself within two weeks at sea.',
    '船体检查与燃油消耗的关系',
    '轻度污底会让一艘巴拿马型船每天多耗三吨燃油，清洗费用在海上两周内即可收回。',
  ],
  [
    'market',
    'Capesize rates firm on iron ore demand',
    'Charterers took eleven vessels for December loading. Owners now ask for a dollar a tonne more than last week.',
    '铁矿石需求推高海岬型船运价',
    '租家已租下十一艘船用于十二月装货，船东报价较上周每吨上涨一美元。',
  ],
  [
    'market',
    'Very low sulphur fuel steady in Singapore',
    'Stocks are ample and barges are free within three days. Prices moved by less than one percent.',
    '新加坡低硫燃油价格平稳',
    '库存充足，三天内可安排供油驳船，价格波动不足百分之一。',
  ],
  [
    'people',
    'Four cadets finish their first year at sea',
    'They joined a bulk carrier in Santos and signed off in Qingdao, with 290 days of sea time each.',
    '四名实习生完成首个海上年度',
    '他们在桑托斯登上散货船，在青岛离船，每人积累了290天海上资历。',
  ],
  [
    'people',
    'A chandler who knows every gangway',
    'For thirty years she has carried fresh bread to crews before the pilot leaves.',
    '熟悉每一座舷梯的船供商',
    '三十年来，她总在引航员离船之前把新鲜面包送到船员手中。',
  ],
]

/**
 * Position counts before the channel filter, so an article keeps its id and age whichever channel
 * is asked for: "market" gives the ids ending in 3 and 4, dated three and four days back. Any
 * language but "zh" gets English. The picture is chosen by the first word of the English subject,
 * so both languages show the same one. Without a channel all articles come back; an unknown
 * channel gives none.
 */
export const newsIn = (language = 'en', channel?: string) =>
  ARTICLES.map(([kind, subject = '', content, subjectZh, contentZh], index) => ({
    id: sampleId('1710000000000000001', index),
    channel: kind,
    subject: language === 'zh' ? subjectZh : subject,
    content: language === 'zh' ? contentZh : content,
    featurePic: sceneOf(subject.split(' ')[0] ?? '', 336, 336),
    createdDate: new Date(Date.now() - (index + 1) * DAY).toISOString(),
  })).filter((article) => !channel || article.channel === channel)
