export type ReceivedLink = {
  url: string;
  /** The link that started the app. A phone hands it over again when it opens the app anew. */
  isStarting: boolean;
};

export type LinkSource = {
  /** Tells each link; answers how to stop. */
  follow: (tell: (link: ReceivedLink) => void) => () => void;
};
