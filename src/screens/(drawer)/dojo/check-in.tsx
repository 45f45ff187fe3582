export { CheckinScreen as default } from "@/features/dojo/checkin/CheckinScreen";
