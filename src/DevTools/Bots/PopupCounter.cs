using Tilewind.DevTools.Journeys;
using Tilewind.Levels.SideMap;
using Tilewind.Levels.Starting;
using Tilewind.Meta.Collection.Packs;
using Tilewind.Meta.GameEvents.Sweepstakes.RewardModal;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Rewards;
using Tilewind.Ui.Screens;
using Tilewind.Ui.Views;

namespace Tilewind.DevTools.Bots;

/// <summary>Finds the start or return to the map that brings the most popups.</summary>
/// <remarks>
/// A popup and the rewards that it pays count as one, also when it comes back after them. The start modal of a level does not
/// count: it is the next level itself, which the player is about to play.
/// </remarks>
internal sealed class PopupCounter(Journey journey)
{
    public IReadOnlyList<string> Most { get; private set; } = [];

    /// <summary>Counts the popups that come up on the map while the action runs.</summary>
    public IReadOnlyList<string> Count(Action arrive)
    {
        IModalsManager modals = journey.Modals;
        List<string> popups = [];
        bool followsReward = false;
        modals.ModalShown += OnShown;
        arrive();
        modals.ModalShown -= OnShown;
        if (popups.Count > Most.Count)
            Most = popups;

        return popups;

        void OnShown(IController modal)
        {
            bool isReward =
                modal is CurrenciesRewardModalController or CardsRewardScreenController or SweepstakesMilestoneRewardController;
            string name = modal.GetType().Name;
            bool isSequel = popups.Count > 0 && (isReward || (followsReward && popups[^1] == name));
            if (journey.IsOn(ScreenType.Map) && !isSequel && modal is not (StartLevelController or SideMapStartLevelController))
                popups.Add(name);

            followsReward = isReward;
        }
    }
}
