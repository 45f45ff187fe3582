export const lightTap = () => {};
export const mediumTap = () => {};
export const successTap = () => {};
