/*
 * Lays out the home page's shortcut tiles in one row from a fixed table.
 */
import { links } from "@/shell/links";
import { Row } from "@/ui/Row";
import { brand } from "@/ui/themes";
import { DancePadTile, type DancePadTileProps } from "./DancePadTile";

/**
 * Built once when the module loads, so the paths do not change between renders. Each path is also
 * its tile's React key and must stay unique in the table.
 */
const tiles: readonly DancePadTileProps[] = [
  { label: "Live", href: links.liveSessions(), icon: "video.fill", accent: brand.cyan },
  { label: "Songs", href: links.songs(), icon: "music.note", accent: brand.phoenix },
  { label: "Lists", href: links.lists(), icon: "list.bullet.rectangle", accent: "#B06BFF" },
  {
    label: "Training",
    href: links.training(),
    icon: "chart.line.uptrend.xyaxis",
    accent: "#FFB84D",
  },
];

export const QuickNavigation = () => (
  <Row gap="s">
    {tiles.map((tile) => (
      <DancePadTile key={tile.href} {...tile} />
    ))}
  </Row>
);
