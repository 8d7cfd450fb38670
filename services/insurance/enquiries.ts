import { Hono } from 'hono'
import { paths } from '@/insurance/endpoints'
import type { CargoEnquiry, Cover } from '@/insurance/records'
import { DAY } from '../market/times'
import { newId, sampleList } from '../records/lists'
import { refused, route } from '../reply'
import { signedIn } from '../session'

/** What the desk looks at before it takes an enquiry. A cargo is insured from its departure on. */
type Form = Cover & Partial<Pick<CargoEnquiry, 'others'>>

/** By the last part of its address. Who has no account is known by the contact alone. */
interface Enquiry {
  id: string
  insurance: string
  userId?: string
  form: Form
}

/** What waits for the insurance desk. It answers by e-mail or phone, and nobody here sees it. */
export const enquiries = sampleList((): Enquiry[] => [])

function refusalOf(form: Form) {
  if (!form.insuredName || !form.businessAddress) return 'Please enter the name and address of the assured'
  if (!form.contactEmail || !form.contactPhone) return 'Please enter your contact number and email address'
  const beginning = form.insuranceInception ?? form.others?.estimatedDateDeparture ?? 0
  if (beginning < Date.now() - DAY) return 'The insurance cannot start in the past'
}

export const insurances = new Hono()

for (const [insurance, desk] of Object.entries(paths))
  insurances.on(...route(desk), async (c) => {
    const form = await c.req.json<Form>()
    const refusal = refusalOf(form)
    if (refusal) return refused(c, refusal)
    const id = newId()
    enquiries.push({ id, insurance, userId: signedIn(c)?.id, form })
    return c.json({ id })
  })
