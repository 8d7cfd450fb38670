import { ConversationStore } from '@/chat'
import { loadDictionary } from '@/core/api/dictionaries'
import { ENGLISH } from '@/core/language/language'
import { isDone } from '@/core/request/ErrorCode'
import { CrewManningApi } from '../CrewManningApi'
import { VESSEL_TYPES } from '../CrewTexts'
import { manningCard } from './manningCard'

/** Cards are in English for everybody. */
async function englishVesselType(key: string) {
  const types = await loadDictionary(VESSEL_TYPES, ENGLISH)
  return types?.find(({ dicKey }) => dicKey === key)?.display ?? key
}

interface Recipient {
  /** The user id of the owner, to whom an agency writes. An owner writes to the crewing desk. */
  ownerId?: string
  /** The agency had quoted before. */
  isUpdate?: boolean
}

/** Opens the chat with the other side, and puts the card of an enquiry there, as it stands now. */
export async function postCard(enquiryId: string, { ownerId, isUpdate }: Recipient = {}) {
  const answer = await CrewManningApi.getCrewingIMCard(enquiryId)
  const { data, errorMessage } = answer
  if (!isDone(answer) || !data) return console.warn('[crewing] no card of the enquiry:', errorMessage)
  const card = manningCard(enquiryId, data, await englishVesselType(data['Ship Type']), isUpdate)
  await ConversationStore.getCrewingChat(card, ownerId, !ownerId)
}
