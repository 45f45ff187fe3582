/** Browsers can't tell. */
export const isReadAloud = async () => false;
