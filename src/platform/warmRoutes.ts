/** The phone has all pages in one bundle. */
export const warmRoutes = () => {};

export const areRoutesWarm = () => true;
