import { after } from '@/core/request/quietly'
import { deliveryPort } from '@/core/shop/deliveryPort'

/** Orders and requests name their port in English, also where only its Chinese name is known so far. */
export const withEnglishPort = <Form extends { deliveryPortId: string; deliveryPort: string }, Answer>(
  form: Form,
  call: (form: Form) => Promise<Answer>,
) =>
  after(
    () => deliveryPort.inEnglish(form.deliveryPortId, form.deliveryPort),
    (name) => call({ ...form, deliveryPort: name }),
  )
