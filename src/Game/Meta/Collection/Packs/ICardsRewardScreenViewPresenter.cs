using Tilewind.Ui.Views;

namespace Tilewind.Meta.Collection.Packs;

/// <summary>Reveals the cards of a pack.</summary>
public interface ICardsRewardScreenViewPresenter : IViewPresenter
{
    /// <summary>Raised when the reveal starts.</summary>
    event Action? OnStart;

    /// <summary>Raised once a showing: when the first card has reached the Cards button, or the screen was taken away.</summary>
    event Action? OnComplete;

    /// <summary>Lays the cards ready, face down; completes when all have their pictures.</summary>
    Task SetCardsAsync(IReadOnlyList<AwardedCard> cards);
}
