/*
 * Keeps one row per set in a dictionary under the set's uid and reuses it when the modal is filled
 * again. SetupAsync gets each row from WidgetOf, which copies the template on first use, and drops
 * rows that have nothing to show. A press in one row goes through OnCardPressed, which clears the
 * older selection before it raises the presenter's own event.
 */
using FBConfig;
using Tilewind.App.Contexts;

namespace Tilewind.Meta.Collection.WildCards;

/// <summary>
/// Shows one <see cref="LockedCardsWidget"/> for each set that misses cards, and keeps one selection among them.
/// </summary>
public sealed class WildCardUseModalViewPresenter : WildCardModalViewPresenter, IWildCardUseModalViewPresenter
{
    [Authored]
    internal LockedCardsWidget _lockedCardsTemplate = null!;

    [Authored]
    internal UiScrollView _list = null!;

    private readonly Dictionary<string, LockedCardsWidget> _lockedCardsWidgets = [];
    private ICollectionResourceManager _collectionResourceManager = null!;
    private ICollectionManager _collectionManager = null!;

    public event Action<string>? OnCardItemPressed;

    public async Task SetupAsync(IReadOnlyDictionary<CollectionSetConfigT, List<CollectionCardsConfig>> lockedCards)
    {
        // Visits just the sets it is given. A set that is absent keeps its row, so a completed set
        // has to come with an empty list for its row to go.
        foreach ((CollectionSetConfigT set, List<CollectionCardsConfig> cards) in lockedCards)
        {
            // An empty list ends the test before WidgetOf, so no row is created just to be
            // destroyed. The rows are awaited one by one, so new ones are added in the order of
            // the dictionary.
            bool isShown = cards.Count > 0 && await WidgetOf(set.Uid!).SetupAsync(set, cards, _collectionManager);
            if (!isShown && _lockedCardsWidgets.Remove(set.Uid!, out LockedCardsWidget? widget))
                widget.SceneObject.DestroyNow();
        }

        // Scrolls back to the top, since the content keeps its position from the last time.
        _list.Content!.AnchoredPosition = _list.Content.AnchoredPosition with { Y = 0 };
    }

    protected override void OnContextInitialized(IContext context)
    {
        base.OnContextInitialized(context);
        _collectionResourceManager = context.Resolve<ICollectionResourceManager>();
        _collectionManager = context.Resolve<ICollectionManager>();
    }

    protected override void OnHide()
    {
        base.OnHide();
        foreach (LockedCardsWidget widget in _lockedCardsWidgets.Values)
            widget.OnHide();
    }

    private LockedCardsWidget WidgetOf(string setUid)
    {
        if (_lockedCardsWidgets.TryGetValue(setUid, out LockedCardsWidget? widget))
            return widget;

        // The template is inactive, so the copy has to be activated. The handler is attached once
        // per copy, because a known row returns above.
        widget = _lockedCardsWidgets[setUid] = Templates.Copy(_lockedCardsTemplate, _list.Content, active: true);
        widget.Init(_collectionResourceManager);
        widget.OnCardItemPressed += OnCardPressed;
        return widget;
    }

    private void OnCardPressed(string cardUid)
    {
        // The row of the pressed card is called too, and gets the uid like the others. This runs
        // before the event, so listeners hear of the new card when older selections are cleared.
        foreach (LockedCardsWidget widget in _lockedCardsWidgets.Values)
            widget.DeselectCurrentCard(cardUid);

        OnCardItemPressed?.Invoke(cardUid);
    }
}
