using Tilewind.App.Contexts;
using Tilewind.Meta.Hud;
using Tilewind.Ui.Screens;

namespace Tilewind.Meta.GameEvents.LeagueButton;

/// <summary>Wants the league button while any competition has one. One button serves them all in turn.</summary>
public sealed class UnifiedCompetitionEventHudAssetReference(string assetName) : IGenericHudDrivenAssetReference
{
    public string AssetName { get; set; } = assetName;

    public bool ShouldBeInstantiated(IContext context)
    {
        ScreenType screen = context.Resolve<IScreensManager>().GetCurrentScreenType();
        return (screen & ScreenType.Map) != 0
            && CompetitionEventsHud.FindEvent(context.Resolve<IGameEventManager>(), screen) is not null;
    }
}
