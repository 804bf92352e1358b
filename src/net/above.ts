/**
 * What the connection asks of the layers above it. Any of it may be missing: in a tool, or while the game starts.
 */
declare module '@/framework/service' {
  interface Services {
    /** There as soon as the canvas of the panels is. */
    ui: {
      ShowTips(text: string): void
    }
    confirm: {
      ShowView(
        content: string,
        title: string,
        owner: object | null,
        sure: (() => void) | null,
        cancel: (() => void) | null,
        sureText: string,
      ): void
    }
    resetGame: {
      doResetGame(force: boolean): void
    }
    analytics: {
      PostAction(name: string): void
      PostResponseTime(requestId: number, milliseconds: number): void
    }
    platform: {
      /** A released game: developers' notes stay hidden. */
      readonly prod: boolean
      /** In milliseconds. */
      readonly requestTimeout?: number
      /** Whether HTTP requests go out from here; else through `request`. */
      readonly useXmlHttpRequest?: boolean
      request(options: PlatformRequest): void
    }
  }
}

export interface PlatformRequest {
  url: string
  data?: Record<string, unknown>
  method: 'GET' | 'POST'
  header?: Record<string, string>
  success(answer: { statusCode: number; data: unknown }): void
  fail(): void
}
