using Tilewind.Ui.Views;

namespace Tilewind.Meta.Collection.Sets;

/// <summary>Shows the cards of one set.</summary>
public interface ICollectionContentModalViewPresenter : IViewPresenter
{
    /// <summary>Raised with the uid of every tapped card, owned or not.</summary>
    event Action<string>? OnCardPressed;

    void SetupData(CollectionContentViewModel viewModel);

    /// <summary>Shows header, progress and grid; completes when every card has its picture.</summary>
    Task RefreshDataAsync();
}
