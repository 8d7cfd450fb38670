import { runInAction } from 'mobx'
import { asAttachment } from '@/common/files/attachments'
import { holdsFiles } from './attachedFiles'
import type { FieldConfig } from './FieldConfig'
import { FormStore } from './FormStore'
import { createFields } from './FormWidgets'
import { filesOf } from './fields/documents'
import { keyOf } from './Widget'

const consentIn = (store: FormStore, fields: readonly FieldConfig[]) =>
  Object.fromEntries(
    fields
      .filter(({ component }) => component === 'AgreementItem')
      .map((field) => [keyOf(field), store.get(keyOf(field))]),
  )

function formOf(held: FormStore['held']) {
  const form = new FormStore()
  form.create(held)
  return form
}

export type KeptFields = ReturnType<typeof keptFields>

/**
 * What a form that outlives the application holds. Consent is no part of it. `came`: the record that it was filled with, so that
 * all that was not typed follows the one of now.
 */
export function keptFields(store: FormStore, fields: readonly FieldConfig[]) {
  const consents = Object.keys(consentIn(store, fields))
  return {
    held: Object.fromEntries(Object.entries(store.held).filter(([key]) => !consents.includes(key))),
    ...(store.loaded && { came: store.loaded.held }),
    files: fields.filter(holdsFiles).map((field) => filesOf(store, field)?.written),
  }
}

export const takeFieldsBack = (
  store: FormStore,
  fields: readonly FieldConfig[],
  { held, came, files }: KeptFields,
) =>
  runInAction(() => {
    const { loaded } = store
    const now = consentIn(store, fields)
    store.clear()
    store.loaded = came ? formOf(came) : loaded
    for (const [key, value] of Object.entries({ ...now, ...held })) store.set(key, value)
    // Lists make themselves anew from that.
    createFields(store, fields)
    for (const [index, field] of fields.filter(holdsFiles).entries()) {
      const taken = filesOf(store, field)
      if (!taken || !files[index]) continue
      taken.takeBack(files[index])
      // One that was under way has failed by now.
      store.set(keyOf(field), taken.documents.map(asAttachment))
    }
  })
