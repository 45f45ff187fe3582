import { useQuery } from "@tanstack/react-query";
import { Stack } from "expo-router";
import { useEffect, useEffectEvent, useState } from "react";
import type { GalleryAsset } from "@/api/records/gallery";
import { errorText } from "@/lib/errors";
import { EarlierEdits } from "@/shell/EarlierEdits";
import { links } from "@/shell/links";
import { goBack } from "@/shell/openPath";
import { Screen } from "@/shell/Screen";
import { useAuth } from "@/shell/session";
import { useFormPage } from "@/shell/useFormPage";
import { Notice } from "@/ui/states";
import { ProfileFields } from "./ProfileFields";
import { ProfilePictures } from "./ProfilePictures";
import type { PickerMode } from "./picker/Gallery";
import { RevaruPickerSheet } from "./picker/RevaruPickerSheet";
import { galleryQuery } from "./queries";
import { SaveControl } from "./SaveControl";
import { useProfileForm } from "./useProfileForm";

const header = { headerRight: () => <SaveControl /> };

/** The signed-in player's own profile, to be edited. */
export function EditProfileScreen() {
  const { user } = useAuth();
  return user && <Editor username={user.username} />;
}

function Editor({ username }: { username: string }) {
  const form = useProfileForm();
  const { values, edit, error } = form;
  // Whoever leaves isn't asked: their edits are still there when they are back.
  useFormPage({ ...form, hasEdits: false }, () => goBack(links.ownProfile()));
  // But for a figure that was cleared, which can't be sent: it would look deleted from then on.
  const forgetUnsendable = useEffectEvent(() => {
    if (!form.canSave && !form.dobError) form.discard();
  });
  useEffect(() => () => forgetUnsendable(), []);
  const { data: gallery } = useQuery(galleryQuery);
  const [picker, setPicker] = useState<{ mode: PickerMode; visible: boolean }>({
    mode: "sprite",
    visible: false,
  });

  const closePicker = () => setPicker(({ mode }) => ({ mode, visible: false }));
  const pick = (asset?: GalleryAsset) => {
    if (picker.mode === "hero") edit({ profile_hero: asset?.file ?? "" });
    else if (asset) edit({ avatar: asset.url });
    closePicker();
  };

  return (
    <Screen
      title="Edit profile"
      // Below the header, where SAVE has been pressed: the end of the form may be far away.
      head={error && <Notice text={errorText(error, "Failed to save")} />}
    >
      <Stack.Screen options={header} />
      <EarlierEdits form={form} />
      <ProfilePictures
        avatar={values.avatar}
        backdrop={gallery?.habitats.find(({ file }) => file === values.profile_hero)}
        onChangeAvatar={(avatar) => edit({ avatar })}
        onOpenPicker={(mode) => setPicker({ mode, visible: true })}
      />
      <ProfileFields username={username} form={form} />
      <RevaruPickerSheet
        {...picker}
        selected={picker.mode === "hero" ? values.profile_hero : values.avatar}
        onPick={pick}
        onClose={closePicker}
      />
    </Screen>
  );
}
