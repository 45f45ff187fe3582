const hosts = {
  short: "youtu.be",
  embeds: "www.youtube.com",
  pictures: "i.ytimg.com",
};

const named =
  /(?:youtube\.com\/(?:watch\?v=|embed\/|shorts\/|live\/)|youtu\.be\/)([\w-]{11})|^([\w-]{11})$/;

/** Also finds the id in a partial address, as people paste them. */
function searchId(text: string) {
  const [, inLink, bare] = named.exec(text) ?? [];
  return inLink ?? bare ?? "";
}

/** Reads "90", "90s" and "1h2m3s"; 0 for everything else. */
function readSeconds(value: string | null) {
  const text = (value ?? "").trim().toLowerCase();
  if (/^\d+$/.test(text)) return Number(text);
  const [, hours = 0, minutes = 0, seconds = 0] =
    /^(?:(\d+)h)?(?:(\d+)m)?(?:(\d+)s)?$/.exec(text) ?? [];
  return Number(hours) * 3600 + Number(minutes) * 60 + Number(seconds);
}

function addressId({ hostname, pathname, searchParams }: URL) {
  const [first, second] = pathname.split("/").filter(Boolean);
  if (hostname.toLowerCase() === hosts.short) return first;
  if (first === "watch") return searchParams.get("v");
  return ["embed", "shorts", "live"].includes(first ?? "") ? second : undefined;
}

/** The video of a link and the part of it to play. The id is empty for other links. */
export function parseYouTubeUrl(link: string | null | undefined) {
  const text = String(link ?? "").trim();
  const found = searchId(text);
  let address: URL;
  try {
    address = new URL(text);
  } catch {
    return { videoId: found, startSeconds: 0, endSeconds: 0 };
  }
  const query = address.searchParams;
  const start =
    query.get("start") || query.get("t") || new URLSearchParams(address.hash.slice(1)).get("t");
  return {
    videoId: addressId(address) || found,
    startSeconds: readSeconds(start),
    endSeconds: readSeconds(query.get("end")),
  };
}

/** The player's address; empty for other links. */
export function buildYouTubeEmbedSrc(link: string | null | undefined, { autoplay = false } = {}) {
  const { videoId, startSeconds, endSeconds } = parseYouTubeUrl(link);
  if (!videoId) return "";
  const query = new URLSearchParams();
  if (startSeconds > 0) query.set("start", String(startSeconds));
  if (endSeconds > startSeconds) query.set("end", String(endSeconds));
  if (autoplay) query.set("autoplay", "1");
  query.set("playsinline", "1");
  query.set("rel", "0");
  return `https://${hosts.embeds}/embed/${encodeURIComponent(videoId)}?${query}`;
}

/** The video's preview picture; empty for other links. */
export function buildYouTubeThumbnailUrl(link: string | null | undefined) {
  const { videoId } = parseYouTubeUrl(link);
  return videoId && `https://${hosts.pictures}/vi/${encodeURIComponent(videoId)}/hqdefault.jpg`;
}
