// For whoever talks to the chat through the proxy: all that takes part is there, and nothing connects yet.
import '@/core/status/AppStatusStore'
import '../rootStores'
import './WebSocketClientApi'

export default {}
