/*
 * Lets an HTTP server accept websockets: an upgrade goes to the handler registered for its path,
 * and the connection is destroyed if there is none.
 */
import type { IncomingMessage, Server } from 'node:http'
import { type WebSocket, WebSocketServer } from 'ws'

/** What answers a websocket, by path. */
export const sockets = new Map<string, (socket: WebSocket, request: IncomingMessage) => void>()

export function acceptSockets(server: Server) {
  const acceptor = new WebSocketServer({ noServer: true })
  server.on('upgrade', (request, connection, head) => {
    // The query does not count: "/chat?room=1" finds "/chat".
    const answer = sockets.get(request.url?.split('?')[0] ?? '')
    if (answer) acceptor.handleUpgrade(request, connection, head, answer)
    else connection.destroy()
  })
}
