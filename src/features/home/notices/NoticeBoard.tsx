/*
 * Loads the notices and lists them as small cards, each with a tag, a title and a date. As long as
 * there is no data, or the list is empty, nothing is drawn, so a failed first load leaves no trace
 * on the page. Each row is given one spoken phrase, made from the same texts that it shows.
 */
import { StyleSheet } from "react-native";
import type { Notice } from "@/api/records/announcements";
import { numericDate } from "@/lib/time/dates";
import { readDate } from "@/lib/time/days";
import { Card } from "@/ui/Card";
import { InTurn } from "@/ui/InTurn";
import { Column, Row } from "@/ui/Row";
import { space } from "@/ui/scale";
import { spoken } from "@/ui/spoken";
import { Txt } from "@/ui/Txt";
import { useDailyQuery } from "@/ui/useDailyQuery";
import { noticesQuery } from "./queries";

/** What the administrators want everybody to know, one line each. */
export function NoticeBoard() {
  const { data: notices = [] } = useDailyQuery(noticesQuery);
  if (notices.length === 0) return null;
  return (
    <Column style={styles.board}>
      <InTurn>
        {notices.map((notice) => (
          <NoticeRow key={notice.id} notice={notice} />
        ))}
      </InTurn>
    </Column>
  );
}

/** A text that isn't a date is shown unchanged. */
function dateOf({ created_at: value }: Notice) {
  // An unreadable date gives NaN, and the text itself is then returned. A missing one becomes an
  // empty string, which the spoken phrase leaves out.
  const time = readDate(value);
  return Number.isNaN(time) ? (value ?? "") : numericDate(time);
}

/** Large texts would leave no room for the title. */
const mostGrowth = 1.1;

function NoticeRow({ notice }: { notice: Notice }) {
  const tag = notice.pinned ? "PINNED" : "NOTICE";
  // An empty title is replaced too, which `??` would not do.
  const title = notice.title || "Untitled notice";
  const date = dateOf(notice);
  // A pinned notice "Maintenance" without a date is spoken as "PINNED, Maintenance".
  return (
    <Card small padded={false} style={styles.notice}>
      <Row {...spoken([tag, title, date].filter(Boolean).join(", "))} style={styles.line}>
        <Txt
          kind="eyebrow"
          color={notice.pinned ? "accent" : "textDim"}
          maxFontSizeMultiplier={mostGrowth}
        >
          {tag}
        </Txt>
        <Txt kind="small" weight="600" numberOfLines={1} style={styles.title}>
          {title}
        </Txt>
        <Txt kind="caption" color="textDim" tabular maxFontSizeMultiplier={mostGrowth}>
          {date}
        </Txt>
      </Row>
    </Card>
  );
}

/**
 * The title takes the width that the tag and the date leave. With `minWidth` 0 it may become
 * narrower than its words, so a long title is cut instead of pushing the date out.
 */
const styles = StyleSheet.create({
  board: { gap: space.s },
  notice: { borderWidth: StyleSheet.hairlineWidth },
  line: { gap: space.s, paddingHorizontal: space.m, paddingVertical: space.s },
  title: { flex: 1, minWidth: 0 },
});
