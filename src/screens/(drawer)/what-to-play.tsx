export { WhatToPlayScreen as default } from "@/features/goalPicks/WhatToPlayScreen";
