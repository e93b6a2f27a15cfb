/*
 * Leads the player from the offer over the warnings to the exit, and to the board and back. Each
 * tap on close asks NextWarning for a page, and only when there is none does the modal close.
 * SetContentMode is the shared step that records the page, switches the coins and updates the
 * view. The board is a detour: the page left behind is remembered and shown again afterwards.
 */
using Tilewind.App.Audio;
using Tilewind.Meta.Hud;

namespace Tilewind.Levels.OutOfMoves;

// The way out, which leads over up to two pages of warnings.
public sealed partial class OutOfMovesController
{
    private OutOfMovesViewContentMode _currentContentMode;

    /// <summary>The page to return to from the board.</summary>
    private OutOfMovesViewContentMode _cachedContentMode;

    /// <summary>
    /// A single loss of these kinds is enough to bring up the second page.
    /// </summary>
    private bool HasLossesOnSecondPage => _cachedContentData.IsButlerStreakBroken
        || _cachedContentData.RoyaleEventStreakLoss
        || _cachedContentData.GameEventLoss
        || _cachedContentData.SdbLost
        || _cachedContentData.SweepstakesEventLoss;

    private bool HasLossesOnThirdPage =>
        _cachedContentData.CompetitionEventStreakLoss || _cachedContentData.DiscoRushEventLoss;

    protected override void OnCloseButtonClicked()
    {
        _skipBanner = true;
        if (NextWarning() is { } next)
        {
            SetContentMode(next, skipOutro: false);
            AudioProxy.PlaySound("GenericButtonTap");
            return;
        }

        base.OnCloseButtonClicked();
        // Null forces a fresh read of the offers, past the check for an open modal.
        SetupOfferConfig(_config, updatedConfigs: null);
        _eventDispatcher.HideCoins(0);

        // Whoever has seen on these pages what is lost needs no further warning.
        if (_currentContentMode is OutOfMovesViewContentMode.SecondModal or OutOfMovesViewContentMode.ThirdModal)
            _levelController.ShowBoosterOfferModalOrExit(_currentOutcome);
        else
            _eventDispatcher.TriggerEvent(new MoreMovesCancelledEvent { Outcome = _currentOutcome });
    }

    /// <summary>
    /// Pages without losses are skipped: from Gains with only a competition streak at stake, the
    /// third page follows directly. From the third page, or any mode not named here, the result is
    /// null and the next tap on close leaves.
    /// </summary>
    private OutOfMovesViewContentMode? NextWarning()
    {
        if (_currentContentMode == OutOfMovesViewContentMode.Gains && HasLossesOnSecondPage)
            return OutOfMovesViewContentMode.SecondModal;

        bool canShowThird = _currentContentMode is OutOfMovesViewContentMode.Gains or OutOfMovesViewContentMode.SecondModal;
        return canShowThird && HasLossesOnThirdPage ? OutOfMovesViewContentMode.ThirdModal : null;
    }

    private void OnShowAnimCompleted()
    {
        // The player may already be looking at the board when the entrance ends, and the coins
        // must stay away from it.
        if (_currentContentMode == OutOfMovesViewContentMode.ShowMatch3Board)
            return;

        _eventDispatcher.ShowCoins(0);
        _eventDispatcher.ShowCoins(1);
    }

    private void OnShowMatch3Board()
    {
        AudioProxy.PlaySound("GenericButtonTap");
        // Must be saved before SetContentMode overwrites the current page.
        _cachedContentMode = _currentContentMode;
        SetContentMode(OutOfMovesViewContentMode.ShowMatch3Board, skipOutro: false);
    }

    private void OnHideMatch3Board() => SetContentMode(_cachedContentMode, skipOutro: false);

    private void SetContentMode(OutOfMovesViewContentMode mode, bool skipOutro)
    {
        _currentContentMode = mode;

        // The coins would cover the upper row of the board.
        if (mode == OutOfMovesViewContentMode.ShowMatch3Board)
            _eventDispatcher.HideCoins(0);
        else
            _eventDispatcher.ShowCoins(0);

        View!.UpdateContent(mode, _cachedContentData, skipOutro);
    }
}
