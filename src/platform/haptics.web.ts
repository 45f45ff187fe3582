export const lightTap = () => {};
