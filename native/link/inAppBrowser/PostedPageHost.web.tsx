/** A browser has windows for that. */
export const PostedPageHost = () => null;
