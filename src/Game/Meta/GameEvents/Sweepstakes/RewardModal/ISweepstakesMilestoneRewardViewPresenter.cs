using Tilewind.Ui.Modals;

namespace Tilewind.Meta.GameEvents.Sweepstakes.RewardModal;

public interface ISweepstakesMilestoneRewardViewPresenter : IModalsViewPresenter
{
    event Action? OnTermsPressed;

    /// <param name="sprite">What the flying item turns into.</param>
    /// <param name="rewardItem">Moves into the modal; its owner takes it back.</param>
    /// <param name="number">The milestone, counted from 1.</param>
    void Setup(Sprite? sprite, Transform rewardItem, int number);
}
