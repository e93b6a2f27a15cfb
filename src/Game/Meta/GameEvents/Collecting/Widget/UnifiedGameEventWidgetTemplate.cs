/*
 * Adds the widget to the holder that the HUD's events controller keeps, builds its tappable face
 * with countdown and progress bar, and fills the widget's authored fields.
 */
using System.Numerics;
using Tilewind.Content;
using Tilewind.Meta.Hud.Events;
using Tilewind.Ui.Effects.Paths;
using Tilewind.Ui.Look;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.GameEvents.Collecting.Widget;

/// <summary>Puts the collection's widget into the HUD.</summary>
[TemplatePiece(GenericResKeys.HudPrefab)]
internal static class UnifiedGameEventWidgetTemplate
{
    public static void Build(UiBuilder ui, SceneObject hud)
    {
        // Inactive objects are searched too, so a controller that is switched off is found.
        SceneObject holder = hud.GetInChildren<GameEventsHudController>(includeInactive: true)!.UnifiedGameEventWidgetHolder;
        var widget = holder.Add<UnifiedGameEventWidget>();
        SceneObject face = ui.Object(holder, "CollectionButton", new(600, 150));
        ui.TouchArea(face);
        face.Add<UiPressLook>();
        widget._button = face.Add<UiButton>();
        UiText time = ui.Plate(face, "Countdown", "", 180, new(0, -24));
        widget._countdownText = time.SceneObject.Add<ClockCountdownText>(clock => clock._clockText = time);
        // Comes before the line below, which needs the reward controller that this call puts into
        // the widget.
        ui.AddProgress(widget, face, barWidth: 460, new(0, 24), FlightPaths.CollectionScore);

        // Nothing lies below the reward, so its amount need not cover it.
        widget._rewardController._rewardAmount.Rect.AnchoredPosition = new Vector2(0, -58);
    }
}
