using Tilewind.DevTools.Journeys;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Rewards;
using Tilewind.Ui.Screens;
using Tilewind.Ui.Views;

namespace Tilewind.DevTools.Bots;

/// <summary>Finds the start or return to the map that brings the most popups.</summary>
/// <remarks>A modal that opens on top of another, or that shows the reward of the one before, does not count.</remarks>
internal sealed class PopupCounter(Journey journey)
{
    public IReadOnlyList<string> Most { get; private set; } = [];

    /// <summary>Counts the popups that come up on the map while the action runs.</summary>
    public IReadOnlyList<string> Count(Action arrive)
    {
        IModalsManager modals = journey.Modals;
        List<string> popups = [];
        HashSet<IController> open = [];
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
            bool isReward = modals.IsShowingModal(ModalsType.CurrenciesRewardModal, ModalsType.CardsRewardModal);
            if (open.Count == 0 && journey.IsOn(ScreenType.Map) && !(isReward && popups.Count > 0))
                popups.Add(modal.GetType().Name);

            open.Add(modal);
        }

        void OnHidden(IController modal) => open.Remove(modal);
    }
}
