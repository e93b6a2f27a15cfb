using Tilewind.Ui.Modals.Generic;

namespace Tilewind.Meta.Races.Intros;

/// <summary>The intro of a race. Its button asks the race's manager to join the race or to go on to a level.</summary>
public abstract class BaseRaceEventIntroModel : EventIntroModel
{
    private readonly string _buttonTextLoc;
    private readonly bool _joins;
    private readonly Action<RaceEvent, BaseRaceEventIntroModel> _onAccepted;
    private bool _isShown;

    /// <summary>True from the press of the button until <see cref="HandleFailedJoin"/>.</summary>
    private bool _isAccepted;

    /// <param name="ownPreviousRaceRank">The player's place in the race just lost, or <see cref="RaceEvent.NoRank"/>.</param>
    /// <param name="onAccepted">Runs when the button is pressed online. It has to close the intro.</param>
    protected BaseRaceEventIntroModel(
        RaceInfoOpeningReason reason, RaceEvent raceEvent, int ownPreviousRaceRank,
        Action<RaceEvent, BaseRaceEventIntroModel> onAccepted)
        : base(raceEvent.Uid)
    {
        _onAccepted = onAccepted;
        _joins = reason == RaceInfoOpeningReason.Start;
        _buttonTextLoc = _joins ? GenericStartLoc : GenericPlayLoc;
        RaceEvent = raceEvent;
        DescriptionText = raceEvent.Texts.GetIntroText(ownPreviousRaceRank);
        RaceStageUid = raceEvent.GetRaceStageUid();
    }

    public override bool OffersPrimaryButton => !_joins || _isAccepted || RaceEvent.WithinTimeSpan;

    protected RaceEvent RaceEvent { get; }

    protected string DescriptionText { get; }

    protected string RaceStageUid { get; }

    protected abstract GenericTutorialModel TutorialModel { get; }

    public override TimeSpan GetTimerRemainingTime() => RaceEvent.GetTimeLeft();

    /// <summary>Closes the intro, unless the player has done so.</summary>
    public void Close()
    {
        if (_isShown)
            ModalController.TriggerHide();
    }

    /// <summary>Tells the player that the race was not joined, and offers it again.</summary>
    public void HandleFailedJoin()
    {
        _isAccepted = false;
        if (!_isShown)
            return;

        ModalView.ShowLoadingScreen(false);
        ModalController.ShowFloatingText("OFFLINE_CONNECTION_PROBLEM");
    }

    public override void OnShow()
    {
        _isShown = true;
        ModalView.SetTitle(RaceEvent.Texts.EventNameText);
        ModalView.SetButtonText(Localization.getLocalizedText(_buttonTextLoc));
    }

    public override void OnHide() => _isShown = false;

    public override void PrimaryButtonHandler() => TryPrimaryButtonHandler();

    public override void InfoButtonHandler() => ShowTutorialAndReturn(TutorialModel);

    /// <returns>False while the game is offline.</returns>
    protected bool TryPrimaryButtonHandler()
    {
        if (!CheckConnection(RaceEvent.Texts.EventNameText))
            return false;

        if (!_isAccepted)
        {
            _isAccepted = true;
            _onAccepted(RaceEvent, this);
        }

        return true;
    }
}
