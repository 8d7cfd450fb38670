import { makeAutoObservable, runInAction } from 'mobx'
import { latest } from '@/common/latest'
import { type DictionaryEntry, loadDictionary } from '@/core/api/dictionaries'

export const VESSEL_TYPES = 'CREWING_MANNING_VESSEL_TYPE'

interface Entry extends DictionaryEntry {
  /** Of a rank, where the server has it. */
  rankId?: string
}

/** The texts for one kind of key. */
class Dictionary {
  entries: readonly Entry[] = []
  /** No answer yet, and no failure. */
  isAwaited = true

  private read = latest(async (dicType: string) => ({ entries: await loadDictionary(dicType) }))

  constructor(private dicType: string) {
    makeAutoObservable<this, 'read'>(this, { read: false })
  }

  load = async () => {
    const answer = await this.read(this.dicType)
    if (!answer) return
    runInAction(() => {
      this.isAwaited = false
      this.entries = answer.entries ?? this.entries
    })
  }

  entry(key: string) {
    return this.entries.find(({ dicKey }) => dicKey === key)
  }

  find(key: string) {
    return this.entry(key)?.display
  }
}

const ranks = new Dictionary('CREWING_MANNING_RANK')
const vesselTypes = new Dictionary(VESSEL_TYPES)
const specifics = [
  'CREWING_CONTAINER_SPECIFIC',
  // The server has it under this name, with the blank.
  'CREWING_DRY_BULK_SPECIFIC ',
  'CREWING_TANKER_SPECIFIC',
  'CREWING_CHEMICAL_SPECIFIC',
].map((dicType) => new Dictionary(dicType))

/** What records of crews name by a key: in words, once they are there. */
export const CrewTexts = {
  load: () => Promise.all([ranks, vesselTypes, ...specifics].map((dictionary) => dictionary.load())),
  get vesselTypes() {
    return vesselTypes.entries
  },
  get awaitsVesselTypes() {
    return vesselTypes.isAwaited
  },
  loadVesselTypes: vesselTypes.load,
  get ranks() {
    return ranks.entries
  },
  rankId: (key: string) => ranks.entry(key)?.rankId,
  /** A rank that the server has taken off its list has no words any more. */
  rank: (key: string) => ranks.find(key) ?? (ranks.entries.length ? '' : key),
  vesselType: (key: string) => vesselTypes.find(key) ?? key,
  /** The size of a ship, as "Panamax". */
  vesselSpecific: (key: string) =>
    specifics.map((dictionary) => dictionary.find(key)).find((text) => text !== undefined) ?? key,
}
