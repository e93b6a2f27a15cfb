using Tilewind.Ui.Modals.Generic;

namespace Tilewind.Meta.Races.Intros;

/// <summary>The intro of a race. Its button asks the race's manager to join the race or to go on to a level.</summary>
public abstract class BaseRaceEventIntroModel : EventIntroModel
{
    private readonly string _buttonTextLoc;
    private Action<RaceEvent, Action>? _closeCallback;

    /// <param name="ownPreviousRaceRank">The player's place in the race just lost, or <see cref="RaceEvent.NoRank"/>.</param>
    /// <param name="closeCallback">
    /// Runs at most once, when the button is pressed online. It gets an action that closes the intro.
    /// </param>
    protected BaseRaceEventIntroModel(
        RaceInfoOpeningReason reason, RaceEvent raceEvent, int ownPreviousRaceRank, Action<RaceEvent, Action> closeCallback)
        : base(raceEvent.Uid)
    {
        _closeCallback = closeCallback;
        _buttonTextLoc = reason == RaceInfoOpeningReason.Start ? GenericStartLoc : GenericPlayLoc;
        RaceEvent = raceEvent;
        DescriptionText = raceEvent.Texts.GetIntroText(ownPreviousRaceRank);
        RaceStageUid = raceEvent.GetRaceStageUid();
    }

    protected RaceEvent RaceEvent { get; }

    protected string DescriptionText { get; }

    protected string RaceStageUid { get; }

    protected abstract GenericTutorialModel TutorialModel { get; }

    public override TimeSpan GetTimerRemainingTime() => RaceEvent.GetTimeLeft();

    public override void OnShow()
    {
        ModalView.SetTitle(RaceEvent.Texts.EventNameText);
        ModalView.SetButtonText(Localization.getLocalizedText(_buttonTextLoc));
    }

    public override void PrimaryButtonHandler() => TryPrimaryButtonHandler();

    public override void InfoButtonHandler() => ShowTutorialAndReturn(TutorialModel);

    /// <returns>False while the game is offline.</returns>
    protected bool TryPrimaryButtonHandler()
    {
        if (!CheckConnection(RaceEvent.Texts.EventNameText))
            return false;

        Action<RaceEvent, Action>? callback = _closeCallback;
        _closeCallback = null;
        callback?.Invoke(RaceEvent, ModalController.TriggerHide);
        return true;
    }
}
