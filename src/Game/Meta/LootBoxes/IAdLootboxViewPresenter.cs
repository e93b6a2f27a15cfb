/*
 * Links the loot box controller to its view: taps come out as events, and the reward goes in to be
 * revealed.
 */
using Tilewind.Ui.Views;

namespace Tilewind.Meta.LootBoxes;

public interface IAdLootboxViewPresenter : IViewPresenter
{
    event Action? WatchAdButtonClicked;

    event Action? TapToContinueButtonClicked;

    void ShowReward(IReadOnlyDictionary<string, int> reward);
}
