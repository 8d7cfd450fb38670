import { isPlainRecord } from '@/common/emptiness'
import type { Said } from '@/common/said'
import { holdsFiles } from '@/components/forms/attachedFiles'
import type { FieldConfig } from '@/components/forms/FieldConfig'
import type { Row } from '@/components/forms/rows'
import { keyOf, withExtras } from '@/components/forms/Widget'
import { whichFiles } from '../files/files'

function plain(value: unknown): Said {
  if (Array.isArray(value)) return value.map(plain)
  return isPlainRecord(value) ? undefined : (value as Said)
}

/** What a record says of all that a form asks for. To what its user agrees there is no part of it. */
export const formSaid = (fields: readonly FieldConfig[], record: Row = {}): Said =>
  withExtras(fields).map((field) => {
    if (field.component === 'AgreementItem') return undefined
    const own = record[keyOf(field)]
    if (holdsFiles(field)) return whichFiles(own as object[] | undefined)
    const { copyKmap = [] } = field
    const chosen = 'keysMap' in field ? (field.keysMap ?? []) : []
    return [own, ...[...chosen, ...copyKmap].map(({ des }) => record[des])].map(plain)
  })
