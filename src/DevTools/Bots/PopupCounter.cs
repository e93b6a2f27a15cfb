using Tilewind.DevTools.Journeys;
using Tilewind.Levels.SideMap;
using Tilewind.Levels.Starting;
using Tilewind.Meta.Collection.Packs;
using Tilewind.Meta.GameEvents.Sweepstakes.MilestoneModal;
using Tilewind.Meta.GameEvents.Sweepstakes.RewardModal;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Rewards;
using Tilewind.Ui.Screens;
using Tilewind.Ui.Views;

namespace Tilewind.DevTools.Bots;

/// <summary>Finds the start or return to the map that brings the most popups.</summary>
/// <remarks>
/// Rewards do not count, nor do the milestones of which one has just paid. A popup that comes back after those that it paid
/// counts once. The start modal of a level does not count either: it is the next level itself, which the player is about to play.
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
            bool hasComeBack = followsReward && popups.Count > 0 && popups[^1] == name;
            bool isMilestone = followsReward && modal is SweepstakesMilestoneModalController;
            bool isLevel = modal is StartLevelController or SideMapStartLevelController;
            bool isPopup = !isReward && !hasComeBack && !isMilestone && !isLevel;
            if (isPopup && journey.IsOn(ScreenType.Map))
                popups.Add(name);

            followsReward = isReward;
        }
    }
}
