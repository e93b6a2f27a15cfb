using Tilewind.Meta.Collection.WildCards;
using Tilewind.Services.Notifiers;
using Tilewind.Ui.Views;

namespace Tilewind.Meta.Collection.Sets;

/// <summary>The list of all sets, with the overall progress, the token bar and the wild-card button.</summary>
public interface ICollectionMainModalViewPresenter : IViewPresenter
{
    event Action? InfoModalButtonPressed;

    /// <summary>Raised with the uid of a tapped set.</summary>
    event Action<string>? CardsModalButtonPressed;

    /// <summary>Raised with the uid of a set whose claim button was tapped.</summary>
    event Action<string>? ClaimSetButtonPressed;

    /// <summary>Raised with the uid of a set whose row has played its transition.</summary>
    event Action<string>? StateSeen;

    event Action? OnWildCardTokenClicked;

    event Action<WildCardButtonWidget>? OnWildCardClicked;

    event Action<WildCardItem>? OnWildCardProgressFilled;

    /// <param name="model">The sets to list.</param>
    /// <param name="tutorialMode">Holds the new tokens back until <see cref="SetupWildCardToken"/>.</param>
    void Setup(CollectionSetsViewModel model, bool tutorialMode);

    /// <summary>Jumps to a row and returns it; null for an index outside the list.</summary>
    CollectionSetItem? FocusOnListItem(int index);

    void ScrollToListItem(int index);

    /// <summary>Leads a first visitor to the info page and then to the first set.</summary>
    void PlayTutorial();

    /// <summary>Lets the tutorial go on after the info page has closed.</summary>
    void Refresh();

    void RefreshItems();

    void InitWildCardNotifier(INotifierStatus status);

    void ShowUnlockSetHint();

    /// <summary>Lets the token bar count the new tokens, once.</summary>
    void SetupWildCardToken();
}
