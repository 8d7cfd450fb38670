import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { FieldRow } from '@/components/inputs/FieldRow'
import { translate } from '@/i18n/translate'
import { Spot } from '@/kit/form/Spot'

interface TextRowProps<Field extends string> {
  record: { readonly [field in NoInfer<Field>]?: string }
  change(changes: Record<string, string>): void
  field: Field
  label: string
  required?: boolean
}

/** One text of the company, or of somebody who works there. */
export const TextRow = observer(function TextRow<Field extends string>({
  record,
  change,
  field,
  label,
  required,
}: TextRowProps<Field>) {
  return (
    <Spot at={field}>
      <FieldRow
        required={required}
        frame="line"
        label={translate(label)}
        input={{
          value: record[field] ?? '',
          onChangeText: (text) => change({ [field]: field === 'email' ? text.trim() : text }),
          maxLength: 200,
          ...(field === 'email' && { keyboardType: 'email-address', autoCapitalize: 'none' }),
        }}
      />
    </Spot>
  )
}) as <Field extends string>(props: TextRowProps<Field>) => ReactNode
