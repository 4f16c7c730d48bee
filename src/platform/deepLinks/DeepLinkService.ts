/** Parameters of a link; `$deeplink_path` is the path in the app that it leads to. */
export interface LinkParams {
  $deeplink_path?: string;
  [name: string]: unknown;
}

export interface ShareLink {
  /** Path in the app, with its query. */
  path: string;
  title?: string;
  description?: string;
  imageUrl?: string;
  /** The part of the app from which the link was shared, for the service's figures. */
  feature?: string;
  /** Further facts that travel with the link. */
  metadata?: Readonly<Record<string, string>>;
}

/** The deep-link and referral service. */
export interface DeepLinkService {
  setIdentity(uid: string): void;
  logout(): void;
  /** Of the link through which the app was installed. */
  getFirstParams(): Promise<LinkParams>;
  /** Of the link that opened the app last. */
  getLatestParams(): Promise<LinkParams>;
  /** Reports each link of the service that opens the running app; returns the way to stop. */
  watch(onParams: (params: LinkParams) => void): () => void;
  /** Makes a short address that leads into the app. */
  createLink(link: ShareLink): Promise<string>;
}
