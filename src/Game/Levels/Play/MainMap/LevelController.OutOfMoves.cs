/*
 * Runs the modals that come between a failed attempt and its end. OfferMoreMoves opens the first
 * offer; when the player turns it down, OnMoreMovesCancelled either warns of what would be lost or
 * goes straight to ShowBoosterOfferModalOrExit, and the warning can lead back to the first offer.
 * The chain closes in EndLevel, or play resumes through ContinueWithBooster. ListLosses feeds the
 * offer and also decides whether the warning appears.
 */
using System.Numerics;
using Tilewind.App.Audio;
using Tilewind.Formats.Tables.Values;
using Tilewind.Levels.OutOfMoves;
using Tilewind.Match3.Model.Levels;
using Tilewind.Meta.GameEvents;
using Tilewind.Ui.Modals;

namespace Tilewind.Levels.Play.MainMap;

// The offers between running out of moves and a final loss.
public partial class LevelController
{
    private void OfferMoreMoves(LevelOutcome outcome, bool skipBanner)
    {
        if (ModalsBuilder.CreateModalView<OutOfMovesController>(ModalsType.LevelOutOfMoves) is not { } modal)
        {
            // Without a modal nothing would ever answer the outcome, so the level ends here
            // instead of waiting for a choice.
            EndLevel(outcome);
            return;
        }

        modal.Setup(ListLosses(outcome, skipBanner));
        modal.SetupLevel(_levelHolder.level!, this);
        modal.SetupGridPosition(GetBoardHeights(), LevelCamera, GoalPanel);
        modal.ShowModal();
    }

    /// <summary>
    /// Reads the managers at the moment of the call, so the list is built anew for each offer and
    /// each cancellation. A missing royale or team manager yields -1, which keeps it apart from a
    /// score of 0, while the other scores fall back to 0.
    /// </summary>
    private OutOfMovesContentData ListLosses(LevelOutcome outcome, bool skipBanner) => new()
    {
        CurrentOutcome = outcome,
        IsRaceEventStreakBroken = RaceEventMatch3Manager?.IsAnyEventStreakBroken() == true,
        IsButlerStreakBroken = ButlerGiftManager.WillStreakBreak,
        SkipBanner = skipBanner,
        SdbLost = SdbManager.SdbActiveWhenLevelStart,
        LevelUid = "",
        PurchasePlus5Counter = _purchasePlus5Counter,
        GameEventScoreLost = GetScoreLost(static gameEvent =>
            gameEvent?.GameplayType is not (GameEventGameplayType.Competition or GameEventGameplayType.Sweepstakes)),
        CompetitionStreakLost = GetCompetitionStreakLost(),
        DiscoRushLostScore = RaceEventMatch3Manager?.GetCollectEventScore() ?? 0,
        RoyaleEventStreakScore = RoyaleEventMatch3Manager?.EventScoreThatWillBeLost() ?? -1,
        TeamEventLostScore = TeamCoopEventMatch3Manager?.EventScoreThatWillBeLost() ?? -1,
        SweepstakesEventScoreLost = GetScoreLost(static gameEvent =>
            gameEvent?.GameplayType == GameEventGameplayType.Sweepstakes),
    };

    /// <summary>Returns the score that leaving would lose in the first event of that kind.</summary>
    private int GetScoreLost(Predicate<GameEventBase?> isOfKind) =>
        GameEventM3ManagerCollection.GetFirstManager(manager => isOfKind(manager.ActiveGameEvent))?.ScoresThatWouldBeLost ?? 0;

    /// <summary>
    /// Gives the multiplier of the first active competition whose score streak is running, with
    /// this attempt counted in, or 0 if there is none.
    /// </summary>
    private int GetCompetitionStreakLost()
    {
        GameEventBase? competition = GameEventM3ManagerCollection.GetFirstActiveGameEvent(static manager =>
            manager.ActiveGameEvent is { GameplayType: GameEventGameplayType.Competition } gameEvent
            && gameEvent.IsMultiplierScoreStreakActive());
        return competition?.GetScoreMultiplier(includeCurrentAttempt: true) ?? 0;
    }

    /// <summary>The upper and the lower edge of the board in the world.</summary>
    private (float Top, float Bottom) GetBoardHeights()
    {
        // Four corners fit on the stack, so no array is allocated. Corner 1 supplies the upper
        // edge and corner 0 the lower one.
        Span<Vector3> corners = stackalloc Vector3[4];
        GameController.GridController.RootBoardTransform.GetWorldCorners(corners);
        return (corners[1].Y, corners[0].Y);
    }

    private void OnMoreMovesCancelled(MoreMovesCancelledEvent message)
    {
        LevelOutcome outcome = message.Outcome;
        // A stuck board skips the warning whatever is at stake, and so does an attempt that loses
        // nothing.
        if (outcome == LevelOutcome.ShuffleFailed || !ListLosses(outcome, skipBanner: true).IsAnythingLost)
        {
            ShowBoosterOfferModalOrExit(outcome);
            return;
        }

        // The losses listed above also cover streaks kept outside these managers, so there may be
        // no manager here; the warning then gets 0 and false.
        IGameEventMatch3Manager? manager =
            GameEventM3ManagerCollection.GetFirstManager(static manager => manager.ActiveGameEvent is not null);
        var warning = ModalsBuilder.CreateModalView<GameEventLoseLevelWarningController>(ModalsType.GameEventLoseLevelWarning)!;
        warning.Setup(
            manager?.ScoresThatWouldBeLost ?? 0,
            manager?.WillCompetitionProgressBeLost ?? false,
            isOutOfMoves: true,
            () => ShowBoosterOfferModalOrExit(outcome),
            () => OfferMoreMoves(outcome, skipBanner: true));
        warning.ShowModal();
    }

    /// <summary>Offers a booster after a loss, or ends the level.</summary>
    public virtual void ShowBoosterOfferModalOrExit(LevelOutcome outcome)
    {
        // Other outcomes, such as ShuffleFailed, get no booster offer, and neither does a player
        // for whom the lives manager rules it out.
        if (outcome is not (LevelOutcome.Lose or LevelOutcome.OutOfMoves) || !_livesManager.CanShowBoosterOffer())
        {
            EndLevel(outcome);
            return;
        }

        var offer = ModalsBuilder.CreateModalView<IOutOfMovesBoosterOfferController>(ModalsType.OutOfMovesBoosterOfferModal)!;
        // Accepting resumes play and leaves the level open; only the second callback ends it, with
        // the outcome that led here.
        offer.SetupBooster(
            ItemUid,
            ContinueWithBooster,
            () => EndLevel(outcome),
            _levelHolder.level!.GetPaletteStage(),
            MovesAddCount,
            "level_hud");
        offer.ShowModal();
        AudioProxy.PlaySound("LevelFailPopupAppearing");
    }

    private void ContinueWithBooster()
    {
        ContinueWithMoves(MovesAddCount);
        _boostButtons.Refresh(enableButton: false);
    }
}
