import type { Server } from 'node:http'
import { createAdaptorServer } from '@hono/node-server'
import { services } from './app'
import { REFUSED } from './contract'
import { outbox } from './outbox'
import { poorer } from './poorer'
import { accounts, SAMPLE_PASSWORD } from './records/users'
import { acceptSockets } from './sockets'
import { CUT } from './trouble'

const port = Number(process.env.PORT || 4000)

const server = createAdaptorServer({
  async fetch(request, { incoming }) {
    const reply = await poorer(await services.fetch(request))
    if (reply.headers.has(CUT)) incoming.socket.destroy()
    const refusal = reply.headers.get(REFUSED)
    if (refusal) console.error(`The operator's servers would not take this call: ${decodeURI(refusal)}`)
    return reply
  },
}) as Server

server.on('error', (error: NodeJS.ErrnoException) => {
  const isTaken = error.code === 'EADDRINUSE'
  console.error(
    isTaken
      ? `Port ${port} is taken: stop what listens there, or set PORT, and EXPO_PUBLIC_SERVER for the application.`
      : error,
  )
  process.exit(1)
})

acceptSockets(server)
outbox.print = console.log

server.listen(port, '127.0.0.1', () => {
  console.log(`The services listen on http://localhost:${port}`)
  console.log(`Accounts, all with the password ${SAMPLE_PASSWORD}:`)
  for (const email of Object.values(accounts)) console.log(`  ${email}`)
})
