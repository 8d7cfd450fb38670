import { BrowseImages } from '@/core/feedback/imageViewer'
import { Toast } from '@/core/feedback/Toast'
import { isChinese } from '@/core/language/language'
import { NavigationService } from '@/core/navigation/NavigationService'
import { ATTACHMENT_PREVIEW_URL, isKnownPicture, TERMS_URL } from '@/core/settings/ApiEndpoints'
import { translate } from '@/i18n/translate'
import { openPage } from '@/platform/links'
import { bucketAddress, pathIn } from './files/fileAt'
import { getFileNameFromPath, getFileSuffix, getType, isImage } from './files/kinds'
import { decodeAddress } from './files/names'

const termsOfUse = (category = '') =>
  `${TERMS_URL}hrbh5/terms-of-use?lang=${isChinese() ? 'zh' : 'en'}${category && `&category=${category}`}`

const openTerms = (category?: string) =>
  NavigationService.navigate('webDetails', {
    title: translate('SP_terms_and_conditions'),
    url: termsOfUse(category),
  })

export const gotoTermsWebDetails = () => openTerms()
export const gotoSNPTermsWebDetails = () => openTerms('SNP')
export const gotoYachtTermsWebDetails = () => openTerms('Yacht')
export const gotoEndorsementTerms = () => openTerms('CE')
export const gotoTermsWebDetailsCredits = () => openTerms('Credit')

export const gotoStandardAndLogisticTerms = () =>
  NavigationService.navigate('StandardAndLogisticTermsScreen', {
    title: translate('SP_terms_and_conditions'),
    urls: {
      standard_purchase: termsOfUse('SS_Standard_Purchase'),
      logistic_services: termsOfUse('SS_Logistic_Services'),
    },
  })

type Attachment = string | object

const fieldOf = (record: object, key: string) =>
  (record as Record<string, unknown>)[key] as string | undefined

interface AttachmentToOpen {
  navigation?: { navigate(routeName: string, params?: object): void }
  title?: string
  /** MIME type or suffix. */
  type?: string
  path?: string
  /** What else the user can leaf through when the attachment is a picture. */
  images?: readonly Attachment[]
  imageKey?: string
}

const isPicture = (item: Attachment) =>
  typeof item === 'string'
    ? /(png|jpe?g)$/i.test(item)
    : isImage(fieldOf(item, 'type') ?? fieldOf(item, 'fileType'))

/** What is, or may be, a web page of whoever has sent it: in here, it would look like one of ours. */
function isStrangersPage(address: string) {
  const suffix = getFileSuffix(decodeAddress(getFileNameFromPath(address))).trim()
  return (
    /^([sx]?html?|xht|xml|svgz?|mht(ml)?|webarchive)$/i.test(suffix) ||
    !(isKnownPicture(address) || getType(suffix))
  )
}

/** Pictures open in the viewer, documents in the operator's preview of them. */
export function browseAttachment({
  navigation = NavigationService,
  title = 'Attachment',
  type = '',
  path = '',
  images = [],
  imageKey = 'path',
}: AttachmentToOpen) {
  if (!path) return Toast.fail(translate('lang_Request_error_please_retry'))
  const pictures = isImage(type) ? images.filter(isPicture) : []
  const index = pictures.findIndex(
    (item) => (typeof item === 'string' ? item : fieldOf(item, imageKey)) === path,
  )
  if (index >= 0) return BrowseImages(pictures, index, { imageKey })
  const file = path.startsWith('http') && pathIn(path) === undefined ? path : bucketAddress(path)
  if (isStrangersPage(file)) return void openPage(file)
  navigation.navigate('webDetails', { title, url: ATTACHMENT_PREVIEW_URL + encodeURIComponent(file) })
}
