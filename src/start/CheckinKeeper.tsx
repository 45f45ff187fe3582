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
  const background = useQuery({ ...backgroundCheckinQuery(user?.id), enabled: !!user });
  const isOn = background.data?.enabled;
  const status = useQuery({
    ...checkinStatusQuery(user?.id),
    // The service lets in more people than have the dojo in their menu, such as for a day.
    enabled: canSeeCheckIn(user) || !!isOn,
    // A visit can end while the phone is in a pocket. In the background the cache would pause a retry, and with it
    // the polling.
    refetchIntervalInBackground: true,
    retry: false,
  });
  const checkin = status.data?.checkin ?? null;

  useCheckinProximity({ checkinId: isOn ? checkin?.id : undefined });
  useBackgroundCheckin({
    userId: user?.id,
    checkin,
    ready: user ? status.isSuccess || isOn === false : signedOut,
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
