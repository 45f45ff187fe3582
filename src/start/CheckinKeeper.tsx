import { useQuery } from "@tanstack/react-query";
import { useEffect, useState } from "react";
import { getToken } from "@/api/tokenStore";
import { canSeeCheckIn } from "@/shell/access";
import { useBackgroundCheckin, useCheckinProximity } from "@/shell/checkin/hooks";
import { backgroundCheckinQuery, checkinStatusQuery } from "@/shell/checkin/queries";
import { useAuth } from "@/shell/session";

/** Keeps the location tracking in sync with the open check-in. It renders nothing, so its polls re-render nothing. */
export function CheckinKeeper() {
  const { user, loading } = useAuth();
  const signedOut = useSignedOut(!loading && !user);
  const allowed = !loading && canSeeCheckIn(user);
  const status = useQuery({
    ...checkinStatusQuery(user?.id),
    enabled: allowed,
    // A visit can end while the phone is in a pocket. In the background the cache would pause a retry, and with it
    // the polling.
    refetchIntervalInBackground: true,
    retry: false,
  });
  const background = useQuery({ ...backgroundCheckinQuery(user?.id), enabled: allowed });
  const checkin = allowed ? (status.data?.checkin ?? null) : null;

  useCheckinProximity({ checkinId: background.data?.enabled ? checkin?.id : undefined });
  useBackgroundCheckin({
    userId: user?.id,
    checkin,
    ready: user ? !allowed || status.isSuccess : signedOut,
    updatedAt: status.dataUpdatedAt,
  });
  return null;
}

/** An offline start has no user either. Only a missing token means that nobody is signed in. */
function useSignedOut(noUser: boolean) {
  const [signedOut, setSignedOut] = useState(false);
  useEffect(() => {
    let live = true;
    setSignedOut(false);
    if (noUser) {
      void getToken().then(
        (token) => live && setSignedOut(!token),
        () => undefined,
      );
    }
    return () => {
      live = false;
    };
  }, [noUser]);
  return signedOut;
}
