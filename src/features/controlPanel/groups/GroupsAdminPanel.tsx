import { AdminEmpty } from "@/kit/admin/AdminEmpty";

export const GroupsAdminPanel = () => <AdminEmpty>Coming soon.</AdminEmpty>;
