/** The jackets that ship with the app, by the path under which the service knows them. */
export const jacketPictures: ReadonlyMap<string, number> = new Map();
