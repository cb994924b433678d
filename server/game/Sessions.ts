/** Who is online: a role has one connection at most, and a connection one role. */

import { encodeFrame } from '../../proto/encodeFrame.ts'
import { SCProtos } from '../../proto/generated/ProtoDefine.ts'
import { REFUSALS } from '../../tables/generated/Refusals.ts'
import type { Connection } from '../net/Connection.ts'

export interface Session {
  roleId: number
  roleToken: string
}

export class Sessions {
  private readonly sessions = new Map<Connection, Session>()
  private readonly connections = new Map<number, Connection>()

  of(connection: Connection): Session | undefined {
    return this.sessions.get(connection)
  }

  /** Kicks the role's earlier connection, unless the new one has closed in the meantime. */
  begin(connection: Connection, session: Session) {
    if (!connection.isOpen) return
    this.end(connection)
    const earlier = this.connections.get(session.roleId)
    if (earlier) this.kick(earlier)
    this.sessions.set(connection, session)
    this.connections.set(session.roleId, connection)
  }

  end(connection: Connection) {
    const session = this.sessions.get(connection)
    if (!session) return
    this.sessions.delete(connection)
    this.connections.delete(session.roleId)
  }

  kick(connection: Connection) {
    this.end(connection)
    connection.send(
      encodeFrame(SCProtos.KickPlayerOffline, { errorCode: REFUSALS[SCProtos.KickPlayerOffline].loggedInElsewhere }),
    )
    connection.close()
  }

  /** Who is offline learns the state at the next login. */
  push(framesByRole: Map<number, Uint8Array[]>) {
    for (const [roleId, frames] of framesByRole) {
      for (const frame of frames) this.connections.get(roleId)?.send(frame)
    }
  }
}
