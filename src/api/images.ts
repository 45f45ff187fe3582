import { apiBaseUrl } from "./baseUrl";

/** The full URL of an image from the service, if there is one. */
export function fullImageUrl(image: string | null | undefined) {
  // "system" is the app's own account, which has no image file.
  if (typeof image !== "string" || !image || image === "system") return undefined;
  if (/^(https?|data):/i.test(image)) return image;
  return apiBaseUrl + (image.startsWith("/") ? image : `/${image}`);
}
