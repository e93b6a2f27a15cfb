/*
 * Leads the player from the offer of more moves to either a continued board or the end of the
 * level. OnMoreMovesCancelled takes over after a decline, and the warning it shows leads on to the
 * booster offer or back to OfferMoreMoves. The same outcome is handed through each step, so that
 * EndLevel finally receives the one that began the chain.
 */
using Tilewind.App.Audio;
using Tilewind.App.Contexts;
using Tilewind.Levels.Goals;
using Tilewind.Levels.OutOfMoves;
using Tilewind.Levels.Stakes;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Render;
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

    /// <param name="skipBanner">Whether the player has seen the modal's entrance already.</param>
    public void OfferMoreMoves(LevelOutcome outcome, bool skipBanner)
    {
        // Without a modal there is nothing for the player to answer, so the level ends at once
        // instead of waiting on a board that is out of moves.
        if (_modalsBuilder.CreateModalView<OutOfMovesController>(ModalsType.LevelOutOfMoves) is not { } modal)
        {
            levelController.EndLevel(outcome);
            return;
        }

        // The purchase counter is read now, but the stakes are passed as a function, so the modal
        // gets those that hold when it asks.
        modal.Setup(new OutOfMovesContentData
        {
            CurrentOutcome = outcome,
            SkipBanner = skipBanner,
            PurchasePlus5Counter = levelController.Attempt.PurchasePlus5Counter,
            ListStakes = () => levelController.Stakes,
        });
        modal.SetupLevel(_levelHolder.level!);
        modal.SetupBoard(_gridController.RootBoardTransform, _goalPanel);
        modal.ShowModal();
    }

    /// <summary>Warns a player who declines more moves of the runs that are lost. The offer has named the rest.</summary>
    public void OnMoreMovesCancelled(LevelOutcome outcome)
    {
        List<LevelStake> runs = [.. levelController.Stakes.Where(static stake => stake.IsRun)];
        // With no runs at stake there is nothing to warn of. A failed shuffle also skips the
        // booster offer, because the next method accepts only Lose and OutOfMoves, and so goes
        // straight to EndLevel.
        if (outcome == LevelOutcome.ShuffleFailed || runs.Count == 0)
        {
            ShowBoosterOfferModalOrExit(outcome);
            return;
        }

        var warning = _modalsBuilder.CreateModalView<GameEventLoseLevelWarningController>(ModalsType.GameEventLoseLevelWarning)!;
        // The first callback moves on towards the loss. The second returns to the earlier offer
        // without its entrance, and declining that again comes back through this method.
        warning.Setup(
            runs,
            isOutOfMoves: true,
            () => ShowBoosterOfferModalOrExit(outcome),
            () => OfferMoreMoves(outcome, skipBanner: true));
        warning.ShowModal();
    }

    private void ShowBoosterOfferModalOrExit(LevelOutcome outcome)
    {
        if (outcome is not (LevelOutcome.Lose or LevelOutcome.OutOfMoves) || !_livesManager.CanShowBoosterOffer())
        {
            levelController.EndLevel(outcome);
            return;
        }

        var offer = _modalsBuilder.CreateModalView<IOutOfMovesBoosterOfferController>(ModalsType.OutOfMovesBoosterOfferModal)!;
        // MovesAddCount is given to the offer here and to ExtraMoves on acceptance, so the number
        // offered and the number granted stay equal. Refusing ends the level with the outcome that
        // led here.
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

    private void ContinueWithBooster()
    {
        // The attempt is read when the player accepts, not when the offer opens.
        extraMoves.Continue(LevelController.MovesAddCount, levelController.Attempt);
        _boostButtons.Refresh(enableButton: false);
    }
}
