using Tilewind.DevTools.Journeys;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Screens;
using Tilewind.Ui.Views;

namespace Tilewind.DevTools.Bots;

/// <summary>Finds the start or return to the map that brings the most popups.</summary>
/// <remarks>
/// These do not count: a modal on top of another, a popup's reward, the popup coming back after its reward, and the start modal
/// of the next level.
/// </remarks>
internal sealed class PopupCounter(Journey journey)
{
    public IReadOnlyList<string> Most { get; private set; } = [];

    /// <summary>Counts the popups that come up on the map while the action runs.</summary>
    public IReadOnlyList<string> Count(Action arrive)
    {
        IModalsManager modals = journey.Modals;
        List<string> popups = [];
        HashSet<IController> open = [];
        bool followsReward = false;
        modals.ModalShown += OnShown;
        modals.ModalHidden += OnHidden;
        arrive();
        modals.ModalShown -= OnShown;
        modals.ModalHidden -= OnHidden;
        if (popups.Count > Most.Count)
            Most = popups;

        return popups;

        void OnShown(IController modal)
        {
            string name = modal.GetType().Name;
            bool isReward = modals.IsShowingModal(ModalsType.CurrenciesRewardModal, ModalsType.CardsRewardModal)
                || modals.IsShowingModal(ModalsType.SweepstakesMilestoneRewardModal);
            bool isSequel = popups.Count > 0 && (isReward || (followsReward && popups[^1] == name));
            bool offersLevel = modals.IsShowingModal(ModalsType.LevelStart, ModalsType.RoundStart);
            if (open.Count == 0 && journey.IsOn(ScreenType.Map) && !isSequel && !offersLevel)
                popups.Add(name);

            followsReward = isReward;
            open.Add(modal);
        }

        void OnHidden(IController modal) => open.Remove(modal);
    }
}
