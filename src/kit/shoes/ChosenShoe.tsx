/*
 * Shows the chosen catalogue entry with its picture and name. Change picks nothing itself: it
 * calls onChange, upon which AddShoeSheet clears the choice and the search returns.
 */
import type { ShoeCatalogEntry } from "@/api/records/shoes";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { Row } from "@/ui/Row";
import { ShoeName } from "./ShoeName";
import { ShoePicture } from "./ShoePicture";

type ChosenShoeProps = { shoe: ShoeCatalogEntry; onChange: () => void };

export const ChosenShoe = ({ shoe, onChange }: ChosenShoeProps) => (
  <Card eyebrow="SELECTED">
    <Row gap="m">
      <ShoePicture image={shoe.image_data} />
      <ShoeName shoe={shoe} lines={3} />
      <Button label="Change" variant="secondary" small onPress={onChange} />
    </Row>
  </Card>
);
