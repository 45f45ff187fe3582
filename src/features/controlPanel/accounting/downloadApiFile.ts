import { apiBaseUrl } from "@/api/baseUrl";
import { currentSession } from "@/api/session";
import { share } from "@/platform/share";

/** Downloads a file that only the signed-in user may read, and hands it to another app. */
export async function downloadApiFile(path: string, name: string, mimeType: string, UTI: string) {
  const session = currentSession();
  // Whoever signs in meanwhile gets no share sheet with it.
  const { status, uri } = await session.during(async () => {
    const token = await session.token();
    return share.download(
      apiBaseUrl + path,
      name,
      token ? { Authorization: `Bearer ${token}` } : undefined,
    );
  });
  if (status !== 200) throw new Error(`Download failed (${status || "no response"})`);
  await share.file(uri, name, mimeType, UTI);
}
