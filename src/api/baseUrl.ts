import { SERVICE_ORIGIN } from "@/settings";

export const PROD_API_URL = SERVICE_ORIGIN;
export const DEFAULT_LOCAL_API_URL = "http://localhost:3001";

export function isLocalUrl(text: string) {
  return /localhost|127\.0\.0\.1|0\.0\.0\.0|\[::1\]/i.test(text);
}

/** A release uses a local service only if the build itself is set to one. */
export function resolveApiBaseUrl(inputs: { configuredBaseUrl?: unknown; isDev?: boolean }) {
  const { configuredBaseUrl, isDev = false } = inputs;
  const configured = typeof configuredBaseUrl === "string" ? configuredBaseUrl.trim() : "";
  if (configured && (isDev || !isLocalUrl(configured))) return configured;
  return isDev ? DEFAULT_LOCAL_API_URL : PROD_API_URL;
}

/** The service itself serves the browser preview, so paths are enough there. */
export const apiBaseUrl = (
  process.env.EXPO_OS === "web" ? "" : resolveApiBaseUrl({ configuredBaseUrl: PROD_API_URL })
).replace(/\/$/, "");
