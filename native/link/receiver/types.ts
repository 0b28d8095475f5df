export type ReceivedLink = {
  url: string;
  /** The link that started the app. A phone hands it over again when it opens the app anew. */
  isStarting: boolean;
};

export type LinkSource = {
  /** Tells each link, for as long as the app runs. */
  follow: (tell: (link: ReceivedLink) => void) => void;
};
