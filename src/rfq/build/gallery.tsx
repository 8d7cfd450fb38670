/*
 * Renders request forms outside the app's navigation, as samples by name. Each `Form` makes a
 * store of its own, starts it with the fields of its line or part and, where asked, loads a mock
 * request into it before the first render. The same store then feeds the fields and the button
 * below them.
 */
import { observer } from 'mobx-react-lite'
import { type ReactElement, useState } from 'react'
import { useWindowDimensions, View } from 'react-native'
import { Button } from '@/components/buttons/Button'
import { FormPage } from '@/components/forms/FormPage'
import { FormFields, loadFields } from '@/components/forms/FormWidgets'
import { useTrade } from '../trade/trades'
import { RequestForm } from './RequestForm'
import { requestIn } from './requestKinds'
import { GetMockParams } from './samples'

/**
 * Whatever property is read gives a function that returns undefined, so a field may call any
 * navigation method and nothing happens.
 */
const navi = new Proxy({}, { get: () => () => undefined }) as never

interface FormProps {
  line: string
  /** Of the line. */
  part?: string
  isFilled?: boolean
}

const Form = observer(function Form({ line, part, isFilled }: FormProps) {
  const trade = useTrade(line)
  // The initializer runs once per mount, so what is typed survives later renders. Other props on a
  // mounted form would not make a new store. `init` comes first, because `loadFields` is given the
  // store's `configSource`.
  const [form] = useState(() => {
    const made = new RequestForm()
    made.init(line, part, requestIn(trade, line, part)?.fields)
    if (isFilled) loadFields(made, made.configSource, GetMockParams(line, part))
    return made
  })
  return (
    <FormPage style={{ maxHeight: useWindowDimensions().height - 24 }}>
      <FormFields fields={form.configSource} store={form} navi={navi} role={line} />
      <View style={{ padding: 16 }}>
        <Button title="Post" onPress={form.testAllFeild} />
      </View>
    </FormPage>
  )
})

const FORMS = [
  ['BU'],
  ['CH'],
  ['CH', 'CHCTC'],
  ['CH', 'OFF'],
  ['SS'],
  ['CW'],
  ['MS'],
  ['PA'],
  ['SP'],
  ['SP', 'SNPP'],
] as const

/**
 * The part names the sample where there is one: ['CH', 'OFF'] becomes 'The form OFF, filled'. Two
 * entries of the same name would leave only the later one in `samples`.
 */
const filled = FORMS.map(([line, part]) => [
  `The form ${part ?? line}, filled`,
  () => <Form line={line} part={part} isFilled />,
])

export const samples: Record<string, () => ReactElement> = {
  'Port agency': () => <Form line="PA" />,
  ...Object.fromEntries(filled),
}
