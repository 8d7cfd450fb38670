import type { FieldConfig } from './FieldConfig'
import { FormStore } from './FormStore'
import { checkFields, createFields } from './FormWidgets'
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
