import { offer, type Sample } from '../home/offered'
import { companies } from '../records/companies'

const COURSES: Sample[] = [
  ['Basic safety training', '基本安全培训', 380, 'PAX', '{"Duration":"5 days","Place":"Manila"}'],
  ['Tanker familiarisation', '油轮熟悉培训', 520, 'PAX', '{"Duration":"8 days","Place":"Singapore"}'],
  ['Bridge resource management', '驾驶台资源管理', 740, 'PAX', '{"Duration":"4 days"}'],
  ['Welding for engine ratings', '机工焊接培训', undefined, undefined, 'Evening classes'],
  ['Ship’s cook certificate', '船舶厨师证书', 290, 'PAX', '{"Duration":"10 days","Place":"Manila"}'],
]

/** They hold the courses too. */
export const agencies = () => companies.filter(({ bizType }) => bizType === 'manning_agency')

export const courses = offer('CW', '1875000000000000001', COURSES, agencies)
