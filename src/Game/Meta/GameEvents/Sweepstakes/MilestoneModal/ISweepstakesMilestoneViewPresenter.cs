/*
 * Lets a controller fill the milestone modal and hear its buttons. Data goes in through Refresh,
 * and the player's actions come back as events, a played winner's video with its widget and index.
 */
using Tilewind.Ui.Modals;
using Tilewind.Ui.Video;

namespace Tilewind.Meta.GameEvents.Sweepstakes.MilestoneModal;

public interface ISweepstakesMilestoneViewPresenter : IModalsViewPresenter
{
    event Action? PlayButtonPressedEvent;

    event Action? SignupButtonPressedEvent;

    event Action? OnInfoButtonPressedEvent;

    event Action? OnTermsButtonPressedEvent;

    event Action? OnBannerButtonPressedEvent;

    /// <summary>Raised with a winner's video and its index in the list.</summary>
    event Action<VideoItemWidget, int>? OnVideoPlayed;

    void Refresh(SweepstakesMilestoneViewModel viewModel);

    void HideMainVideoPlayer();
}
