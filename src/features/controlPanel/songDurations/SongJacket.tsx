/*
 * Draws a song's picture in a 58 by 58 square with rounded corners, or a thumbnail without an
 * image, given the missing text, when its url resolves to no source.
 */
import { Thumbnail } from "@/kit/admin/Thumbnail";
import { resolveJacketSource } from "@/kit/chart/jackets";
import { Picture } from "@/platform/Picture";
import { radius } from "@/ui/scale";

const square = { width: 58, height: 58 };

type SongJacketProps = { url: string | undefined; missing?: string };

/** A song's picture, cropped to a square. */
export function SongJacket({ url, missing = "" }: SongJacketProps) {
  const source = resolveJacketSource(url);
  if (!source) return <Thumbnail image={null} missing={missing} {...square} />;
  return <Picture source={source} style={{ ...square, borderRadius: radius.s }} />;
}
