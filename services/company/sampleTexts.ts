/** Of companies whose introduction is in English only, by the first word of the name. */
export const CHINESE: Record<string, string | undefined> = {
  Northern: '拥有并管理八艘散货船和一艘成品油轮。',
  Amber: '以六艘船经营东亚至印度洋航线的出租业务。',
  Saltgrass: '经营粮食、化肥和矿产，年贸易量约三百万吨。',
  Pale: '专营爱琴海沿海贸易。',
  Seven: '为散货船、油轮和集装箱船派遣高级船员与普通船员。',
  Deepwell: '安特卫普至汉堡沿线驳船供应船用燃料。',
  Cormorant: '锚地加油，每艘驳船均配备质量流量计。',
  Lighthouse: '自1988年起代理马来西亚各港口业务。',
  Thymari: '家族经营至第三代，拥有散货船和油轮。',
  Yukimine: '日本建造的船舶，多数以长期租约运营。',
  Lanting: '承运散货、化学品和集装箱，往来中国与世界各地。',
  Sundbakken: '在北方海域经营油轮、气体船、近海货船和供应船。',
  Heather: '干货船与成品油轮，一家即可。',
  Monsoon: '从拖驳到巴拿马型船，覆盖整个印度洋。',
  Incirli: '近海货船、化学品船和拖轮，从黑海到苏伊士。',
  White: '机动与风帆游艇，配备船员，按周或按季出租。',
  Ferncroft: '来自十一个产地的粮食、油籽和食糖。',
  Red: '为亚洲钢厂供应铁矿石、煤炭和铝土矿。',
  Jinhe: '经营钢材、废钢和项目货物。',
  Tallow: '散装植物油和化学品。',
  Coldharbour: '原油、成品油和天然气。',
  Short: '为客户租入集装箱船、海工船和游艇。',
}

interface Article {
  /** Stands in its picture, in every language. */
  sign: string
  subject: [string, string]
  content: [string, string]
}

interface Site {
  introduction?: [string, string]
  people?: [name: string, department: string, position: string][]
  /** What stands in them, in every language. */
  banners?: string[]
  news?: Article[]
}

/** Companies that have taken care of their pages. */
export const SITES: Record<string, Site | undefined> = {
  Tide: {
    introduction: [
      `We began in 1994 with one van, one telephone and a list of ships due. Today eleven vans and two launches leave Chandler Loop before the sun is up.

## What we bring on board
- Deck, engine and cabin stores from 6,000 articles in stock
- Spare parts within three days, with the maker's certificate
- Bunkers and lubricants by barge
- Cash, crew and papers, as your agent

## What you can count on
1. The list is checked twice, on the shelf and on the van
2. A launch waits when your ship is late
3. What is wrong is put right at the next port

> If something is wrong with a delivery, call the number on the van: it is still the owner who answers.`,
      `1994年起家时，我们只有一辆货车、一部电话和一张船期表。如今，十一辆车、两艘艇每天天亮前就从钱德勒环路出发。

## 我们送什么
- 甲板、机舱和客舱物料，常备现货6,000种
- 备件三天内送到，附原厂证书
- 驳船供应燃油和滑油
- 代理船长借支、船员换班和单证

## 您可以放心的是
1. 清单核对两遍：出库一遍，装车一遍
2. 船舶晚到，交通艇照等
3. 有差错，下一港补上

> 送货有差错，请拨车身上的号码，接电话的仍是老板本人。`,
    ],
    people: [
      ['Teo Kai Wen', 'Management', 'Managing Director'],
      ['Siti Rahmah', 'Ship Supply', 'Head of Sales'],
      ['Marcus Oon', 'Operations', 'Night Desk'],
    ],
    banners: ['Tide & Anvil · 1994', 'Tide & Anvil · 24/7'],
    news: [
      {
        sign: 'Tide Runner',
        subject: ['A second launch for the eastern anchorage', '东锚地新增第二艘交通艇'],
        content: [
          `From this month the **Tide Runner** carries up to four tonnes of stores to the eastern anchorage, by day and by night.

## For your next call
- Order until noon for delivery on the same evening
- Free of charge for orders from USD 1,500`,
          `自本月起，**“潮行者”号**交通艇昼夜往返东锚地，每趟可载四吨物料。

## 下次靠港时
- 中午前下单，当晚送达
- 满1,500美元免交通艇费`,
        ],
      },
      {
        sign: '5 Chandler Loop',
        subject: ['Bonded warehouse certified again', '保税仓再次通过认证'],
        content: [
          'The auditors counted for three days and found every bottle. The licence holds for another five years.',
          '审核人员清点了三天，一瓶不差。许可证再延五年。',
        ],
      },
      {
        sign: '4 °C',
        subject: ['Fresh provisions now from the cold van', '生鲜改由冷藏车配送'],
        content: [
          'Vegetables, meat and fish travel at four degrees from our door to your galley. The driver hands over the temperature log.',
          '蔬菜、肉类和鱼从仓库到厨房全程四度冷藏，司机随货交付温度记录。',
        ],
      },
    ],
  },
  Amber: {
    introduction: [
      `Amber Quay charters out six vessels between East Asia and the Indian Ocean.

## Our ships
- Two supramaxes with grabs
- Three handysizes, box-shaped, for steel and timber
- One product tanker

Masters stay with us for eleven years on average. That is why our ships look the way they do.`,
      `琥珀码头海运以六艘船经营东亚至印度洋航线的出租业务。

## 我们的船队
- 两艘自带抓斗的超灵便型船
- 三艘箱形货舱灵便型船，适装钢材和木材
- 一艘成品油轮

船长平均在公司服务十一年，船况如何，登轮便知。`,
    ],
    people: [
      ['Shen Yulan', 'Chartering', 'General Manager'],
      ['Pan Haoran', 'Operations', 'Fleet Superintendent'],
    ],
    banners: ['Amber Quay'],
    news: [
      {
        sign: 'Amber Crane',
        subject: ['Docking of the Amber Crane finished early', '“琥珀鹤”轮提前完成坞修'],
        content: [
          'New coating, new propeller polish, and two days ahead of the plan. She burns a tonne less a day.',
          '船底重涂、螺旋桨抛光，比计划提前两天完工，日耗油减少一吨。',
        ],
      },
    ],
  },
  Seven: {
    introduction: [
      `Seven Ropes finds crews for bulk carriers, tankers and container ships.

- 2,400 seafarers on file, each interviewed in person
- Replacements on board within ten days
- Families can reach us at any hour`,
      `七缆船员管理公司为散货船、油轮和集装箱船配备船员。

- 在册海员2,400名，逐一面试
- 十天内安排替换船员登轮
- 家属可随时联系我们`,
    ],
    people: [
      ['Rosario Quiambao', 'Management', 'President'],
      ['Jun Reyes', 'Crewing', 'Crewing Manager'],
    ],
    banners: ['Seven Ropes'],
  },
}
