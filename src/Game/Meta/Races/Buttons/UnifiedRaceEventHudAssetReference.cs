using System.Globalization;
using Tilewind.App.Contexts;
using Tilewind.Meta.Hud;
using Tilewind.Meta.Hud.Events;
using Tilewind.Ui.Screens;

namespace Tilewind.Meta.Races.Buttons;

/// <summary>Loads the side button of one race on a map, once that race is launched.</summary>
/// <remarks>The button may stay hidden at first, and shows itself when an answer of the backend opens the race again.</remarks>
public sealed class UnifiedRaceEventHudAssetReference(string raceEventUid) : IGenericHudDrivenAssetReference
{
    public string AssetName { get; set; } =
        string.Format(CultureInfo.InvariantCulture, EventHudManager.HudNameMask, raceEventUid);

    public string RaceEventUid { get; } = raceEventUid;

    public bool ShouldBeInstantiated(IContext context) =>
        context.Resolve<IScreensManager>().IsOnMap
        && context.Resolve<IRaceEventManager>().GetRaceEvent(RaceEventUid) is not null;
}
