/*
 * Serves a public page in English or Chinese with a button back into the application. Inside a
 * React Native web view the button posts its message to the app, otherwise to the parent window,
 * so the same page works in both.
 */
import { Hono } from 'hono'
import { html } from 'hono/html'
import { webPage } from '../webPage'

const texts = {
  en: {
    title: 'Crew endorsement',
    text: 'Seafarers on ships under the flag of Panama need its endorsement of their certificates. Apply online: we check the papers and hand them in.',
    steps: [
      'Fill in who needs which endorsement',
      'Add scans of the certificates',
      'Pay, and follow the application',
    ],
    apply: 'Apply now',
  },
  zh: {
    title: '船员背书',
    text: '在巴拿马籍船舶上任职的海员，其证书须经巴拿马海事主管机关背书。您可在线申请，我们负责审核材料并代为递交。',
    steps: ['填写海员信息和背书类型', '上传证书扫描件', '付款并跟踪申请进度'],
    apply: '立即申请',
  },
}

/** What the operator's site says about it, with the way back into the application. */
export const endorsementPage = new Hono().get('/panama/crew-endorsement', (c) => {
  // The match is exact: zh_CN gives Chinese, while zh, another code or no lang at all gives
  // English.
  const language = c.req.query('lang') === 'zh_CN' ? 'zh' : 'en'
  const { title, text, steps, apply } = texts[language]
  return webPage(
    c,
    html`<h1>${title}</h1><p>${text}</p><ol>${steps.map((step) => html`<li>${step}</li>`)}</ol>
      <button onclick="(window.ReactNativeWebView ?? window.parent).postMessage('rozuve://appredirect/PanamaHome', '*')">${apply}</button>`,
    language,
  )
})
