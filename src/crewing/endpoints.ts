// Crew CVs, jobs, courses, and crew manning.

import { get, named, post } from '@/core/settings/operations'

export const paths = named({
  getAllCrewCV: get('general', 'crewing/cvs'),
  getCVDetail: get('general', 'crewing/cv/{cvId}'),
  getSavedCvs: post('general', 'crewing/cvs/saved'),
  savedCVs: post('general', 'crewing/cvs/save'),
  unsavedCVs: post('general', 'crewing/cvs/unsave'),
  getRecommendedCvs: get('general', 'crewing/cvs/recommended'),
  getRanksOfPostJobs: get('general', 'crewing/jobs/ranks'),
  getOpenJobs: post('general', 'crewing/jobs/open'),
  getExpiredJobs: post('general', 'crewing/jobs/expired'),
  getClosedJobs: post('general', 'crewing/jobs/closed'),
  getMyJobs: post('general', 'crewing/jobs/mine/{action}'),
  getJobDetail: get('general', 'crewing/job/{jobId}'),
  postJob: post('general', 'crewing/job/save'),
  getTypeData: get('general', 'crewing/types'),
  getCrewingBanner: get('base', 'crewing/banner'),
  getCrewCourse: post('general', 'crewing/courses'),
  getCrewManning: post('general', 'crewing/manning-agencies'),
  getCrewCenter: post('general', 'crewing/training-centres'),

  query_Manning_Packet: post('base', 'manning/packets'),
  manningPacketCountryList: get('base', 'manning/countries'),
  queryManningPacketCountrySalary: post('base', 'manning/countries/salaries'),
  queryManningPacketCountryRankSalary: post('base', 'manning/countries/rank-salaries'),
  saveManningEnquiry: post('base', 'manning/enquiry/save'),
  queryManningEnquiryById: get('base', 'manning/enquiry'),
  saveManningQuotation: post('base', 'manning/quotation/save'),
  comfirmManningQuotation: post('base', 'manning/quotation/confirm'),
  queryMyOrderStatusList: post('base', 'manning/orders'),
  queryMyOrderStatusNum: get('base', 'manning/orders/count'),
  crewingIMCard: get('base', 'manning/chat-card/{enquiryId}'),
})
