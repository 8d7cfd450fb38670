import { makeAutoObservable } from 'mobx'
import type { DocumentsStore } from '@/common/files/DocumentsStore'
import type { Fault } from '@/components/forms/Check'
import { phrase } from '@/i18n/phrase'
import { translate } from '@/i18n/translate'
import { fileFault } from '@/kit/files/files'
import type { ItemField, ServiceItem } from '../orders/records'
import { anyFiles } from '../request/RequestBase'
import { filesFrom, filesIn } from '../request/storedFiles'

/** A box that is ticked. One that is not has no value. */
export const TICKED = 'true'

const optionsIn = (text = '') =>
  text
    .split(',')
    .map((option) => option.trim())
    .filter(Boolean)

/** Whoever chooses an item wants it with all that belongs to it, and takes out what he does not. */
const atFirst = ({ fieldType, fieldValue }: ItemField) =>
  ({ checkbox: TICKED, multiSelect: fieldValue })[fieldType] ?? ''

/** What a request says already. */
function sentIn({ fieldType, fieldInputValue }: ItemField, choices: ServiceItem['multiSelects']) {
  if (fieldType !== 'multiSelect') return fieldInputValue?.toString()
  return choices?.flatMap(({ name, select }) => (select ? name : [])).join()
}

/** What an item of a service asks for, as the user fills it in. */
export class FieldEntry {
  /** Typed or chosen; several choices are joined by ",". */
  value: string
  readonly files?: DocumentsStore

  constructor(
    readonly field: ItemField,
    choices?: ServiceItem['multiSelects'],
  ) {
    this.value = sentIn(field, choices) ?? atFirst(field)
    if (field.fieldType === 'file') {
      this.files = anyFiles({ maxSize: 5 })
      this.files.documents = filesFrom(field.files)
    }
    makeAutoObservable(this, { field: false, files: false }, { autoBind: true })
  }

  get name() {
    return this.field.fieldName
  }

  /** What there is to choose from. */
  get options() {
    return optionsIn(this.field.fieldValue)
  }

  get chosen() {
    return optionsIn(this.value)
  }

  /** As its item says them in a request. */
  get multiSelects() {
    const { field, options, chosen } = this
    if (field.fieldType !== 'multiSelect') return []
    return options.map((name) => ({ name, select: chosen.includes(name) }))
  }

  setValue(value: string) {
    this.value = value
  }

  toggle(option: string) {
    const { chosen } = this
    this.value = this.options
      .filter((one) => (one === option ? !chosen.includes(one) : chosen.includes(one)))
      .join(',')
  }

  /** In the place `at` of its form. */
  faultAt(at: string): Fault | undefined {
    const { field, files, value, name } = this
    const isMissing = files ? !files.hasDocuments : !value.trim()
    if (field.required && field.fieldType !== 'checkbox' && isMissing)
      return { at, message: phrase(name, translate('can_not_be_null')) }
    return files && fileFault(at, files)
  }

  get record(): ItemField {
    const { files, value, field } = this
    if (files) return { ...field, files: filesIn(files) }
    if (field.fieldType === 'checkbox') return { ...field, fieldInputValue: value === TICKED }
    // Its item says which options.
    return { ...field, fieldInputValue: field.fieldType === 'multiSelect' || value.trim() }
  }
}
