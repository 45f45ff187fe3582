import { links } from "@/shell/links";
import { Row } from "@/ui/Row";
import { DancePadTile, type DancePadTileProps } from "./DancePadTile";

const tiles: readonly DancePadTileProps[] = [
  { label: "Live", href: links.liveSessions(), icon: "video.fill", accent: "#19D5FF" },
  { label: "Songs", href: links.songs(), icon: "music.note", accent: "#3FFF82" },
  { label: "Lists", href: links.lists(), icon: "list.bullet.rectangle", accent: "#B06BFF" },
  {
    label: "Training",
    href: links.training(),
    icon: "chart.line.uptrend.xyaxis",
    accent: "#FFB84D",
  },
];

/** One row; two where large letters or a narrow phone leave too little for the labels. */
export const QuickNavigation = () => (
  <Row gap="s" wrap>
    {[tiles.slice(0, 2), tiles.slice(2)].map((pair) => (
      <Row key={pair[0]?.href} gap="s" style={{ flexGrow: 1 }}>
        {pair.map((tile) => (
          <DancePadTile key={tile.href} {...tile} />
        ))}
      </Row>
    ))}
  </Row>
);
