import { AdminEmpty } from "@/kit/admin/AdminEmpty";

export const ShopAdminPanel = () => <AdminEmpty>Coming soon.</AdminEmpty>;
