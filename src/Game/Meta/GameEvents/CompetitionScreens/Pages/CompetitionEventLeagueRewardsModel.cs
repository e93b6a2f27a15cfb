/*
 * Connects a competition to the league prize page. ConfigName selects the page built by
 * CompetitionEventLeagueRewardsConfig, and OnSetupContent hands the event to its content
 * component, or does nothing if the page has none. OnShow only plays a sound.
 */
using Tilewind.App.Audio;
using Tilewind.Meta.GameEvents.Competitions;
using Tilewind.Ui.Modals.Generic;

namespace Tilewind.Meta.GameEvents.CompetitionScreens.Pages;

/// <summary>The page with the first prize of each league.</summary>
public sealed class CompetitionEventLeagueRewardsModel : GenericTutorialModel
{
    private readonly CompetitionGameEvent _gameEvent;

    public CompetitionEventLeagueRewardsModel(CompetitionGameEvent gameEvent) =>
        (_gameEvent, EventUid) = (gameEvent, gameEvent.Uid);

    public override string ConfigName => CompetitionEventLeagueRewardsConfig.Name;

    public override void OnSetupContent(SceneObject content) =>
        content.Get<CompetitionEventLeagueRewardsContent>()?.Setup(_gameEvent);

    public override void OnShow() => AudioProxy.PlaySound("OpenWallet");
}
