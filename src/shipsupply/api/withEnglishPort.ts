import { readingOnly, sendingNow, withSending } from '@/core/request/sendKey'
import { deliveryPort } from '@/core/shop/deliveryPort'

/** Orders and requests name their port in English, also where only its Chinese name is known so far. */
export async function withEnglishPort<Form extends { deliveryPortId: string; deliveryPort: string }, Answer>(
  form: Form,
  call: (form: Form) => Promise<Answer>,
) {
  const sending = sendingNow()
  const name = await readingOnly(() => deliveryPort.inEnglish(form.deliveryPortId, form.deliveryPort))
  return withSending(sending, () => call({ ...form, deliveryPort: name }))
}
