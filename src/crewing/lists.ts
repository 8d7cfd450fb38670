import { listsApi } from '@/core/api/lists'
import { paths } from '@/core/settings/ApiEndpoints'
import type { HomeLists } from '@/rfq'
import { cvPage } from './cvs/cvPage'

export const lists: HomeLists = {
  // CVs.
  10: {
    from: paths.getCrewCV,
    filter: () => listsApi.getCrewCVFilter(),
    page: (row) => cvPage(row),
    screen: { no: 1, title: 'CW_Crew_CV', add: ['PostedJobsScreen'] },
  },
  // Training courses.
  11: {
    from: paths.crewCourseList,
    filter: () => listsApi.getCrewCourseFilter(),
    screen: { no: 3, title: 'Crew_home_btn_Training_Courses' },
  },
  // Manning agencies.
  12: {
    from: paths.crewManningList,
    filter: () => listsApi.getCrewManningFilter(),
    screen: { no: 2, title: 'CW_Agencies_label' },
  },
  // Training centres.
  13: {
    from: paths.crewCenterList,
    filter: () => listsApi.getCrewCenterFilter(),
    screen: { no: 3, title: 'Crew_home_btn_Training_Centers' },
  },
}
