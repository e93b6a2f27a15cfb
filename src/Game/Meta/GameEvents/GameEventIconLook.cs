/*
 * Assembles the object tree of an event icon and fills its authored fields with the picture, the
 * info button, the multiplier tag and the countdown plate. Tag and plate sit on the same spot,
 * because GameEventIcon shows the one during a streak and the other without it.
 */
using System.Numerics;
using Tilewind.Meta.Hud;
using Tilewind.Ui.Look;
using Tilewind.Ui.Widgets;
using Tilewind.Ui.Widgets.Progress;

namespace Tilewind.Meta.GameEvents;

/// <summary>Builds a <see cref="GameEventIcon"/>.</summary>
internal static class GameEventIconLook
{
    /// <summary>The event's picture on a slot, with a tag for its multiplier or a plate for its time left below it.</summary>
    public static GameEventIcon EventIcon(this UiBuilder ui, SceneObject parent, string name, float size, Vector2 at)
    {
        SceneObject slot = ui.Piece(parent, name, "slot", new(size), at).SceneObject;
        // For a size of 100 this is (0, -50), while the picture measures 76 and sits 6 above the
        // centre.
        var foot = new Vector2(0, -size / 2);
        return slot.Add<GameEventIcon>(icon =>
        {
            icon._image = ui.Icon(slot, "Picture", "", size * 0.76f, new(0, size * 0.06f));
            icon._image.Enabled = false;
            icon._infoButton = slot.Add<UiButton>();

            UiText multiplier = ui.Tag(slot, "Multiplier", "", 92, foot);
            icon._badgeRoot = multiplier.Transform.Parent;
            icon._badgeRotationOffset = 8;
            // The tag's root switches the whole badge on and off; the text is listed too, because
            // the multiplier is written to parts that carry a UiText.
            icon._secondBadgeElements = [icon._badgeRoot!.SceneObject, multiplier.SceneObject];
            icon._animator = icon._badgeRoot.SceneObject.AddBump("Normal", "Retry");

            UiText time = ui.Plate(slot, "Countdown", "", 140, foot);
            SceneObject plate = time.Transform.Parent!.SceneObject;
            plate.Add<ClockCountdownText>(clock => clock._clockText = time);
            icon._timer = plate.Add<ClockCountdownTextInitializer>();
        });
    }
}
