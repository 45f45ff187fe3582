import { Card } from "@/ui/Card";
import { Txt } from "@/ui/Txt";

/** In place of a list without entries. */
export const EmptyCard = ({ text }: { text: string }) => (
  <Card>
    <Txt color="textMuted" align="center">
      {text}
    </Txt>
  </Card>
);
