using Tilewind.App.Audio;
using Tilewind.Services.Analytics;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.GameEvents.Sweepstakes.RewardModal;

/// <summary>Celebrates a milestone of a sweepstakes that has just been reached. It pays nothing.</summary>
public sealed class SweepstakesMilestoneRewardController : BaseModalsController<ISweepstakesMilestoneRewardViewPresenter>
{
    private int _rewardIndex;

    /// <summary>Raised once, when the modal has hidden. Its listeners are then dropped.</summary>
    public event Action? OnModalHide;

    public override bool CanBypassTransition() => true;

    /// <param name="rewardItem">The prize's picture in the widget, which flies to the middle of the screen.</param>
    /// <param name="rewardIndex">The milestone, counted from 1.</param>
    public void Setup(Transform rewardItem, int rewardIndex, Sprite? rewardSprite, Action? onHide)
    {
        _rewardIndex = rewardIndex;
        OnModalHide += onHide;
        DoWhenReady(() =>
        {
            View!.Setup(rewardSprite, rewardItem, rewardIndex);
            View.OnTermsPressed -= LogTerms;
            View.OnTermsPressed += LogTerms;
        });
    }

    protected override void PlayOpenningSound() => AudioProxy.PlaySound("ClaimPopupAppearing");

    protected override void OnPostHide()
    {
        base.OnPostHide();
        View?.OnTermsPressed -= LogTerms;
        Action? hidden = OnModalHide;
        OnModalHide = null;
        hidden?.Invoke();
    }

    private void LogTerms() =>
        SweepstakesTaps.Log(
            DauInteractions.Sweepstakes.Terms, DauInteractions.Sweepstakes.SweepstakesRewardScreen + _rewardIndex);
}
