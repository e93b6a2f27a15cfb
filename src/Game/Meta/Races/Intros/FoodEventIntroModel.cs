/*
 * Drives the streak race's intro: it hands the race's stage and texts to the content component,
 * while the base class handles the button, the timer and joining.
 */
using Tilewind.Ui.Modals.Generic;

namespace Tilewind.Meta.Races.Intros;

/// <summary>The intro of the streak race, which names the current stage.</summary>
public sealed class FoodEventIntroModel(
    RaceInfoOpeningReason reason,
    RaceEvent raceEvent,
    int ownPreviousRaceRank,
    Action<RaceEvent, BaseRaceEventIntroModel> onAccepted)
    : BaseRaceEventIntroModel(reason, raceEvent, ownPreviousRaceRank, onAccepted)
{
    private readonly string _raceStageNameText = raceEvent.Texts.StageNameText;
    /// <summary>
    /// Read once, when the model is created. The launch check keeps the stage from being asked of a
    /// race that is not launched; -1 then tells Setup to leave the labels alone.
    /// </summary>
    private readonly int _raceStageIndex = raceEvent.IsLaunched ? raceEvent.GetCurrentStageIndex() : -1;

    public override string ConfigName => FoodEventIntroConfig.Name;

    public override string Name => nameof(FoodEventIntroModel);

    protected override GenericTutorialModel TutorialModel { get; } = new FoodEventTutorialModel();

    public override void OnSetupContent(SceneObject content) => content.Get<FoodEventIntroContent>()
        ?.Setup(RaceStageUid, _raceStageIndex, RaceEvent.RaceEventType, DescriptionText, _raceStageNameText);

    /// <summary>The notice takes the place of the rules.</summary>
    public override void OnTimeUp()
    {
        // The content may be missing when time runs out, hence the null checks; the base handling
        // runs either way.
        ModalView.ContentInstance?.Get<FoodEventIntroContent>()?.HideRules();
        base.OnTimeUp();
    }
}
