/** On the phone all pages lie in the app's one bundle, so there is nothing to fetch ahead. */
export const warmRoutes = () => {};
