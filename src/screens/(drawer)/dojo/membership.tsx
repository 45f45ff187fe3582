export { MembershipScreen as default } from "@/features/dojo/membership/MembershipScreen";
