// Account and company of the signed-in user, notifications, and the application's own settings and versions.

import { get, named, optional, post, put } from '@/core/settings/operations'

export const account = named({
  register: post('base', 'usercenter/u/register'),
  logout: post('base', 'usercenter/u/logout'),
  usercenterApplyCancellation: post('base', 'usercenter/cancellation/apply'),
  usercenterCancellationStatus: post('base', 'usercenter/cancellation/status'),

  userInformation: get('general', 'account/user'),
  updateUserInfo: post('general', 'account/user/profile'),
  updateAvatar: post('general', 'account/user/avatar'),
  findPassword: post('general', 'account/password/forgotten'),
  changePassword: post('general', 'account/password'),
  authPwd: post('general', 'account/password/check'),
  resetPwdBysms: post('general', 'account/password/by-code'),
  skipResetPassword: post('general', 'account/password/skip'),
  changeEmail: post('general', 'account/email'),
  resendEmail: post('general', 'account/email/verification'),
  resendByEmail: post('general', 'account/email/activation'),
  getCodeForBindPhone: post('general', 'account/phone/code'),
  verificationCode: post('general', 'account/phone/code/check'),
  bindPhone: post('general', 'account/phone'),
  getBindPhone: get('general', 'account/phone/bound'),
  guestContact: post('general', 'account/guest/contact'),
  verifyPrivilege: get('general', 'account/privilege'),
  setLanguage: get('general', 'account/language'),
  subscriptionList: get('general', 'account/subscriptions'),
  updateSubscription: post('general', 'account/subscriptions/update'),
  imbrokerPushable: post('base', 'imbroker/account/pushable'),

  searchCompany: post('general', 'company/search'),
  createCompany: post('general', 'company/create'),
  getCOD: get('general', 'company/cash-on-delivery'),
  getCustomerproduct: get('base', 'company/customer-service'),
  joinCompany: post('general', 'company/join'),
  applyForJoiningAlliance: post('general', 'alliance/application'),

  deletePush: put('base', 'push/registration'),
  pushList: post('notification', 'push/list'),
  pushListPage: post('notification', 'push/page'),
  readPush: post('notification', 'push/read'),
  unread: post('notification', 'push/unread'),
  unreadV2: post('notification', 'push/unread/v2'),
  unreadAll: get('notification', 'push/unread/all/hrb/{userId}'),
  syncPush: post('base', 'push/sync'),
  inboxMsgList: post('base', 'inbox/messages'),
  inboxRead: post('base', 'inbox/read'),
  inboxUnreadMessage: post('base', 'inbox/unread'),

  versionControl: get('general', 'version/{client}/{version}'),
  appUpgrade: get('base', 'version/upgrade'),
  getDefaultData: get('general', 'settings/{name}'),
  queryLatestLangPackage: post('base', 'language/package/latest'),
  getLanguageList: post('base', 'language/list'),
  getDictData: get('base', 'dictionary/entries'),
  uploadImage: post('base', 'oss/image'),
  reportData: post('portCalls', 'report/events'),
  reportDataV2: post('portCalls', 'report/events/v2'),

  /** Of something that was sent, by its key. */
  whatBecameOf: optional(post('base', 'sends/ask')),
})
