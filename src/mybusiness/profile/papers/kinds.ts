import type { DocumentOptions } from '@/common/files/DocumentsStore'
import { getFileSuffix, MIME_TYPES } from '@/common/files/kinds'
import { ONE_PHOTO } from '@/components/named/AttachmentUploadList'
import type { RouteFor } from '@/core/navigation/AppRoutes'
import { ErrorCode, isDone, type Result } from '@/core/request/ErrorCode'
import { translate } from '@/i18n/translate'
import { MiniSiteApi, type StoredFile } from '../../MiniSiteApi'
import { readAsUser, readOwnCompany } from '../../ownCompany'

/** Papers that a company keeps: a name and a file each, saved as one list. */
export interface PaperKind {
  section: 'certificates' | 'gtcDocuments'
  /** Answers no list where the server has none to write into. */
  read(): Promise<Result<StoredFile[]>>
  /** How one that is stored goes out with a new one. */
  besideNew(paper: StoredFile): StoredFile
  files: DocumentOptions
  takesDocuments: boolean
  addPage: RouteFor
  /** Translation keys. */
  texts: Record<
    | 'title'
    | 'add'
    | 'none'
    | 'nameHint'
    | 'file'
    | 'upload'
    | 'nameMissing'
    | 'fileMissing'
    | 'added'
    | 'deleted',
    string
  >
}

export const LICENCES: PaperKind = {
  section: 'certificates',
  async read() {
    const { data, ...answer } = await readOwnCompany()
    // What is delivered as `uri` is saved as `path`.
    const licences = data?.licenses?.map((licence) => {
      const { uri: path = '' } = licence
      return { ...licence, path, ext: getFileSuffix(path) }
    })
    return { ...answer, data: data && (licences ?? []) }
  },
  besideNew: ({ uri: _, ...paper }) => paper,
  files: ONE_PHOTO,
  takesDocuments: false,
  addPage: 'AddCompanyLicense',
  texts: {
    title: 'Supplier_EditLicensesScreen_commonheader_title',
    add: 'Supplier_EditLicensesScreen_AddLicense_title',
    none: 'minisite_no_licences',
    nameHint: 'Supplier_AddCompanyLicense_Name_placeholder',
    file: 'Supplier_AddCompanyLicense_License_label',
    upload: 'Supplier_AddCompanyLicense_License_placeHolder',
    nameMissing: 'lang_Licence_please_add_licence_name',
    fileMissing: 'lang_please_select_file',
    added: 'lang_Licence_Toast_add_licence_success',
    deleted: 'lang_Licence_Toast_delete_licence_success',
  },
}

function listIn(json: string): StoredFile[] | undefined {
  try {
    const list: unknown = JSON.parse(json)
    return Array.isArray(list) ? list : undefined
  } catch {
    return undefined
  }
}

const { PDF, DOC, DOCX, JPG, PNG } = MIME_TYPES

/** The terms on which a company trades. */
export const TERMS: PaperKind = {
  section: 'gtcDocuments',
  async read() {
    const { data, ...answer } = await readAsUser(MiniSiteApi.getGtcDocuments)
    const json = data?.data?.find(({ name }) => name === 'gtcDocuments')?.json
    if (!isDone(answer) || json === undefined) return answer
    const documents = listIn(json)
    // It must not pass for an empty list: the next save would wipe it.
    if (!documents)
      return { errorCode: ErrorCode.NETWORK_UNKNOWN_ERROR, errorMessage: translate('Toast_GTC_label') }
    return { ...answer, data: documents }
  },
  besideNew: (paper) => paper,
  files: { ...ONE_PHOTO, documentTypes: [PDF, DOC, DOCX, JPG, PNG] },
  takesDocuments: true,
  addPage: 'AddGTCScreen',
  texts: {
    title: 'Supplier_GTCManagementScreen_commonheader_title',
    add: 'Supplier_GTCManagementScreen_AddGTC_label',
    none: 'minisite_no_terms',
    nameHint: 'Supplier_AddGTCScreen_Name_placeholder',
    file: 'Supplier_AddGTCScreen_License_label',
    upload: 'Supplier_AddGTCScreen_License_placeHolder',
    nameMissing: 'Toast_GTCName_label',
    fileMissing: 'Toast_GTCFile_label',
    added: 'Toast_GTCAdd_Success',
    deleted: 'Toast_GTCDelete_Success',
  },
}
