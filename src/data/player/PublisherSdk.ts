declare global {
  /** Switches the publisher's SDK on; only the mini-game edition has one. */
  var isOpenQnSDK: boolean | undefined
  var qnwx: PublisherSdk | undefined
}

/** One of the texts and pictures that the publisher has for a share point. */
export interface PublisherShare {
  shareContent?: string
  sharePicUrl?: string
  sharePointId?: string | number
  shareSchemeId?: string | number
}

/** What the game uses of the publisher's software, where whoever runs the game has loaded it. */
export interface PublisherSdk {
  QuillonSDK: { loginByWXInfo(account: object, user: object): void }
  PropagateInterface: {
    /** One entry for each share point, drawn by weight. */
    getShareConfigInfoAutoWeight(): Record<string, PublisherShare | undefined>
  }
  ShareInterface: {
    share(
      title: string | undefined,
      imageUrl: string | undefined,
      sharePointId: string | number,
      shareSchemeId: string | number | undefined,
      onSuccess: () => void,
      onFail: () => void,
      /** Pairs of a query, whose values are encoded already. */
      extraInfo: string,
    ): void
  }
  QNPayInterface: {
    createOrder(
      id: string,
      price: number,
      name: string,
      count: number,
      orderId: string,
      appInfo: string,
    ): void
  }
  wxOnshowAction(shown: object): void
  /** Its own log, for developers. */
  LOGD?(tag: string, text: string): void
}
