import { runInAction } from 'mobx'
import { asDocument } from '@/common/files/attachments'
import type { FieldConfig } from './FieldConfig'
import { FormStore } from './FormStore'
import { checkFields, createFields, loadFields } from './FormWidgets'
import { filesOf } from './fields/documents'
import { keptFields, takeFieldsBack } from './keptFields'

test('a file that was under way when the application ended is missed, and not waited for', () => {
  const fields: FieldConfig[] = [{ component: 'NewAttachmentsList', destKey: 'pictures' }]
  const [before, after] = [new FormStore(), new FormStore()]
  before.set('pictures', [{ fileName: 'bow.jpg', progress: 0 }])
  createFields(before, fields)
  takeFieldsBack(after, fields, keptFields(before, fields))
  expect(checkFields(after, fields)).toBe(false)
  expect(after.faultOf('pictures')).toMatch('failed to upload')
})

test('added and removed files stay so when the record comes again', () => {
  const field = { component: 'AttachmentsList', destKey: 'files' } as const
  const [kept, removed, added] = ['1', '2', '3'].map((url) => ({ fileName: `${url}.pdf`, url }))
  const stored = { files: [kept, removed] }
  const [before, after] = [new FormStore(), new FormStore()]
  loadFields(before, [field], stored)
  runInAction(() =>
    Object.assign(filesOf(before, field) ?? {}, {
      documents: [kept, added].map((file) => asDocument(file ?? {})),
    }),
  )
  loadFields(after, [field], stored)
  takeFieldsBack(after, [field], keptFields(before, [field]))
  loadFields(after, [field], stored)
  expect(after.get('files')).toMatchObject([kept, added])
})
