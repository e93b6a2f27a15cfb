/*
 * Decides whether a royale's side button may appear on the map, and derives the asset name from
 * the royale that leads at that moment.
 */
using System.Globalization;
using Tilewind.App.Contexts;
using Tilewind.Meta.Hud;
using Tilewind.Meta.Hud.Events;
using Tilewind.Ui.Screens;

namespace Tilewind.Meta.Royale.Buttons;

/// <summary>Loads the side button of whichever royale leads.</summary>
public sealed class RoyaleEventHudAssetReference(string uid) : IGenericHudDrivenAssetReference
{
    public string AssetName { get; set; } = uid;

    public bool ShouldBeInstantiated(IContext context)
    {
        if (!context.Resolve<IScreensManager>().IsOnMap
            || context.Resolve<IRoyaleEventManager>().GetHighestPriorityEvent() is not { ShouldShowIcon: true } royale)
            return false;

        // Rewritten at each successful check, so the name follows a change of leader; a failed
        // check leaves the previous name.
        AssetName = string.Format(CultureInfo.InvariantCulture, EventHudManager.HudNameMask, royale.Uid);
        return true;
    }
}
