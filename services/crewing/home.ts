import {
  getCrewCenterFilter,
  getCrewCourseFilter,
  getCrewCVFilter,
  getCrewManningFilter,
} from '@/core/settings/ApiEndpoints'
import { crewingTypes } from '@/core/settings/codes'
import * as paths from '@/home/endpoints'
import { field } from '../home/filters'
import { companyList, homeLists, ROW } from '../home/lists'
import { offeredHit } from '../home/offered'
import { agencies, courses } from './courses'
import { cvRows, cvTitles } from './cvs'

export const listsAtHome = homeLists(
  {
    ...{ id: 10, path: paths.getCrewCV, name: ['Crew CV', '船员简历'], itemType: ROW.cv },
    rows: cvRows,
    filter: {
      path: getCrewCVFilter,
      fields: [
        field('Rank', '职位', 'firstPrefRank', 'crewUserJobPreference'),
        field('Nationality', '国籍', 'nationality'),
      ],
    },
  },
  {
    ...{ id: 11, path: paths.getCrewCourse, name: ['Training Courses', '培训课程'], itemType: ROW.course },
    rows: courses,
    filter: { path: getCrewCourseFilter, fields: [field('Course', '课程', 'name')] },
  },
  companyList({
    ...{ id: 12, path: paths.getCrewManning, name: ['Manning Agencies', '船员代理'] },
    companies: agencies,
    filter: getCrewManningFilter,
  }),
  companyList({
    ...{ id: 13, path: paths.getCrewCenter, name: ['Training Centers', '培训中心'], isAsked: false },
    companies: agencies,
    filter: getCrewCenterFilter,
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
