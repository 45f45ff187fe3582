/*
 * Shows a temporary password until it is dismissed, and covers it while the app isn't in front.
 */
import { useEffect, useState } from "react";
import type { TemporaryPassword } from "@/api/records/adminUsers";
import { watchAppFocus } from "@/platform/appFocus";
import { Notice } from "@/ui/states";
import { Txt } from "@/ui/Txt";

type TemporaryPasswordNoticeProps = { password: TemporaryPassword; onDismiss: () => void };

/** The one time that a new password can be read. It isn't left to the phone's picture of its recent apps. */
export function TemporaryPasswordNotice(props: TemporaryPasswordNoticeProps) {
  const { username, temp_password: password } = props.password;
  // Starts as true, so the password can be read at once, without waiting for a change of focus.
  const [isInFront, setInFront] = useState(true);
  // The watcher is set up once, and what it returns is handed to React as the clean-up. The cover
  // is six dots for any password, so it doesn't give away the length.
  useEffect(() => watchAppFocus(setInFront), []);
  return (
    <Notice
      tone="warning"
      title={`Temp password for @${username}:`}
      text={
        <Txt kind="small">
          <Txt kind="body" weight="800" color="amber">
            {isInFront ? password : "••••••"}
          </Txt>
          {" — share it now, it is not stored and cannot be shown again. "}
          They should change it after logging in.
        </Txt>
      }
      onDismiss={props.onDismiss}
      dismissLabel={`Dismiss the temp password for @${username}`}
    />
  );
}
