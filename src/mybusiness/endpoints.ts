// A company's mini-site, its catalogue and fleet, and the feedback of users.

import { get, named, post } from '@/core/settings/operations'

/**
 * Callers refer to an operation by its key, so a path can change here alone, while a new key has
 * to be followed wherever it is used. Parts in braces are placeholders to be filled before
 * sending: FeedbackApi passes sentFeedbackDetail and an id through withIds. Their order differs
 * between paths and matters when values are given by position: supplierXReviews has the page size
 * before the page number. A post does not always change something; sentFeedback only reads a page
 * of the user's feedback, with pageNo and pageSize in its form.
 */
export const paths = named({
  supplierXCompanyDetail: get('general', 'minisite/company/{companyId}'),
  modifyCompanyInfo: post('general', 'company/profile'),
  getGtcDocuments: get('general', 'minisite/company/sections'),
  addGTC: post('general', 'minisite/company/terms'),
  supplierXNews: get('general', 'minisite/news/{companyId}/{offset}/{limit}'),
  getNewsDetails: get('general', 'minisite/news/detail/{newsId}'),
  findEditNewsList: post('general', 'minisite/news/own'),
  supplierXAddNews: post('general', 'minisite/news/save'),
  supplierXDeleteNews: post('general', 'minisite/news/delete'),
  supplierXPortCoverage: get('general', 'minisite/coverage/ports/{id}'),
  coverageRegions: get('general', 'minisite/coverage/regions'),
  coverageCountries: get('general', 'minisite/coverage/countries/{regionId}'),
  coveragePortsIn: get('general', 'minisite/coverage/ports-in/{countryCode}'),
  addPortCoverage: post('general', 'minisite/coverage/ports/add'),
  removePortCoverage: post('general', 'minisite/coverage/ports/remove'),
  supplierXBusinessCoverage: get('general', 'minisite/coverage/business/{companyId}'),
  supplierXEditBusinessCoverage: post('general', 'minisite/coverage/business/save'),
  supplierXReviews: get('general', 'minisite/reviews/{companyId}/{pageSize}/{pageNo}'),
  sendMessage: post('general', 'minisite/message'),

  supplierXProducts: post('general', 'catalogue/products'),
  supplierXGetProductContentForLanguage: post('general', 'catalogue/products/content/language'),
  supplierXProductDelete: post('general', 'catalogue/products/delete'),
  addProduct: post('general', 'catalogue/products/add'),
  editProduct: post('general', 'catalogue/products/edit'),
  setProductVisible: post('general', 'catalogue/products/visible'),
  getUomList: post('general', 'catalogue/units'),
  getProductContentCategoryspec: post('general', 'catalogue/categories/specifications'),
  getCategoryFirstLevel: post('general', 'catalogue/categories'),
  getCategorySecondLevel: post('general', 'catalogue/categories/children'),

  sentFeedback: post('general', 'feedback/mine'),
  sentFeedbackDetail: get('general', 'feedback/mine/detail/{id}'),
  addToFeedback: post('general', 'feedback/mine/add'),
})
