import { observable, runInAction } from 'mobx'
import { firstLetter } from '@/common/pinyin'
import { deepCopy } from '@/common/records'
import { forgetAtSignOut } from '@/core/user/userData'
import { Bucket } from './embedded/chatConstants'

export interface Contact {
  id: string
  name?: string
}

export interface ContactSection {
  key: string
  data: Contact[]
}

const State = observable({
  /** Most contacts that one search returns. */
  limit: 100,
  contacts: [] as Contact[],
  data: [] as Contact[],
  labels: [] as string[],
  loading: false,
  originData: [] as Contact[],
  error: null as unknown,
  query: '',
  dataArray: Bucket as ContactSection[],
})

forgetAtSignOut(() =>
  runInAction(() => Object.assign(State, { contacts: [], data: [], labels: [], originData: [], query: '' })),
)

const filterContacts = ({ name }: Contact, text: string) => Boolean(name?.toLowerCase().includes(text))

function fetchContacts(query: string, limit: number) {
  const text = query.toLowerCase()
  return State.contacts.filter((contact) => !text || filterContacts(contact, text)).slice(0, limit)
}

/** Contacts with a search and a letter index. */
export const contactStore = {
  State,
  Actions: {
    filterContacts,
    fetchContacts,

    async fetchContactsRequest() {
      runInAction(() => {
        State.loading = true
        State.originData = fetchContacts(State.query, State.limit)
        State.loading = false
      })
    },

    /** The result by letter, and the letters in use. */
    handleSearch() {
      const sections = deepCopy(State.dataArray)
      for (const contact of State.originData) {
        const letter = firstLetter(contact.name ?? '') || '#'
        sections.find(({ key }) => key === letter)?.data.push(contact)
      }
      const delData = sections.filter(({ data }) => data.length > 0)
      return { delData, letterData: delData.map(({ key }) => key) }
    },
  },
}
