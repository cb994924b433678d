/** Closes a socket so that nothing it still reports is heard. */

/** Milliseconds. On a dead line the browser waits up to a minute for the other side to agree. */
const PATIENCE = 1500

export function dropSocket(socket: WebSocket, { code, reason, done }: Closing = {}) {
  Object.assign(socket, { onopen: null, onmessage: null, onerror: null, onclose: null })
  if (done) whenClosed(socket, done)
  if (code && reason) socket.close(code, reason)
  else socket.close()
}

interface Closing {
  code?: number
  reason?: string
  done?(): void
}

function whenClosed(socket: WebSocket, done: () => void) {
  // Not a task of TimerManager, which a logout empties.
  const deadline = setTimeout(finish, PATIENCE)
  socket.onclose = finish

  function finish() {
    clearTimeout(deadline)
    socket.onclose = null
    done()
  }
}
