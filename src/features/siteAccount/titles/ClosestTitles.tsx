/*
 * Lists the locked titles nearest to completion with their percentages, and draws nothing if there
 * are none. closestTitles does the choosing and ordering; a title without a number takes its place
 * in the list as its key.
 */
import type { PiugameTitle } from "@/api/records/siteAccount";
import { Card } from "@/ui/Card";
import { Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { closestTitles, titlePercent } from "./titles";

export function ClosestTitles({ titles }: { titles: readonly PiugameTitle[] }) {
  const closest = closestTitles(titles);
  if (!closest.length) return null;
  return (
    <Card eyebrow="CLOSEST TO UNLOCKING">
      {closest.map((title, place) => (
        <Row key={String(title.no ?? place)} gap="m">
          <Txt kind="label" numberOfLines={1} style={{ flex: 1 }}>
            {title.name}
          </Txt>
          <Txt kind="label" color="accent" tabular>
            {titlePercent(title)}%
          </Txt>
        </Row>
      ))}
    </Card>
  );
}
