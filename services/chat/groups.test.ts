/*
 * Calls the chat group endpoints as the buyer and the supplier of one bunkering deal, and checks
 * how a deal under way protects its group and how a group is renamed. Both tests share the records
 * that the services hold in memory, and the first alters them: it moves `order` on and deletes the
 * group.
 */
import { paths } from '@/chat/endpoints'
import { addressOf } from '@/core/settings/operations'
import { signedIn } from '../../tests/marketCalls'
import { type Deal, deals, idAs } from '../market/deals'
import { isSide, userNamed } from '../market/parties'
import { apply } from '../market/steps'
import { accountOfUser } from './accounts'
import { conversations } from './conversations'

const buyer = signedIn('buyer')
const supplier = signedIn('supplier')

/**
 * The cast hides the `undefined` that `find` gives when no deal matches, so such a lack shows only
 * once the tests run.
 */
const order = deals.find(
  (deal) =>
    deal.kind === 'bunkering.offer' &&
    deal.status === 'V' &&
    isSide(deal, 'buyer', userNamed('buyer')) &&
    isSide(deal, 'seller', userNamed('supplier')),
) as Deal

test('the chat of a deal stays for both sides until the deal is over', async () => {
  const { data } = await buyer.post(addressOf(paths.createOrderConversations), {
    supplyId: idAs('supplyId', order),
  })
  const groupId: string = data.conversationId
  const groupOwner = accountOfUser(userNamed('buyer')).imUserName
  const disband = async () =>
    (await buyer.post(addressOf(paths.imbrokerDeleteChatGroup), { groupId, groupOwner })).errorMessage
  const isSeenUnderWay = async () =>
    (await supplier.post(addressOf(paths.imbrokerGetChatGroupInfos), [groupId])).data[0].isDealUnderWay

  const { imUserName } = accountOfUser(userNamed('supplier'))
  const removal = await buyer.post(addressOf(paths.imbrokerRemoveChatGroupMember), {
    groupId,
    groupOwner,
    groupMembers: [{ imUserName }],
  })
  expect(removal.errorMessage).toMatch(/removed once the deal is over/)
  expect(await disband()).toMatch(/disbanded once the deal is over/)
  expect(await isSeenUnderWay()).toBe(true)

  // This step alone separates the refusals above from the success below.
  apply(order, 'confirm')
  expect(await isSeenUnderWay()).toBe(false)
  expect(await disband()).toBe('')
  expect(conversations.has(groupId)).toBe(false)
})

test('a group has a name', async () => {
  const [groupId, group] = [...conversations].find(([, { groupName }]) => groupName) ?? []
  const rename = (groupName: string) =>
    buyer.post(addressOf(paths.imbrokerUpdateChatGroup), { groupId, groupName, maxMembers: 100 })
  // U+3000 is the ideographic space: a name of nothing but white space has to count as empty, not
  // only one of plain blanks.
  expect((await rename(' \u3000 ')).errorMessage).toMatch(/enter a group name/)
  await rename(' Rotterdam ')
  expect(group?.groupName).toBe('Rotterdam')
})
