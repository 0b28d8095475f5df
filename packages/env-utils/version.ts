/** The same as in package.json and app.json; a test compares them. */
export const VERSION = '1.0.0';
