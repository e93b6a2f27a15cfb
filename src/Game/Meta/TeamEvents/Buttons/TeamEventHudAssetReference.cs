using System.Globalization;
using Tilewind.App.Contexts;
using Tilewind.Meta.Hud;
using Tilewind.Meta.Hud.Events;
using Tilewind.Ui.Screens;

namespace Tilewind.Meta.TeamEvents.Buttons;

/// <summary>Loads the side button of one team event on a map.</summary>
/// <remarks>A battle launches only when the backend has answered, so its button is loaded before and shows itself then.</remarks>
public sealed class TeamEventHudAssetReference(string teamEventUid) : IGenericHudDrivenAssetReference
{
    public string AssetName { get; set; } =
        string.Format(CultureInfo.InvariantCulture, EventHudManager.HudNameMask, teamEventUid);

    public string TeamEventUid { get; } = teamEventUid;

    public bool ShouldBeInstantiated(IContext context) =>
        context.Resolve<IScreensManager>().IsOnMap
        && context.Resolve<ITeamEventManager>().IsLaunchedOrDue(TeamEventUid);
}
