import { AdminEmpty } from "@/kit/admin/AdminEmpty";

export const FridgeTabsAdminPanel = () => <AdminEmpty>Coming soon.</AdminEmpty>;
