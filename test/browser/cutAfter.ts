/** Runs in the page: the server deals with this request, but the line is cut before its answer arrives. */
export function cutAfter(request: number) {
  const { send } = WebSocket.prototype
  WebSocket.prototype.send = function (frame) {
    send.call(this, frame)
    const [high, low] = frame as Uint8Array
    if (high * 256 + low !== request) return
    WebSocket.prototype.send = send
    const cut = (event: Event) => {
      event.stopImmediatePropagation()
      this.close()
    }
    this.addEventListener('message', cut, { capture: true })
  }
}
