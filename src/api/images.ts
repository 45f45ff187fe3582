import { apiBaseUrl } from "./baseUrl";

/** The full address of a picture that the service names; nothing where there is none to show. */
export function fullImageUrl(image: string | null | undefined) {
  // "system" marks the app's own account, which has no picture file.
  if (typeof image !== "string" || !image || image === "system") return undefined;
  if (/^(https?|data):/i.test(image)) return image;
  return apiBaseUrl + (image.startsWith("/") ? image : `/${image}`);
}
