export enum SocketState {
  Connecting = 0,
  Open = 1,
  Closing = 2,
  Closed = 3,
}

/** A WebSocket that carries texts. A handler set to null is detached: it hears nothing more. */
export interface TextSocket {
  readonly readyState: SocketState
  onopen: (() => void) | null
  onmessage: ((event: { data: string }) => void) | null
  onerror: (() => void) | null
  onclose: (() => void) | null
  send(text: string): void
  close(): void
}
