/*
 * Builds the balloon royale's side button from the shared HUD button and ties it to that event's
 * id and picture.
 */
using Tilewind.Meta.Hud;
using Tilewind.Meta.Races.Looks;
using Tilewind.Meta.Royale.Looks;

namespace Tilewind.Meta.Royale.Buttons;

[Template(BalloonRoyaleLook.Uid + "_hud")]
internal static class BalloonRoyaleHudTemplate
{
    public static SceneObject Build(UiBuilder ui) => ui.HudButton<RoyaleEventHud>(
        "royale", BalloonRoyaleLook.Icon, GenericHudComponent.OpenLocUid, (button, face) =>
        {
            SceneObject icon = face.Transform.Find("Icon")!.SceneObject;
            // Only the image is disabled; its object stays active to carry the event picture.
            icon.Get<UiImage>()!.Enabled = false;
            button._royaleEventUid = BalloonRoyaleLook.Uid;
            button._eventPictureRenderer = ui.EventPicture(icon, "Picture");
        });
}
