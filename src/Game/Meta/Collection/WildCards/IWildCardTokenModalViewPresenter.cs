using Tilewind.Ui.Views;

namespace Tilewind.Meta.Collection.WildCards;

/// <summary>Explains the tokens, with a bar that stands still.</summary>
public interface IWildCardTokenModalViewPresenter : IViewPresenter
{
    /// <param name="progress">All wild-card tokens of the player.</param>
    void Setup(int progress);
}
