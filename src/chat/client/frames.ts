/** What the chat server tells without being asked; each reaches the application through the relay. */
export type RelayEvent =
  | 'setMessageDidReceive'
  | 'setCmdMessageDidReceive'
  | 'setMessageDidRead'
  | 'setMessageDidRecall'
  | 'setConversationListDidUpdate'
  | 'setDidLeaveGroup'
  | 'setUserDidJoinGroup'
  | 'setUserDidLeaveGroup'
  | 'setUserAccountDidLoginFromOtherDevice'
  | 'setUserAccountDidRemoveFromServer'

export interface Login {
  userName: string
  password: string
  appKey: string
  /** The last event that arrived: the server goes on after it. */
  cursor?: string
}

/** The first frame of a connection signs in, with the number 0. One with neither asks for a sign of life. */
export interface ClientFrame {
  request: number
  login?: Login
  record?: object
}

/** A server may leave out any of it. */
export interface Welcome {
  cursor?: string
  /** Every event since the cursor follows. Without it, or when too much has happened, the lists load anew. */
  isComplete?: boolean
  /** The server's clock. */
  time?: number
}

/** The answer to the request of this number, or an event. */
export type ServerFrame =
  | { request: number; reply?: unknown; refused?: string }
  | { event: RelayEvent; payload?: unknown; cursor?: string }
