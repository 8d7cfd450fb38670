/*
 * Fills the chat with sample conversations as soon as it is imported, and once more on each reset
 * of the records. `fill` describes every conversation as a `Talk`, and `hold` plays it line by
 * line through the ordinary calls for opening, sending and reading. All times are counted back
 * from the present, so the samples look recent whenever they are made.
 */
import { BizType, MessageTemplate, NotificationEvent } from '@/chat/ChatConstants'
import { MessageType } from '@/chat/client/IMConstant'
import type { ChatCard, MessageExt } from '@/chat/records'
import { fileAddress } from '../files'
import { sceneOf } from '../pictures'
import { onReset } from '../records/lists'
import { accounts, findUser, users } from '../records/users'
import { type Account, accountOfUser, contactOf, deskOf } from './accounts'
import { clearUnread, type Draft, markRead, openConversation, send } from './conversations'

/**
 * In milliseconds, the unit of `Date.now()`, from which `hold` reckons.
 */
const MINUTE = 60_000
const HOUR = 60 * MINUTE
const DAY = 24 * HOUR

/** On the market: a press on their cards opens them. */
const sampleRequests = {
  soybeans: '416772000000000118',
  bunkers: '416685000000000011',
  deckStores: '418383000000000001',
}

/**
 * Throws instead of returning nothing, so a sample address without a user stops the import at once
 * and names the address.
 */
const userAccount = (email: string) => {
  const user = findUser(email)
  if (!user) throw new Error(`No sample user ${email}`)
  return accountOfUser(user)
}

/**
 * Cuts an account down to the two fields that go along in the `ext` of a message, both for its
 * speaker and for the members named in a group notice.
 */
const who = ({ imUserName, imNickName }: Account) => ({ imUserName, imNickName })

const text = (words: string, ext: MessageExt = {}): Draft => ({
  body: { type: MessageType.text, text: words },
  ext,
})

/**
 * A card is an ordinary text message whose details travel as `ext`. Its text is that of the
 * subtitle, or empty where the subtitle has none, as with the cargo card, which lists ports
 * instead.
 */
const card = (details: ChatCard): Draft => text(details.subTitle?.text ?? '', details)

/**
 * The scene is drawn at 1200 by 800 and `size` tells the reader the same, so change both together.
 * One address serves as picture and as thumbnail.
 */
const picture = (words: string): Draft => {
  const remotePath = sceneOf(words, 1200, 800)
  const size = { width: 1200, height: 800 }
  const displayName = `${words}.svg`
  return { body: { type: MessageType.image, remotePath, thumbnailRemotePath: remotePath, size, displayName } }
}

/**
 * The length is just what the caller states; no file is measured here.
 */
const document = (displayName: string, fileLength: number): Draft => ({
  body: { type: MessageType.file, displayName, fileLength, remotePath: fileAddress(`im/${displayName}`) },
})

/**
 * The first of `people` is passed on as `groupOwner`, even where the talk has no `groupName`. The
 * reader in `behind` is compared by identity, so it has to be the very object that stands in
 * `people`.
 */
interface Talk {
  people: Account[]
  bizType: BizType
  groupName?: string
  /** How long ago it began. */
  began: number
  /** Who says what, and how long after the line before. */
  lines: [speaker: Account, pause: number, draft: Draft][]
  /** Have not looked since the last lines. */
  behind?: [reader: Account, unread: number]
}

/**
 * Whether this is a group depends on `groupName` being given at all; the name also makes the
 * `bizId`, which stays empty for talks between two.
 */
function hold({ people, bizType, groupName, began, lines, behind }: Talk) {
  const { conversation } = openConversation({
    groupChat: groupName !== undefined,
    bizType,
    bizId: groupName ? `sample-${groupName}` : '',
    groupName,
    groupOwner: people[0]?.imUserName ?? '',
    members: people,
  })
  // The pauses add up from here, and their sum has to stay below `began`, or the last lines lie in
  // the future. The bunker talk began 5 hours ago and its pauses come to 85 minutes, so its last
  // line is 3 hours 35 minutes old.
  let timestamp = Date.now() - began
  lines.forEach(([speaker, pause, draft], index) => {
    timestamp += pause
    // A `who` in the draft's own `ext` would win over the speaker's, as it is spread later.
    send(conversation, speaker.imUserName, { ...draft, ext: { who: who(speaker), ...draft.ext }, timestamp })
    for (const reader of people) {
      // Skips the reader who is behind for the last lines. With 7 lines and 2 unread, indexes 5
      // and 6 are skipped, so the reader has last read up to index 4.
      if (reader === behind?.[0] && index >= lines.length - behind[1]) continue
      // Runs after every line and for the speaker too, so that everybody who is not behind ends
      // with nothing unread.
      markRead(conversation, reader.imUserName)
      clearUnread(conversation, reader.imUserName)
    }
  })
}

function fill() {
  const mara = userAccount(accounts.buyer)
  const teo = userAccount(accounts.supplier)
  const yulan = userAccount(accounts.both)
  const ilse = userAccount(accounts.cargoOwner)
  const joost = contactOf('Deepwell')
  const nurul = contactOf('Lighthouse')
  const bunkerDesk = deskOf(BizType.BUNKERING) as Account
  const helpDesk = deskOf(BizType.COMMON) as Account

  // Every user gets a welcome from the help desk, but only the newcomer still has it unread: 1
  // line less 1 unread leaves index 0 to be skipped.
  for (const user of users) {
    const newcomer = accountOfUser(user)
    hold({
      people: [helpDesk, newcomer],
      bizType: BizType.COMMON,
      began: 9 * DAY,
      lines: [
        [helpDesk, 0, text(`Welcome aboard, ${user.name}. Ask us anything about Harborly, day or night.`)],
      ],
      behind: user.email === accounts.newcomer ? [newcomer, 1] : undefined,
    })
  }

  hold({
    people: [mara, nurul],
    bizType: BizType.PORT_AGENCY,
    began: 3 * DAY,
    lines: [
      [
        mara,
        0,
        card({
          code: MessageTemplate.PA.ENQUIRY,
          title: { text: 'Port agency enquiry' },
          subTitle: { text: 'Port Klang, discharge of 28,000 t steel coils' },
          image: sceneOf('Port Klang', 300, 300),
          content: [
            ['Vessel', 'Lantern Grace'],
            ['ETA', '3 days from now'],
          ],
        }),
      ],
      [
        nurul,
        12 * MINUTE,
        text('Thank you. Westports expects two days of waiting, I have put her on the line-up.'),
      ],
      [nurul, 2 * MINUTE, document('Proforma disbursement account.pdf', 184_320)],
      [mara, 40 * MINUTE, text('Received, we confirm the appointment.')],
    ],
  })

  hold({
    people: [yulan, ilse],
    bizType: BizType.CHARTERING,
    began: 26 * HOUR,
    lines: [
      [
        ilse,
        0,
        card({
          code: MessageTemplate.Chartering.CARGO,
          id: sampleRequests.soybeans,
          title: { text: 'Cargo' },
          subTitle: {
            ports: [
              { portName: 'Santos', code2d: 'BR' },
              { portName: 'Qingdao', code2d: 'CN' },
            ],
          },
          content: [
            ['Cargo', '60,000 t soya beans'],
            ['Laycan', '10 to 20 of next month'],
          ],
        }),
      ],
      [ilse, MINUTE, text('Would Jade Heron make these dates?')],
      [yulan, 25 * MINUTE, text('她下周在桑托斯卸完货，时间刚好。She opens in Santos next week, so yes.')],
      [yulan, MINUTE, text('38.50 per tonne, free in and out.')],
      [ilse, 3 * HOUR, text('Our ceiling is 36.75. Can we meet there?')],
    ],
    behind: [yulan, 1],
  })

  // The first line is the notice that the group was made: its text is empty, and `members` names
  // those whom the speaker brought in, not herself. Both opening lines have a pause of 0 and so
  // the same timestamp, which leaves their order to the order of sending.
  hold({
    people: [mara, joost, bunkerDesk],
    bizType: BizType.BUNKERING,
    groupName: 'Lantern Grace, bunkers Rotterdam',
    began: 5 * HOUR,
    lines: [
      [
        mara,
        0,
        text('', { event: NotificationEvent.MESSAGE_CREATE_GROUP, members: [joost, bunkerDesk].map(who) }),
      ],
      [
        mara,
        0,
        card({
          code: MessageTemplate.BU.ENQUIRY,
          id: sampleRequests.bunkers,
          title: { text: 'Bunker enquiry' },
          subTitle: { text: 'Rotterdam, 650 t VLSFO and 40 t LSMGO' },
          image: sceneOf('Rotterdam', 300, 300),
          content: [
            ['Vessel', 'Lantern Grace'],
            ['Delivery', 'By barge, Maasvlakte'],
          ],
        }),
      ],
      [
        joost,
        9 * MINUTE,
        text('Barge Waterhoen is free on the 14th from 06:00. 548 for the VLSFO, 702 for the gas oil.'),
      ],
      [bunkerDesk, 6 * MINUTE, text('The price holds until 17:00 Rotterdam time.')],
      [joost, 70 * MINUTE, picture('Waterhoen at the jetty')],
    ],
    behind: [mara, 2],
  })

  hold({
    people: [mara, teo],
    bizType: BizType.SUPPLY,
    began: 2 * HOUR,
    lines: [
      [
        mara,
        0,
        card({
          code: MessageTemplate.Supply.RFQ,
          id: sampleRequests.deckStores,
          title: { text: 'Request for quotation' },
          subTitle: { text: 'Deck stores for Lantern Grace, 42 items' },
          image: sceneOf('Deck stores', 300, 300),
          content: [
            ['Port', 'Singapore'],
            ['Needed by', 'The day after tomorrow'],
          ],
        }),
      ],
      [teo, 4 * MINUTE, text('Good morning Mara, all in stock but the 64 mm mooring rope.')],
      [teo, MINUTE, picture('64 mm or 60 mm rope')],
      [teo, MINUTE, text('We can offer 60 mm at the same breaking load. Would that do?')],
      [mara, 22 * MINUTE, text('The superintendent agrees. Please send the quotation.')],
      [teo, 18 * MINUTE, document('Quotation SS000362.pdf', 96_256)],
      [teo, MINUTE, text('Delivery alongside is included.')],
    ],
    behind: [mara, 2],
  })
}

// Has to come after the constants above: the helpers are arrow functions in `const`, and calling
// `fill` before they are set would throw.
fill()
onReset(fill)
