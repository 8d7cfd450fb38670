import { makeAutoObservable, observable, runInAction } from 'mobx'
import { asDocument } from '@/common/files/attachments'
import { DocumentsStore } from '@/common/files/DocumentsStore'
import { fileAt } from '@/common/files/fileAt'
import { getFileNameFromPath } from '@/common/files/kinds'
import { MyParseFloat } from '@/common/numbers'
import { once } from '@/common/once'
import type { Said } from '@/common/said'
import { hasChina } from '@/common/texts'
import { Check, type Fault, missing } from '@/components/forms/Check'
import { PHOTOS } from '@/components/named/AttachmentUploadList'
import { Loaded } from '@/components/page/Loaded'
import { openSelection } from '@/components/select/openSelection'
import { loadText } from '@/core/api/texts'
import { Toast } from '@/core/feedback/Toast'
import type { RouteLink } from '@/core/navigation/AppRoutes'
import { ErrorCode, isDone, isSessionOver, type Result } from '@/core/request/ErrorCode'
import { after, carryingOn } from '@/core/request/quietly'
import { currentUser } from '@/core/user/currentUser'
import { translate } from '@/i18n/translate'
import { whichFiles } from '@/kit/files/files'
import { asRead, type Read } from '@/kit/sending/asRead'
import { formInFront, sendWritten } from '@/kit/sending/sent'
import {
  CatalogueApi,
  type CatalogueCategory,
  type CategorySpecification,
  type ProductLanguage,
  type ProductSpecification,
  type SupplierProduct,
  type Unit,
  type WrittenProduct,
} from '../CatalogueApi'
import { readAsUser } from '../ownCompany'
import { uploadText } from './uploadText'

interface Content {
  units: readonly Unit[]
  specifications: readonly CategorySpecification[]
  /** Nothing for a new one. */
  product?: SupplierProduct
  details: string
}

interface Typed {
  name: string
  details: string
  priceType: string
  price: string
  priceMin: string
  priceMax: string
  uom: string
}

/** Only the beginning of an English name is looked at: what follows may be a maker's own name. */
const BEGINNING = 20

const textOf = (amount?: string | number) => (MyParseFloat(amount) ? String(amount).replaceAll(',', '') : '')

function typedIn({ product, details = '' }: Partial<Content> = {}): Typed {
  const { priceType = 'FIXED', priceMin, priceMax, price = priceMin } = product ?? {}
  // A fixed price is saved as two equal ends, and `price` may still be an older one.
  const fixed =
    MyParseFloat(priceMin) > 0 && MyParseFloat(priceMin) === MyParseFloat(priceMax) ? priceMin : price
  return {
    name: product?.name ?? '',
    details,
    priceType,
    uom: product?.uom ?? '',
    price: textOf(fixed),
    priceMin: textOf(priceMin),
    priceMax: textOf(priceMax),
  }
}

/** The two ends of a price, as it is sent. */
function endsOf({ priceType, price, priceMin, priceMax }: Typed) {
  const ends: Record<string, [min: string, max: string] | undefined> = {
    FIXED: [price, price],
    RANGE: [priceMin, priceMax],
  }
  return ends[priceType] ?? ['', '']
}

/** All that is sent, whether it was read or typed. */
const saidOf = (typed: Typed, product?: Pick<SupplierProduct, 'categoryId' | 'specs' | 'images'>): Said => [
  ...[typed.name, typed.details, typed.priceType, typed.uom, product?.categoryId],
  endsOf(typed),
  product?.specs?.map(({ specId, specItemId }) => `${specId} ${specItemId}`).sort(),
  whichFiles(product?.images),
]

/** Where it is not described in this language yet, the other one knows all but the words, and the id of what is new. */
async function readProduct(id: string, language: ProductLanguage): Promise<Result<SupplierProduct>> {
  const read = (detailLocale: ProductLanguage) =>
    CatalogueApi.getProductContentForLanguage({ id, content: { detailLocale } })
  const carryOn = carryingOn()
  const answer = await read(language)
  if (!isDone(answer) || answer.data?.name) return answer
  const { data: other, ...otherAnswer } = await carryOn(() => read(language === 'en' ? 'zh' : 'en'))
  return { ...otherAnswer, data: other && { ...other, id: answer.data?.id ?? id, name: '', descLink: '' } }
}

async function readContent(
  language: ProductLanguage,
  id?: string,
  category?: CatalogueCategory,
): Promise<Result<Content>> {
  const carryOn = carryingOn()
  const content = { detailLocale: language }
  const [units, product] = await Promise.all([
    CatalogueApi.getUomList(content),
    id ? readProduct(id, language) : undefined,
  ])
  const categoryId = product?.data?.categoryId ?? category?.id
  const [text, specifications] = await carryOn(() =>
    Promise.all([
      loadText(product?.data?.descLink ?? ''),
      categoryId ? CatalogueApi.getProductContentCategoryspec({ id: categoryId, content }) : undefined,
    ]),
  )
  const failed = [units, product, specifications].find((answer) => answer && !isDone(answer))
  if (failed) return { ...failed, data: undefined }
  return {
    ...text,
    data: {
      units: units.data ?? [],
      specifications: specifications?.data ?? [],
      product: product?.data,
      details: text.data ?? '',
    },
  }
}

/** What a company says of a product or a service in one language. */
export class ProductEdit {
  readonly page: Loaded<[], Content>
  readonly read: Read
  readonly pictures = new DocumentsStore(PHOTOS, '', false)
  readonly check = new Check(() => this.findFault())
  category?: CatalogueCategory = undefined
  private typed: Partial<Typed> = {}
  /** The items that are chosen here, by their specification: an empty one where nothing is to be said. */
  private chosen: Record<string, string> = {}
  /** The addresses of the pictures as they were read. */
  private readPictures = ''
  private stored?: { details: string; answer: Result<string> } = undefined
  /** What the company said in this language before the application ended, until that is read again. */
  private said?: number = undefined

  constructor(
    readonly language: ProductLanguage,
    /** Without it a new one is written. */
    readonly id?: string,
  ) {
    this.page = new Loaded(
      () => readAsUser(() => readContent(language, id, this.category)),
      ({ product }) => {
        this.showPictures(product)
        if (this.said !== undefined && this.said !== this.saysNow)
          Toast.info(translate('lang_changed_meanwhile'), Toast.LONG)
        this.said = undefined
      },
    )
    this.read = asRead(this.page, (read) => saidOf(typedIn(read), read.product), {
      sent: () => saidOf(this.values, this.written('')),
    })
    makeAutoObservable<this, 'readPictures' | 'stored'>(
      this,
      { language: false, id: false, readPictures: false, stored: observable.ref },
      { autoBind: true },
    )
  }

  get values(): Typed {
    return { ...typedIn(this.page.data), ...this.typed }
  }

  /** What nobody has changed here stays as it was last read. */
  get specs(): readonly ProductSpecification[] {
    const read = this.page.data?.product?.specs ?? []
    const chosen = Object.entries(this.chosen).map(([specId, specItemId]) => ({ specId, specItemId }))
    return [
      ...read.filter(({ specId }) => !(specId in this.chosen)),
      ...chosen.filter(({ specItemId }) => specItemId),
    ]
  }

  /** Where a product comes in several items of one, its buyers choose. */
  get specifications() {
    const { specifications = [], product } = this.page.data ?? {}
    return specifications.filter(
      ({ id }) => (product?.specs ?? []).filter(({ specId }) => specId === id).length < 2,
    )
  }

  private get pictureList() {
    return this.pictures.documents.map(({ remoteUri, uri }) => remoteUri ?? uri).join()
  }

  get isTyped() {
    const isEntered = [this.typed, this.chosen].some((entered) => Object.keys(entered).length > 0)
    return isEntered || this.pictureList !== this.readPictures
  }

  private get saysNow() {
    return this.read.says?.()?.all
  }

  /** What the company asks for it by now. */
  get price() {
    const read = typedIn(this.page.data)
    return [read.priceType, read.uom, ...endsOf(read)]
  }

  /** For a form that outlives the application. */
  get entered() {
    const { typed, chosen, category, readPictures, stored, pictures, said = this.saysNow } = this
    return { own: { typed, chosen, category, readPictures, stored, said }, pictures: pictures.written }
  }

  /** A price that was typed, with its unit, must not take the place of a newer one. */
  takeBack({ own, pictures }: ProductEdit['entered'], isPriceNewer: boolean) {
    const { priceType, price, priceMin, priceMax, uom, ...typed } = own.typed
    Object.assign(this, own, isPriceNewer && { typed })
    this.pictures.takeBack(pictures)
    if (this.page.data) this.showPictures(this.page.data.product)
  }

  /** A new product is written once, whichever language its user then says it is in. */
  takeOver({ typed, chosen, category, pictures }: ProductEdit) {
    this.typed = typed
    this.chosen = chosen
    this.category = category
    this.pictures.documents = pictures.documents
  }

  type(typed: Partial<Typed>) {
    Object.assign(this.typed, typed)
  }

  /** Without an item, nothing is said of it. */
  specify(specId: string, specItemId = '') {
    this.chosen[specId] = specItemId
  }

  chooseCategory = once(async () => {
    const { userId = '' } = currentUser.userInformation
    const title = translate('lang_Category')
    const form = formInFront()
    const choose = (rows?: CatalogueCategory[]) =>
      rows && form.isInFront() ? openSelection({ title, rows, textTag: 'name' }) : undefined
    /** One without any below it is the last. */
    const chooseBelow = async (chosen?: CatalogueCategory) => {
      const answer = chosen && (await CatalogueApi.getCategorySecondLevel({ id: chosen.id, userId }))
      if (!answer || !isDone(answer)) return undefined
      return answer.data?.length ? choose(answer.data) : chosen
    }
    const first = await choose((await CatalogueApi.getCategoryFirstLevel({ id: userId })).data)
    const category = await chooseBelow(await chooseBelow(first))
    if (!category || category.id === this.category?.id) return
    runInAction(() => {
      this.category = category
      this.chosen = {}
    })
    await this.page.load()
  })

  /** Answers whether it is saved. */
  save = once(async () => {
    if (!this.check.passes()) return false
    const { id } = this
    const save = () =>
      after(this.storeText, async (text): Promise<Result> => {
        if (text.data) {
          const product = this.written(text.data)
          const { userId = '' } = currentUser.userInformation
          return id
            ? CatalogueApi.editProduct(product)
            : CatalogueApi.addProduct({ userId, addArrays: [product] })
        }
        if (isSessionOver(text)) return text
        Toast.fail(translate('Supplier_EditProductService_Un_LoadFile'))
        // Only the text failed: nobody need fear that the product was sent.
        return { errorCode: ErrorCode.OUTDATED }
      })
    const look: RouteLink = ['ProductServiceManagementScreen']
    if (!(await sendWritten(save, { adds: !id, answers: id ? this.read : undefined, look }))) return false
    runInAction(() => {
      this.typed = {}
      this.chosen = {}
      this.readPictures = this.pictureList
    })
    return true
  })

  /** An unchanged text keeps its address: with a new one, a second try would count as another product. */
  private async storeText() {
    const { details } = this.values
    if (this.stored?.details === details) return this.stored.answer
    const answer = await uploadText(details)
    runInAction(() => {
      if (isDone(answer)) this.stored = { details, answer }
    })
    return answer
  }

  private written(descLink: string): WrittenProduct {
    const { name, priceType, uom } = this.values
    const { product } = this.page.data ?? {}
    const [min, max] = endsOf(this.values)
    return {
      categoryId: product?.categoryId ?? this.category?.id ?? '',
      companyId: product?.companyId ?? currentUser.userInformation.companyId ?? '',
      descLink,
      id: product?.id ?? this.id,
      images: this.pictures.documents.map(({ remoteUri: url = '' }) => ({
        url,
        uid: product?.images?.find((image) => fileAt(image.url) === fileAt(url))?.uid ?? '',
      })),
      languageType: this.language,
      name,
      priceMax: max,
      priceMin: min,
      priceType,
      specs: [...this.specs],
      standardProductId: product?.standardProductId,
      uom,
    }
  }

  /** Those that the user has added or taken out stay so when the rest is read again. */
  private showPictures(product?: SupplierProduct) {
    const images = product?.images ?? []
    this.pictures.follow(
      images.map(({ url }) => asDocument({ name: getFileNameFromPath(url), url, type: 'image/jpeg' })),
    )
    this.readPictures = images.map(({ url }) => url).join()
  }

  private findFault(): Fault | undefined {
    const { name, priceType, price, priceMin, priceMax } = this.values
    if (!this.id && !this.category) return missing('category', 'lang_Category')
    if (!name.trim()) return missing('name', 'lang_Product_Name')
    if (this.language === 'en' && hasChina(name.slice(0, BEGINNING)))
      return missing('name', 'lang_Product_Name', 'Supplier_EditProductService_English_Error')
    if (priceType === 'FIXED' && !price) return missing('price', 'lang_Price')
    if (priceType === 'RANGE') {
      if (!priceMin) return missing('priceMin', 'minisite_price_from')
      if (!priceMax) return missing('priceMax', 'minisite_price_to')
      if (MyParseFloat(priceMax) < MyParseFloat(priceMin))
        return { at: 'priceMax', message: translate('Supplier_EditProductService_endpriceGreaterStart') }
    }
    const { documents } = this.pictures
    if (!documents.length) return missing('pictures', 'lang_picture')
    const isStored = documents.every(({ remoteUri }) => remoteUri)
    return isStored
      ? undefined
      : { at: 'pictures', message: translate('CH_Supplier_EditProductService_Un_LoadPicture') }
  }
}
