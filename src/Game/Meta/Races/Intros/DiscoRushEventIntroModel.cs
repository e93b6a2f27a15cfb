using Tilewind.Ui.Modals.Generic;

namespace Tilewind.Meta.Races.Intros;

/// <summary>The intro of the rush race, which stays open behind a loading cover while the race is joined.</summary>
public sealed class DiscoRushEventIntroModel(
    RaceInfoOpeningReason reason,
    RaceEvent raceEvent,
    int ownPreviousRaceRank,
    Action<RaceEvent, BaseRaceEventIntroModel> onAccepted)
    : RaceEventIntroModel(reason, raceEvent, ownPreviousRaceRank, onAccepted)
{
    private readonly bool _startEvent = reason == RaceInfoOpeningReason.Start;

    public override string ConfigName => DiscoRushEventIntroConfig.Name;

    protected override GenericTutorialModel TutorialModel { get; } = new DiscoRushTutorialModel();

    public override void PrimaryButtonHandler()
    {
        if (TryPrimaryButtonHandler() && _startEvent && RaceEvent.FetchingDataNow)
            ModalView.ShowLoadingScreen(true);
    }
}
