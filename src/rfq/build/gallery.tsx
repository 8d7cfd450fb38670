import { observer } from 'mobx-react-lite'
import { type ReactElement, useState } from 'react'
import { useWindowDimensions, View } from 'react-native'
import { Button } from '@/components/buttons/Button'
import { FormPage } from '@/components/forms/FormPage'
import { FormFields } from '@/components/forms/FormWidgets'
import { RequestForm } from './RequestForm'
import { GetConfiguration, RfqFormRegistry } from './RfqFormRegistry'
import { GetMockParams } from './samples'

const navi = new Proxy({}, { get: () => () => undefined }) as never

const Form = observer(function Form({ role, isFilled }: { role: string; isFilled?: boolean }) {
  const [form] = useState(() => {
    const made = new RequestForm()
    made.init(role, undefined, GetConfiguration(role))
    if (isFilled) made.fill(GetMockParams(role), false)
    return made
  })
  return (
    <FormPage style={{ maxHeight: useWindowDimensions().height - 24 }}>
      <FormFields fields={form.configSource} store={form} navi={navi} role={role} />
      <View style={{ padding: 16 }}>
        <Button title="Post" onPress={form.testAllFeild} />
      </View>
    </FormPage>
  )
})

const filled = Object.keys(RfqFormRegistry).map((role) => [
  `The form ${role}, filled`,
  () => <Form role={role} isFilled />,
])

export const samples: Record<string, () => ReactElement> = {
  'Port agency': () => <Form role="PA" />,
  ...Object.fromEntries(filled),
}
