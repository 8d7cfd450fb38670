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
  },
  // Training courses.
  11: {
    path: paths.getCrewCourse,
    filter: () => listsApi.getCrewCourseFilter(),
  },
  // Manning agencies.
  12: {
    path: paths.getCrewManning,
    filter: () => listsApi.getCrewManningFilter(),
  },
  // Training centres.
  13: {
    path: paths.getCrewCenter,
    filter: () => listsApi.getCrewCenterFilter(),
  },
}
