/*
 * Describes the four crewing lists with their rows and filters, and collects what the search can
 * find. `front` serves `lists`, while `filters` and `hits` are handed to the business.
 */
import { paths as shared } from '@/core/settings/ApiEndpoints'
import { crewingTypes } from '@/core/settings/codes'
import { field } from '../home/filters'
import { companyList, type HomeList, homeLists, ROW } from '../home/lists'
import { offeredHit } from '../home/offered'
import { agencies, courses } from './courses'
import { cvRows, cvTitles } from './cvs'

/**
 * `rows` holds functions, so the rows are made per request and in its language. A filter field
 * names a property of those rows, with its parent where it is nested. `satisfies` checks the shape
 * but keeps the keys known, as in `lists.cvs`.
 */
export const lists = {
  cvs: {
    id: 10,
    name: ['Crew CV', '船员简历'],
    itemType: ROW.cv,
    rows: cvRows,
    filter: {
      from: shared.getCrewCVFilter,
      fields: [
        field('Rank', '职位', 'firstPrefRank', 'crewUserJobPreference'),
        field('Nationality', '国籍', 'nationality'),
      ],
    },
  },
  courses: {
    id: 11,
    name: ['Training Courses', '培训课程'],
    itemType: ROW.course,
    rows: courses,
    filter: { from: shared.getCrewCourseFilter, fields: [field('Course', '课程', 'name')] },
  },
  agencies: companyList({
    id: 12,
    name: ['Manning Agencies', '船员代理'],
    companies: agencies,
    filter: shared.getCrewManningFilter,
  }),
  centres: companyList({
    id: 13,
    name: ['Training Centers', '培训中心'],
    companies: agencies,
    filter: shared.getCrewCenterFilter,
  }),
} satisfies Record<string, HomeList>

/** Their filters: the pages come by calls of this business. */
export const filters = homeLists(...Object.values(lists))

export const hits = () => [
  ...courses().map((course) => ({ ...offeredHit(course), tag: crewingTypes.TrainingCourses })),
  ...cvTitles().map(({ id, name, rank }) => ({
    dataId: id,
    tag: crewingTypes.CV,
    name,
    nameZh: name,
    tagName: rank,
  })),
]
