import { runInAction } from 'mobx'
import { asAttachment } from '@/common/files/attachments'
import { holdsFiles } from './attachedFiles'
import type { FieldConfig } from './FieldConfig'
import type { FormStore } from './FormStore'
import { createFields } from './FormWidgets'
import { filesOf } from './fields/documents'
import { keyOf } from './Widget'

/** What a form that outlives the application holds. Consent is no part of it. */
export function keptFields(store: FormStore, fields: readonly FieldConfig[]) {
  const consents = fields.filter(({ component }) => component === 'AgreementItem').map(keyOf)
  return {
    held: Object.fromEntries(Object.entries(store.held).filter(([key]) => !consents.includes(key))),
    files: fields.filter(holdsFiles).map((field) => filesOf(store, field)?.written),
  }
}

export const takeFieldsBack = (
  store: FormStore,
  fields: readonly FieldConfig[],
  { held, files }: ReturnType<typeof keptFields>,
) =>
  runInAction(() => {
    // The form may not have been drawn yet.
    createFields(store, fields)
    for (const [key, value] of Object.entries(held)) store.set(key, value)
    for (const [index, field] of fields.filter(holdsFiles).entries()) {
      const taken = filesOf(store, field)
      if (!taken || !files[index]) continue
      taken.takeBack(files[index])
      // One that was under way has failed by now.
      store.set(keyOf(field), taken.documents.map(asAttachment))
    }
  })
