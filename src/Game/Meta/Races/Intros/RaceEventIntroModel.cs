/*
 * Drives the plain race's intro and serves as the base of the rush race's, which swaps the
 * template, tutorial and button handling.
 */
using Tilewind.Ui.Modals.Generic;

namespace Tilewind.Meta.Races.Intros;

/// <summary>The intro of the plain race.</summary>
public class RaceEventIntroModel(
    RaceInfoOpeningReason reason,
    RaceEvent raceEvent,
    int ownPreviousRaceRank,
    Action<RaceEvent, BaseRaceEventIntroModel> onAccepted)
    : BaseRaceEventIntroModel(reason, raceEvent, ownPreviousRaceRank, onAccepted)
{
    public override string ConfigName => RaceEventIntroConfig.Name;

    public override string Name => nameof(RaceEventIntroModel);

    protected override GenericTutorialModel TutorialModel { get; } = new RaceEventTutorialModel();

    public override void OnSetupContent(SceneObject content)
    {
        // The rules go into the modal's own description, so they appear even if the content
        // component is not found.
        ModalView.SetDescription(DescriptionText);
        content.Get<RaceEventIntroContent>()?.Setup(RaceStageUid);
    }
}
