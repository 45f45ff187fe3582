/*
 * Runs `pickImages` on a mocked picker that hands back one asset, and checks what would be
 * uploaded. The name and type must follow the ending of the file's address, whatever the picker
 * still tells of the original.
 */
import * as picker from "expo-image-picker";
import { pickImages } from "./images";

jest.mock("expo-image-picker");

// "IMG_1.HEIC" at "1.jpeg" is sent as "IMG_1.jpg".
test.each([
  ["1.jpeg", "IMG_1.HEIC", "image/heic", "IMG_1.jpg", "image/jpeg"],
  ["2.webp", "sticker.webp", "image/webp", "sticker.jpg", "image/jpeg"],
  ["3.png", "screen.png", "image/png", "screen.png", "image/png"],
  ["4.jpeg", null, "image/jpeg", "cover.jpg", "image/jpeg"],
])(
  "the photo in %s, once %s, is named by what is sent",
  async (file, fileName, mimeType, name, type) => {
    const asset = { uri: `file:///cache/${file}`, fileName, mimeType };
    jest
      .mocked(picker.requestMediaLibraryPermissionsAsync)
      .mockResolvedValue({ granted: true } as never);
    jest.mocked(picker.launchImageLibraryAsync).mockResolvedValue({ assets: [asset] } as never);
    const picked = await pickImages({ limit: 1, quality: 0.9, name: "cover.jpg" });
    expect(picked).toMatchObject([{ upload: { uri: asset.uri, name, type } }]);
  },
);
