import { isEmpty } from '@/common/emptiness'
import { listsApi } from '@/core/api/lists'
import type { HomeLists, ListQuestion } from '@/rfq'
import { CrewingApi } from './CrewingApi'
import { cvPage } from './cvs/cvPage'

/** The one place where these lists name what narrows them. Without a wish, they take neither. */
const narrowed = ({ keyword, selection }: ListQuestion) => ({
  ...(keyword && { keyword }),
  ...(!selection.every(isEmpty) && { selection: JSON.stringify(selection) }),
})

export const lists: HomeLists = {
  // CVs.
  10: {
    load: (question) => {
      const { pageNo, pageSize: limit } = question
      return CrewingApi.getCrewCV({ offset: (pageNo - 1) * limit, limit, ...narrowed(question) })
    },
    filter: () => listsApi.getCrewCVFilter(),
    page: (row) => cvPage(row),
    screen: { no: 1, title: 'CW_Crew_CV', add: ['PostedJobsScreen'] },
  },
  // Training courses.
  11: {
    load: (question) => {
      const { pageNo: startPage, pageSize } = question
      return CrewingApi.getCrewCourse({ startPage, pageSize, ...narrowed(question) })
    },
    filter: () => listsApi.getCrewCourseFilter(),
    screen: { no: 3, title: 'Crew_home_btn_Training_Courses' },
  },
  // Manning agencies.
  12: {
    load: (question) => {
      const { pageNo: pageIndex, pageSize } = question
      return CrewingApi.getCrewManning({ pageIndex, pageSize }, narrowed(question))
    },
    filter: () => listsApi.getCrewManningFilter(),
    screen: { no: 2, title: 'CW_Agencies_label' },
  },
  // Training centres.
  13: {
    load: (question) => {
      const { pageNo: pageIndex, pageSize } = question
      return CrewingApi.getCrewCenter({ pageIndex, pageSize }, narrowed(question))
    },
    filter: () => listsApi.getCrewCenterFilter(),
    screen: { no: 3, title: 'Crew_home_btn_Training_Centers' },
  },
}
