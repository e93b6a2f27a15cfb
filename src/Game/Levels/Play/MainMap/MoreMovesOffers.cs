using Tilewind.App.Audio;
using Tilewind.App.Contexts;
using Tilewind.Formats.Tables.Values;
using Tilewind.Levels.Goals;
using Tilewind.Levels.OutOfMoves;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Render;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.Lives;
using Tilewind.Ui.Modals;

namespace Tilewind.Levels.Play.MainMap;

/// <summary>Makes the offers between running out of moves and a final loss.</summary>
/// <remarks>First more moves, then a warning of what is lost, then a booster. Whoever declines them all ends the level.</remarks>
internal sealed class MoreMovesOffers(LevelController levelController, ExtraMoves extraMoves, IContext context)
{
    private readonly LevelHolder _levelHolder = context.Resolve<LevelHolder>();
    private readonly IModalsBuilder _modalsBuilder = context.Resolve<IModalsBuilder>();
    private readonly ILivesManager _livesManager = context.Resolve<ILivesManager>();
    private readonly IGridController _gridController = context.Resolve<IGridController>();
    private readonly GoalResourcesPanel _goalPanel = context.Resolve<GoalResourcesPanel>();
    private readonly IBoostButtonsController _boostButtons = context.Resolve<IBoostButtonsController>();

    private LevelCompanions Companions => levelController.Companions;

    /// <param name="skipBanner">Whether the player has seen the modal's entrance already.</param>
    public void OfferMoreMoves(LevelOutcome outcome, bool skipBanner)
    {
        if (_modalsBuilder.CreateModalView<OutOfMovesController>(ModalsType.LevelOutOfMoves) is not { } modal)
        {
            levelController.EndLevel(outcome);
            return;
        }

        modal.Setup(ListLosses(outcome, skipBanner));
        modal.SetupLevel(_levelHolder.level!, levelController);
        modal.SetupBoard(_gridController.RootBoardTransform, _goalPanel);
        modal.ShowModal();
    }

    public OutOfMovesContentData ListLosses(LevelOutcome outcome, bool skipBanner)
    {
        IGameEventMatch3Manager? sweepstakes = FindManager(static type => type == GameEventGameplayType.Sweepstakes);
        IGameEventMatch3Manager? other = FindManager(static type =>
            type is not (GameEventGameplayType.Competition or GameEventGameplayType.Sweepstakes));
        return new OutOfMovesContentData
        {
            CurrentOutcome = outcome,
            CostsLife = levelController.Attempt.HasCostLife,
            IsRaceEventStreakBroken = Companions.RaceEventMatch3Manager.IsAnyEventStreakBroken(),
            IsButlerStreakBroken = Companions.ButlerGiftManager.WillStreakBreak,
            SkipBanner = skipBanner,
            SdbLost = Companions.SdbManager.SdbActiveWhenLevelStart,
            PurchasePlus5Counter = levelController.Attempt.PurchasePlus5Counter,
            GameEventScoreLost = other?.ScoresThatWouldBeLost ?? 0,
            GameEventUid = other?.ActiveGameEventUid,
            CompetitionStreakLost = GetCompetitionStreakLost(),
            DiscoRushLostScore = Companions.RaceEventMatch3Manager.GetCollectEventScore(),
            RoyaleEventStreakScore = Companions.RoyaleEventMatch3Manager.EventScoreThatWillBeLost(),
            TeamEventLostScore = Companions.TeamCoopEventMatch3Manager.EventScoreThatWillBeLost(),
            SweepstakesEventScoreLost = sweepstakes?.ScoresThatWouldBeLost ?? 0,
        };
    }

    /// <summary>Warns a player who declines more moves of what is lost, if the offer has not named it.</summary>
    public void OnMoreMovesCancelled(LevelOutcome outcome)
    {
        if (outcome == LevelOutcome.ShuffleFailed || !ListLosses(outcome, skipBanner: true).IsAnythingLost)
        {
            levelController.ShowBoosterOfferModalOrExit(outcome);
            return;
        }

        IGameEventMatch3Manager? manager =
            Companions.GameEventM3ManagerCollection.GetFirstManager(static manager => manager.ScoresThatWouldBeLost > 0);
        var warning = _modalsBuilder.CreateModalView<GameEventLoseLevelWarningController>(ModalsType.GameEventLoseLevelWarning)!;
        warning.Setup(
            manager?.ScoresThatWouldBeLost ?? 0,
            manager?.WillCompetitionProgressBeLost ?? false,
            isOutOfMoves: true,
            () => levelController.ShowBoosterOfferModalOrExit(outcome),
            () => OfferMoreMoves(outcome, skipBanner: true));
        warning.ShowModal();
    }

    public void ShowBoosterOfferModalOrExit(LevelOutcome outcome)
    {
        if (outcome is not (LevelOutcome.Lose or LevelOutcome.OutOfMoves) || !_livesManager.CanShowBoosterOffer())
        {
            levelController.EndLevel(outcome);
            return;
        }

        var offer = _modalsBuilder.CreateModalView<IOutOfMovesBoosterOfferController>(ModalsType.OutOfMovesBoosterOfferModal)!;
        offer.SetupBooster(
            LevelController.ItemUid,
            ContinueWithBooster,
            () => levelController.EndLevel(outcome),
            _levelHolder.level!.GetPaletteStage(),
            LevelController.MovesAddCount,
            "level_hud");
        offer.ShowModal();
        AudioProxy.PlaySound("LevelFailPopupAppearing");
    }

    /// <summary>Returns the manager of the first running event of that kind.</summary>
    private IGameEventMatch3Manager? FindManager(Predicate<GameEventGameplayType> isOfKind) =>
        Companions.GameEventM3ManagerCollection.GetFirstManager(manager =>
            manager.ActiveGameEvent is { } gameEvent && isOfKind(gameEvent.GameplayType));

    private int GetCompetitionStreakLost()
    {
        GameEventBase? competition = Companions.GameEventM3ManagerCollection.GetFirstActiveGameEvent(static manager =>
            manager.ActiveGameEvent is { GameplayType: GameEventGameplayType.Competition } gameEvent
            && gameEvent.IsMultiplierScoreStreakActive());
        return competition?.GetScoreMultiplier(includeCurrentAttempt: true) ?? 0;
    }

    private void ContinueWithBooster()
    {
        extraMoves.Continue(LevelController.MovesAddCount, levelController.Attempt);
        _boostButtons.Refresh(enableButton: false);
    }
}
