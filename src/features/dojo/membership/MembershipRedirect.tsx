import { useLocalSearchParams } from "expo-router";
import { useEffect } from "react";
import { ifSet } from "@/api/address";
import { links } from "@/shell/links";
import { returnTo } from "@/shell/openPath";

/** For links from outside, such as a payment page's way back. The membership page may still be open below. */
export function MembershipRedirect() {
  const { payment } = useLocalSearchParams<{ payment?: string }>();
  useEffect(() => returnTo(links.membership({ payment: ifSet(payment) })), [payment]);
  return null;
}
