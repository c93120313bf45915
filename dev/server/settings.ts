/** How an app must introduce itself to the stand-in server; a phone hands it over in its settings. */
export const CLIENT = { id: 'park-app', secret: 'park-app-secret' }

/** The base path of the sign-in requests. */
export const OAUTH_PATH = 'OAuth2/Index'
