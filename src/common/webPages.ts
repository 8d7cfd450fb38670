/**
 * Makes `window.postMessage` of a page reach the application too. Runs before and after the page has loaded,
 * since some pages replace the function while they load.
 */
export const patchPostMessageJsCode = () => `(function () {
  var post = window.postMessage
  if (post.reachesApplication || !window.ReactNativeWebView) return
  window.postMessage = function (message) {
    var isText = typeof message === 'string'
    if (isText) window.ReactNativeWebView.postMessage(message)
    if (!isText || arguments.length > 1) post.apply(window, arguments)
  }
  window.postMessage.reachesApplication = true
})()
true`

/** Hands a record to the page's own message listener. */
export const getInjectableJSMessage = (record: object) => `(function () {
  document.dispatchEvent(new MessageEvent('message', { data: ${JSON.stringify(record)}, bubbles: true }))
})()
true`
