/*
 * Shows the first items of a treasure chain as a column of cards and reuses them through a pool.
 * Setup either rebuilds the column or, after a take, keeps the cards and appends what is missing,
 * then moves them all up. Cards report back through two events: Claimed is passed on unless a
 * switch is running, and Released returns the card to the pool and ends the switch. Views must
 * resolve their managers in OnContextInitialized before Setup can read the themed looks.
 */
using Engine.Motion;
using Tilewind.App.Contexts;
using Tilewind.Meta.Wallet;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Themes;

namespace Tilewind.Meta.Purchases.Treasures;

/// <summary>A column of pooled cards, which moves up by one after each take.</summary>
public sealed class EndlessTreasureViewPresenter : ModalsViewPresenter, IEndlessTreasureViewPresenter
{
    public const int NumberOfTreasuresAtATime = 3;

    private const double OpeningDelaySeconds = 0.5;

    [Authored]
    internal Transform _root = null!;

    [Authored]
    internal EndlessTreasureItem _itemTemplate = null!;

    [Authored]
    internal EndlessTreasureColorsConfig _endlessTreasureColorsConfig = null!;

    [Authored]
    internal EndlessTreasureVisualConfig _endlessTreasureVisualConfig = null!;

    private readonly Stack<EndlessTreasureItem> _pool = [];
    /// <summary>
    /// Kept in column order: TakeCard appends at the end, so the first entry is the card of the
    /// current item.
    /// </summary>
    private readonly List<EndlessTreasureItem> _activeItems = [];
    private IUIWalletManager _uiWalletManager = null!;
    private IThemeManager _themeManager = null!;
    private bool _switchingInProgress;

    public event Action<EndlessTreasure>? Claimed;

    public EndlessTreasureVisualConfig TreasureVisualConfig =>
        _themeManager.GetThemedObject<EndlessTreasureVisualConfig>(ThemePlacementId.EndlessTreasure_VisualConfig)
        ?? _endlessTreasureVisualConfig;

    private EndlessTreasureColorsConfig Colors =>
        _themeManager.GetThemedObject<EndlessTreasureColorsConfig>(ThemePlacementId.EndlessTreasure_ColorsConfig)
        ?? _endlessTreasureColorsConfig;

    public void Setup(IReadOnlyList<EndlessTreasure> items, bool switching, bool fullRefresh)
    {
        // Cards survive only a plain switch. With three active cards and four items, the loop
        // below then sets up position 3 alone.
        if (fullRefresh || !switching)
        {
            // Loops over a copy, because Release removes the card from the list.
            foreach (EndlessTreasureItem card in _activeItems.ToArray())
                Release(card);
        }

        // Must follow the releases above, since Release clears this flag.
        _switchingInProgress = switching;
        for (int position = _activeItems.Count; position < items.Count; position++)
            TakeCard().Setup(items[position], position, TreasureVisualConfig, Colors);

        if (!switching)
            return;

        // A card must not raise Released before MoveUp returns, as Release would change the list
        // during this loop.
        foreach (EndlessTreasureItem card in _activeItems)
            card.MoveUp(fullRefresh ? OpeningDelaySeconds : 0);
    }

    public void UpdateCurrencyInstances()
    {
        _uiWalletManager.ResetCurrencyInstances();
        _activeItems.FirstOrDefault()?.UpdateCurrencyInstances(_uiWalletManager);
    }

    protected override void OnContextInitialized(IContext context)
    {
        base.OnContextInitialized(context);
        _themeManager = context.Resolve<IThemeManager>();
        _uiWalletManager = context.Resolve<IUIWalletManager>();
    }

    private EndlessTreasureItem TakeCard()
    {
        if (!_pool.TryPop(out EndlessTreasureItem? card))
        {
            // Handlers are attached only to a new copy; a pooled card still has them and would
            // otherwise report twice.
            card = Templates.Copy(_itemTemplate, _root, active: false);
            card.Claimed += OnClaimed;
            card.Released += Release;
        }

        _activeItems.Add(card);
        return card;
    }

    private void OnClaimed(EndlessTreasure item)
    {
        if (!_switchingInProgress)
            Claimed?.Invoke(item);
    }

    private void Release(EndlessTreasureItem card)
    {
        _switchingInProgress = false;
        _activeItems.Remove(card);
        card.StopTweens();
        card.SceneObject.SetActive(false);
        _pool.Push(card);
    }
}
