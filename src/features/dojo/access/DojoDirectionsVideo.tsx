export const DojoDirectionsVideo = () => null;
