import { listsApi } from '@/core/api/lists'
import * as paths from '@/core/settings/endpoints/homeLists'
import type { HomeLists } from '@/rfq'
import { cvPage } from './cvs/cvPage'

export const lists: HomeLists = {
  // CVs.
  10: {
    path: paths.getCrewCV,
    filter: () => listsApi.getCrewCVFilter(),
    page: (row) => cvPage(row),
    screen: { no: 1, title: 'CW_Crew_CV', add: ['PostedJobsScreen'] },
  },
  // Training courses.
  11: {
    path: paths.getCrewCourse,
    filter: () => listsApi.getCrewCourseFilter(),
    screen: { no: 3, title: 'Crew_home_btn_Training_Courses' },
  },
  // Manning agencies.
  12: {
    path: paths.getCrewManning,
    filter: () => listsApi.getCrewManningFilter(),
    screen: { no: 2, title: 'CW_Agencies_label' },
  },
  // Training centres.
  13: {
    path: paths.getCrewCenter,
    filter: () => listsApi.getCrewCenterFilter(),
    screen: { no: 3, title: 'Crew_home_btn_Training_Centers' },
  },
}
