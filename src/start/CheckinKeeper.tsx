import { useQuery } from "@tanstack/react-query";
import { useEffect, useState } from "react";
import { checkinsApi } from "@/api/registry";
import { getToken } from "@/api/tokenStore";
import { canSeeCheckIn } from "@/shell/access";
import { getBackgroundCheckinStatus } from "@/shell/checkin/backgroundCheckin";
import { useBackgroundCheckin, useCheckinProximity } from "@/shell/checkin/hooks";
import { useAuth } from "@/shell/session";

/** Keeps the tracking of an open check-in in step with the service. It draws nothing, so its polls redraw nothing. */
export function CheckinKeeper() {
  const { user, loading } = useAuth();
  const signedOut = useSignedOut(!loading && !user);
  const allowed = !loading && canSeeCheckIn(user);
  const status = useQuery({
    queryKey: ["checkin-status", user?.id],
    queryFn: () => checkinsApi.myStatus(),
    enabled: allowed,
    refetchInterval: 30_000,
  });
  const background = useQuery({
    queryKey: ["background-checkin", user?.id],
    queryFn: () => getBackgroundCheckinStatus(String(user?.id)),
    enabled: allowed,
  });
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

/** A start without network has no user either; only a missing token tells that nobody is signed in. */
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
