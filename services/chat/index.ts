import type { WebSocket } from 'ws'
import { paths } from '@/chat/endpoints'
import { route } from '../reply'
import { sockets } from '../sockets'
import { serve } from './connection'
import './samples'

export { broker as chat } from './broker'

/** The chat server's end of a websocket. */
export function acceptChat(socket: WebSocket) {
  const connection = serve(socket)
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
