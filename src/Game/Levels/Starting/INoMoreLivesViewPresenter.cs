using Tilewind.Formats.Messages.Save;
using Tilewind.Ui.Modals;

namespace Tilewind.Levels.Starting;

/// <summary>The view of the out-of-lives modal.</summary>
public interface INoMoreLivesViewPresenter : IModalsViewPresenter
{
    event Action BuyButtonClicked;

    event Action AdButtonClicked;

    event Action GetGiftsButtonClicked;

    /// <param name="price">What a refill of all lives costs, by the name of the currency.</param>
    /// <param name="levelState">The level that the player wanted to start, or null.</param>
    void Setup(IReadOnlyDictionary<string, long> price, LevelState? levelState);

    /// <summary>Shows whether there is a video that gives a life.</summary>
    void RefreshAd();
}
