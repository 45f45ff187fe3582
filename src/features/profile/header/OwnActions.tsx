/*
 * Gives players the actions for their own profile: a link to the edit page, and the sync button,
 * which gets the user's id.
 */
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { Button } from "@/ui/Button";
import { Row } from "@/ui/Row";
import { SyncButton } from "../sync/SyncButton";

export const OwnActions = ({ userId }: { userId: string }) => (
  <Row gap="s" wrap>
    <Button
      small
      variant="secondary"
      role="link"
      label="Edit profile"
      onPress={() => openPath(links.editProfile())}
    />
    <SyncButton userId={userId} />
  </Row>
);
