import { observable, reaction, runInAction } from 'mobx'
import { loadValue, saveValue } from '@/core/storage/stored'
import { inPause } from '@/core/user/inPause'

const NAME = 'Comments'

/** Comments that are being written, by their writers and orders. They wait there, as in a chat, and outlive the application. */
export const drafts = observable.map<string, string>()

const save = () => saveValue(NAME, Object.fromEntries([...drafts].filter(([, text]) => text)))

async function read() {
  const kept = await loadValue<Record<string, string>>(NAME)
  // What is typed by now is newer.
  runInAction(() => drafts.replace({ ...kept, ...Object.fromEntries(drafts) }))
}

const reading = read()
reaction(() => [...drafts], save, { scheduler: inPause })

/** For a writer who signs out. */
export async function forgetDrafts() {
  await reading
  runInAction(() => drafts.clear())
  await save()
}
