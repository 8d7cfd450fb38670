import { Hono } from 'hono'
import { paths } from '@/chartering/endpoints'
import type { YachtEnquiryForm } from '@/chartering/market/yachts/YachtApi'
import { DAY } from '../market/times'
import { newId, sampleList } from '../records/lists'
import { done, refused, route } from '../reply'
import { signedIn } from '../session'

type Enquiry = YachtEnquiryForm & { id: string; userId?: string; deviceId?: string }

/** What waits for the people who charter yachts out. They answer by e-mail or phone, and nobody here sees it. */
const enquiries = sampleList((): Enquiry[] => [])

export const yachts = new Hono().on(...route(paths.yachtEnquiry), async (c) => {
  const form = await c.req.json<YachtEnquiryForm & { deviceId?: string }>()
  if (!form.contactEmail || !form.contactNo) return refused(c, 'Please enter your contact details')
  if (!(form.charterDate > Date.now() - DAY)) return refused(c, 'It is too late for this')
  const id = newId()
  enquiries.push({ ...form, id, userId: signedIn(c)?.id })
  return done(c, { id })
})
