using Tilewind.Ui.Views;

namespace Tilewind.Ui.Rewards;

public interface ICurrenciesRewardModalViewPresenter : IViewPresenter
{
    event Action? AdRequested;

    event Action? OnCloseButtonClicked;

    /// <param name="onHide">Runs when the outro starts.</param>
    void SetupInitialParams(CurrenciesRewardViewModel viewModel, Action onHide);

    void SetupReward();

    /// <summary>Shows or hides the video button. Without a value, it asks whether a video is available.</summary>
    void RefreshAd(bool? isAvailable = null);

    void Clear();

    /// <summary>Makes way for the card screen.</summary>
    void FadeOut();

    /// <summary>Shows the view again after the card screen and starts the outro.</summary>
    void FadeIn();

    void StartOutroAnimation();
}
