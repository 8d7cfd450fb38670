import { paths as shared } from '@/core/settings/ApiEndpoints'
import { crewingTypes } from '@/core/settings/codes'
import { field } from '../home/filters'
import { companyList, homeLists, ROW } from '../home/lists'
import { offeredHit } from '../home/offered'
import { agencies, courses } from './courses'
import { cvRows, cvTitles } from './cvs'

export const listsAtHome = homeLists(
  {
    ...{ id: 10, from: shared.getCrewCV, name: ['Crew CV', '船员简历'], itemType: ROW.cv },
    rows: cvRows,
    filter: {
      from: shared.getCrewCVFilter,
      fields: [
        field('Rank', '职位', 'firstPrefRank', 'crewUserJobPreference'),
        field('Nationality', '国籍', 'nationality'),
      ],
    },
  },
  {
    ...{ id: 11, from: shared.crewCourseList, name: ['Training Courses', '培训课程'], itemType: ROW.course },
    rows: courses,
    filter: { from: shared.getCrewCourseFilter, fields: [field('Course', '课程', 'name')] },
  },
  companyList({
    ...{ id: 12, from: shared.crewManningList, name: ['Manning Agencies', '船员代理'] },
    companies: agencies,
    filter: shared.getCrewManningFilter,
  }),
  companyList({
    ...{ id: 13, from: shared.crewCenterList, name: ['Training Centers', '培训中心'], isAsked: false },
    companies: agencies,
    filter: shared.getCrewCenterFilter,
  }),
)

export const hits = () => [
  ...courses().map((course) => ({ ...offeredHit(course), tag: crewingTypes.TrainingCourses })),
  ...cvTitles().map(({ id, name, rank }) => ({
    dataId: id,
    tag: crewingTypes.CV,
    ...{ name, nameZh: name, tagName: rank },
  })),
]
