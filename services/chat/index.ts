import type { IncomingMessage } from 'node:http'
import type { WebSocket } from 'ws'
import { paths } from '@/chat/endpoints'
import { ledTo, origins } from '../ledTo'
import { route } from '../reply'
import { sockets } from '../sockets'
import { serve } from './connection'
import './samples'

export { broker as chat } from './broker'

/** The chat server's end of a websocket. */
export function acceptChat(socket: WebSocket, { headers }: IncomingMessage) {
  const origin = `http://${headers.host}`
  const connection = serve({
    // What it names, as pictures, is at the address by which the phone has called.
    send: (text) => socket.send(origins.includes(origin) ? text : ledTo(origin, text)),
    close: () => socket.close(),
  })
  socket.on('message', (data) => {
    try {
      connection.receive(String(data))
    } catch (error) {
      console.error(error)
      socket.close()
    }
  })
  socket.on('close', connection.end)
  socket.on('error', () => socket.close())
}

sockets.set(route(paths.imServerSocket)[1], acceptChat)
