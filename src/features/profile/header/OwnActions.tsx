import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { Button } from "@/ui/Button";
import { Row } from "@/ui/Row";

export const OwnActions = () => (
  <Row gap="s" wrap>
    <Button
      small
      variant="secondary"
      role="link"
      label="Edit profile"
      onPress={() => openPath(links.editProfile())}
    />
  </Row>
);
