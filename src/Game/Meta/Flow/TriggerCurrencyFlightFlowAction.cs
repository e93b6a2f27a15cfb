/*
 * Collects what a won level brought as visual-only transactions under the LevelReward tag, waits
 * for the success modals to go, and then shows everything with that tag in one go. Execute is an
 * iterator, so none of this happens until the flow starts stepping through it. The action never
 * calls breakCallback.
 */
using System.Collections;
using Tilewind.App.Contexts;
using Tilewind.Levels;
using Tilewind.Meta.Races;
using Tilewind.Meta.TeamEvents;
using Tilewind.Meta.Trivia;
using Tilewind.Meta.Wallet;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Flow;

/// <summary>Flies a won level's rewards, event scores and star to their counters, once the success modal has closed.</summary>
public sealed class TriggerCurrencyFlightFlowAction(IContext context, LastLevelPlayedData lastLevelPlayedData) : FlowAction
{
    /// <summary>
    /// Flights wait for each type listed here; with one left out, they would start while that modal
    /// is still on screen.
    /// </summary>
    private static readonly ModalsType[] s_successModals =
        [ModalsType.LevelSuccess, ModalsType.LevelSuccessNoLB, ModalsType.LevelSuccessVerticalLB];

    private readonly IWalletManager _walletManager = context.Resolve<IWalletManager>();
    private readonly IUIWalletManager _uiWalletManager = context.Resolve<IUIWalletManager>();
    private readonly IRaceEventManager _raceEventManager = context.Resolve<IRaceEventManager>();
    private readonly ITeamEventManager _teamEventManager = context.Resolve<ITeamEventManager>();
    private readonly ChallengeTriviaManager _challengeTriviaManager = context.Resolve<ChallengeTriviaManager>();
    private readonly IModalsManager _modalsManager = context.Resolve<IModalsManager>();

    public override IEnumerator Execute(Action? breakCallback)
    {
        lastLevelPlayedData.CurrencyDropAnimationPlayed();
        foreach ((_, string stageUid, int score) in _raceEventManager.GetLastDeltaScoreTuples())
            AddFlight(InventoryItems.GetRaceEventStageCurrency(stageUid), score);

        // Cleared only after the loop has read the scores, so that the next won level does not fly
        // them again.
        _raceEventManager.ClearLastDeltaScores();
        foreach ((string eventUid, int score) in _teamEventManager.GetLastDeltaScoreTuples())
            AddFlight(InventoryItems.GetTeamEventCurrency(eventUid), score);

        _teamEventManager.ClearLastDeltaScores();
        // The sign is dropped: a delta of -3 flies as 3, and a delta of 0 adds no flight.
        if (Math.Abs(_challengeTriviaManager.DeltaScore) is > 0 and int triviaScore)
            AddFlight(InventoryItems.ChallengeTriviaScore, triviaScore);

        if (lastLevelPlayedData.ShouldShowLevelsProgression)
            AddFlight(WalletResources.HardCurrency, 1);

        // Modals that are still hiding count as showing, so the wait lasts until their closing has
        // ended as well. It has no time limit.
        while (s_successModals.Any(type => _modalsManager.IsShowingModal(type, includingHidingModals: true)))
            yield return null;

        _uiWalletManager.VisualizeAllTransactionsWithTag(TransactionTag.LevelReward);
    }

    /// <summary>Adds a visual-only transaction to the level's rewards. The amount itself has been booked already.</summary>
    private void AddFlight(string currencyUid, int amount) => _walletManager.TransactionController.MakeOnlyVisualTransaction(
        new Transaction().AddTag(TransactionTag.LevelReward).Earn(currencyUid, amount));
}
