/*
 * Answers the addresses of legal and company pages with short texts that are held here in English
 * and Chinese. A route picks one of the four records, and `show` turns the chosen language of it
 * into a page through `webPage`. The language comes from the query by way of `asked`, except for
 * the privacy policy, where the address decides. Hono tries handlers in the order in which they
 * are registered, so the named pages of the news site have to stand before its `:page` route,
 * which answers other page names with the terms.
 */
import { type Context, Hono } from 'hono'
import { html } from 'hono/html'
import { CORPORATE_URL, CREDIT_REQUIREMENTS_URL, NEWS_SITE_URL } from '@/core/settings/ApiEndpoints'
import { at } from './reply'
import { webPage } from './webPage'

/**
 * One page in one language. Within this module the name means this record and not the browser's
 * `Document`.
 */
interface Document {
  title: string
  when: string
  /**
   * Shown in the order of the list, each text as one paragraph. Markup in a text would appear as
   * written, because the template in `show` escapes it.
   */
  sections: [heading: string, text: string][]
}

/**
 * A language added here makes the compiler ask for its text in each `Record<Language, Document>`,
 * but `asked` has to be taught separately to choose it.
 */
type Language = 'en' | 'zh'

/**
 * Both languages name the same periods, seven years for orders and invoices and thirty days for
 * the rest, so a change to one has to be made in the other. The compiler checks that both are
 * there, not that they agree. `lang` has no effect on this text, as its routes pass a fixed
 * language.
 */
const privacy: Record<Language, Document> = {
  en: {
    title: 'Privacy Policy',
    when: 'In force since 1 January 2026',
    sections: [
      [
        'What we keep',
        'Your name, your email address and your phone number; your company and its business licence; the requests, quotations, orders, payments and messages that you exchange with your partners.',
      ],
      [
        'What we use it for',
        'To show your requests to suppliers and your quotations to buyers, to settle payments, and to answer your questions. We sell none of it.',
      ],
      [
        'Who sees it',
        'Your trading partners see what a deal needs. Banks and insurers see what a payment or a policy needs. Our staff see it when you ask for help.',
      ],
      [
        'What is counted',
        'With your consent we count which pages are opened and how long they take, so that we can mend what is slow. The counts do not hold your messages.',
      ],
      [
        'How long we keep it',
        'Orders and invoices stay for seven years, as the law asks. Everything else goes within thirty days of the end of your account.',
      ],
      [
        'Your rights',
        'You can see, correct and take away what we hold of you, and withdraw your consent. Write to privacy@harborly.example.',
      ],
    ],
  },
  zh: {
    title: '隐私政策',
    when: '自 2026 年 1 月 1 日起生效',
    sections: [
      [
        '我们保存哪些信息',
        '您的姓名、邮箱和手机号；您所在的公司及其营业执照；您与合作伙伴之间的询价、报价、订单、付款和聊天记录。',
      ],
      [
        '信息的用途',
        '向供应商展示您的询价，向买家展示您的报价，完成付款，并回复您的咨询。我们不会出售您的信息。',
      ],
      [
        '谁能看到',
        '交易对方只能看到交易所需的内容，银行和保险公司只能看到付款或投保所需的内容。您求助时，客服人员可以查看相关信息。',
      ],
      [
        '使用情况统计',
        '征得您同意后，我们会统计页面的打开次数和加载时间，用于改进速度。统计不包含聊天内容。',
      ],
      ['保存期限', '订单和发票依法保存七年，其他信息在您注销账号后三十天内删除。'],
      [
        '您的权利',
        '您可以查看、更正和删除您的个人信息，也可以撤回同意。请发送邮件至 privacy@harborly.example。',
      ],
    ],
  },
}

/**
 * Besides its own two addresses, this text answers the pages of the news site that no earlier
 * route has taken. The seven days for claims and the choice of law stand in both languages and
 * have to change together.
 */
const terms: Record<Language, Document> = {
  en: {
    title: 'Terms and Conditions',
    when: 'In force since 1 January 2026',
    sections: [
      [
        'What Harborly is',
        'A marketplace where companies of the shipping trade find each other. A contract is made between buyer and seller; Harborly is a party to it only where an order says so.',
      ],
      [
        'Your account',
        'You act for a registered company, and what you give about it is true. Keep your password to yourself: what is done with your account binds your company.',
      ],
      [
        'Requests and quotations',
        'A quotation holds until the time that it names. Once the buyer has accepted it, both sides are bound by its price, quantity and delivery.',
      ],
      [
        'Payment',
        'Pay only to the accounts that the order page shows. Money that is held for an order goes to the seller when the buyer has confirmed the delivery.',
      ],
      [
        'Claims',
        'Tell the seller of a short or faulty delivery within seven days, with photos and the delivery note. If you do not agree, Harborly mediates.',
      ],
      ['Law', 'Singapore law applies. Disputes go to arbitration in Singapore.'],
    ],
  },
  zh: {
    title: '条款与条件',
    when: '自 2026 年 1 月 1 日起生效',
    sections: [
      [
        '关于 Harborly',
        'Harborly 是航运企业的交易平台。合同由买卖双方订立；除非订单另有注明，Harborly 不是合同当事人。',
      ],
      [
        '您的账号',
        '您代表已注册的公司使用本平台，并保证所提供的公司信息真实。请妥善保管密码，使用您的账号进行的操作对贵公司具有约束力。',
      ],
      ['询价与报价', '报价在其注明的有效期内有效。买家接受报价后，价格、数量和交付条件对双方均有约束力。'],
      ['付款', '请只向订单页面显示的账户付款。平台代管的货款在买家确认收货后支付给卖家。'],
      [
        '索赔',
        '如有短缺或质量问题，请在七天内附照片和送货单通知卖家。双方无法达成一致时，由 Harborly 调解。',
      ],
      ['适用法律', '适用新加坡法律，争议提交新加坡仲裁。'],
    ],
  },
}

/**
 * The `html` template escapes the title, headings and texts, and accepts the array from `map`
 * without a `join`. What the inner template returns is already marked as escaped, so its tags
 * survive in the outer one. A plain template string in its place would show the tags as text.
 */
const show = (c: Context, document: Record<Language, Document>, language: Language) => {
  const { title, when, sections } = document[language]
  return webPage(
    c,
    html`<h1>${title}</h1><p class="when">${when}</p>${sections.map(([heading, text]) => html`<h2>${heading}</h2><p>${text}</p>`)}`,
    language,
  )
}

/**
 * Goes by the beginning, so `zh`, `zh-CN` and `zh-Hant` all give Chinese. A missing `lang` or
 * another value, such as `fr`, gives English, so `show` can rely on finding a text.
 */
const asked = (c: Context): Language => (c.req.query('lang')?.startsWith('zh') ? 'zh' : 'en')

/**
 * One text for all of `aboutPages`, whose `:page` entry stands for a page name of one part under
 * the corporate site. Here `when` holds a motto instead of a date; `show` prints it in the same
 * place.
 */
const about: Record<Language, Document> = {
  en: {
    title: 'Harborly',
    when: 'Where the shipping trade does business',
    sections: [
      [
        'What we do',
        'Ship owners, charterers, suppliers, agents and crewing agencies publish requests, compare quotations and follow each deal to delivery.',
      ],
      ['How to reach us', 'Write to care@harborly.example or call +65 6000 0000.'],
    ],
  },
  zh: {
    title: 'Harborly',
    when: '航运业的交易平台',
    sections: [
      ['我们的业务', '船东、租家、供应商、代理和船员公司在这里发布需求、比较报价，并跟进每笔交易直至交付。'],
      ['联系我们', '请发邮件至 care@harborly.example，或致电 +65 6000 0000。'],
    ],
  },
}

/**
 * Has a single address and follows `lang`. Its `when` says whom the page is for.
 */
const creditLine: Record<Language, Document> = {
  en: {
    title: 'Credit Line Requirements',
    when: 'For companies that buy on Harborly',
    sections: [
      ['Who can apply', 'A registered company that owns, manages or operates vessels.'],
      [
        'What we ask for',
        'The certificate of incorporation, the names of the directors and shareholders, and the financial statements of the last two years.',
      ],
    ],
  },
  zh: {
    title: '信用额度申请条件',
    when: '适用于在 Harborly 采购的公司',
    sections: [
      ['申请资格', '拥有、管理或经营船舶的注册公司。'],
      ['所需材料', '公司注册证书、董事及股东名单，以及最近两年的财务报表。'],
    ],
  },
}

/** Pages of the sites that say who the operator is and what it offers. */
const aboutPages = [
  at(CORPORATE_URL),
  at(CORPORATE_URL, '', ':page'),
  '/hrbh5/aboutus',
  '/hrbh5/contact-us',
  '/ledra-financing-facilities',
  at(NEWS_SITE_URL, '/index.php/shipowner/'),
  at(NEWS_SITE_URL, '/index.php/singapore-marine-suppliers/'),
  at(NEWS_SITE_URL, '/index.php/transaction-support-services/'),
]

/** What users agree to. An operator has texts of its own. */
export const documents = new Hono()
  .get('/docs/terms/tnc', (c) => show(c, terms, asked(c)))
  .get('/hrbh5/terms-of-use', (c) => show(c, terms, asked(c)))
  .get(at(CORPORATE_URL, 'index.php/privacy-policy/'), (c) => show(c, privacy, 'en'))
  .get(at(CORPORATE_URL, 'index.php/privacy-policy-chinese/'), (c) => show(c, privacy, 'zh'))
  .get(at(NEWS_SITE_URL, '/index.php/privacy-policy/'), (c) => show(c, privacy, 'en'))
  .get(at(NEWS_SITE_URL, '/index.php/privacy-policy-chinese/'), (c) => show(c, privacy, 'zh'))
  .get(at(CREDIT_REQUIREMENTS_URL), (c) => show(c, creditLine, asked(c)))
  .on('GET', aboutPages, (c) => show(c, about, asked(c)))
  .get(at(NEWS_SITE_URL, '/index.php/', ':page/'), (c) => show(c, terms, asked(c)))
