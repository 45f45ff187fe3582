/*
 * Draws the top of the practice screen from the event's facts and turns its tournaments into tabs.
 * It keeps no state: a tap passes the tournament's key up, and the choice comes back as a prop.
 */
import type { B1gOneBoard } from "@/api/records/practice";
import { SectionHeading } from "@/ui/Card";
import { Column } from "@/ui/Row";
import { Segments } from "@/ui/Segments";
import { Txt } from "@/ui/Txt";

type BoardHeadProps = {
  /**
   * No scores among them, as this may be the board of the tournament shown before, while the
   * chosen one loads.
   */
  board: Pick<B1gOneBoard, "event" | "tournaments">;
  tournament: string;
  onChooseTournament: (key: string) => void;
};

/** Names the event, and lets the player choose one of its tournaments. */
export function BoardHead({ board, tournament, onChooseTournament }: BoardHeadProps) {
  const { name, location, song_list_version } = board.event;
  // A missing location leaves no stray dot, as empty parts are filtered out. Tabs drop the words
  // they share, so "Male Speed Tournament" becomes "Male"; without a name the key is shown.
  return (
    <Column gap="m">
      <SectionHeading
        page
        eyebrow="TOURNAMENT PRACTICE"
        title={name ?? ""}
        description={[location, `song list ${song_list_version ?? ""}`].filter(Boolean).join(" · ")}
      />
      <Txt kind="small" color="textMuted">
        The official list, round by round, with your scores on every chart. Open a song to set a
        target or mark it for hard judge.
      </Txt>
      <Segments
        look="accent"
        options={board.tournaments.map(({ key, name: title }) => ({
          value: key,
          label: (title ?? key).replace(" Speed Tournament", ""),
        }))}
        value={tournament}
        onChange={onChooseTournament}
      />
    </Column>
  );
}
