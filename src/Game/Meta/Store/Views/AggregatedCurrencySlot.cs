/*
 * Fills one slot of a pack from amounts by currency uid, either as durations or as plain numbers.
 * Both public methods set the slot's preferred width and then share Setup, which switches icons,
 * layout and text. Setup touches every part on each call, unless there is nothing to show, so a
 * slot can be filled again.
 */
using Tilewind.App.Contexts;
using Tilewind.Levels.Characters;
using Tilewind.Meta.Wallet;
using Tilewind.Ui;
using Tilewind.Ui.Localization;

namespace Tilewind.Meta.Store.Views;

/// <summary>Shows several items of a pack side by side or in a small grid, above the largest of their amounts.</summary>
public sealed class AggregatedCurrencySlot : ContextedUiBehaviour
{
    // The preferred widths only weigh the slots of a row against each other.
    private const float SingleWidth = 100;
    private const float StepWidth = 500;

    [Authored]
    internal UiLayoutItem _layoutElement = null!;

    [Authored]
    internal SceneObject _holder = null!;

    [Authored]
    internal SceneObject _wideLayout = null!;

    [Authored]
    internal SceneObject _compactLayout = null!;

    [Authored]
    internal StoreGrid _grid = null!;

    [Authored]
    internal SceneObject _durationHolder = null!;

    [Authored]
    internal UiText _durationText = null!;

    [Authored]
    internal SceneObject _numberHolder = null!;

    [Authored]
    internal UiText _numberText = null!;

    /// <summary>The icons by currency uid; a uid has one in each layout.</summary>
    [Authored]
    internal List<StringSceneObjectPair> _infiniteIcons = [];

    [Authored]
    internal List<StringSceneObjectPair> _numberIcons = [];

    private ILocalizationManager? _localization;

    /// <summary>
    /// A compact slot weighs 500, a wide one 1000 with several currencies and 100 with a single
    /// one.
    /// </summary>
    public void SetupAsInfinite(IReadOnlyDictionary<string, long> currencies, bool compactLayout)
    {
        _layoutElement.PreferredWidth = compactLayout ? StepWidth : currencies.Count > 1 ? 2 * StepWidth : SingleWidth;
        Setup(currencies, compactLayout, isDuration: true);
    }

    public void SetupAsNumber(IReadOnlyDictionary<string, long> currencies, bool compactLayout)
    {
        // One currency gives 100 and three give 1100. The maximum keeps an empty slot from getting
        // a negative width.
        _layoutElement.PreferredWidth = (Math.Max(currencies.Count - 1, 0) * StepWidth) + SingleWidth;
        Setup(currencies, compactLayout, isDuration: false);
    }

    protected override void InitWithContextInternal(IContext context) => _localization = context.Resolve<ILocalizationManager>();

    private void Setup(IReadOnlyDictionary<string, long> currencies, bool isCompact, bool isDuration)
    {
        // An empty slot is hidden whole, and its old icons and text stay untouched beneath.
        _holder.SetActive(currencies.Count > 0);
        if (currencies.Count == 0)
            return;

        // The localization must be resolved before the amount is formatted.
        LazyInit();
        foreach (StringSceneObjectPair icon in _infiniteIcons.Concat(_numberIcons))
            icon.Value?.SetActive(currencies.ContainsKey(icon.Key));

        // Icons and layout are switched before the grid is refreshed, so that it arranges the
        // current ones.
        _wideLayout.SetActive(!isCompact);
        _compactLayout.SetActive(isCompact);
        if (isCompact)
            _grid.Refresh();

        (string uid, long amount) = currencies.MaxBy(static currency => currency.Value);
        (isDuration ? _durationText : _numberText).Text = _localization.ShortAmount(uid, amount);
        // The text is that of the largest amount: with 3 and 5 it shows 5.
        _durationHolder.SetActive(isDuration);
        _numberHolder.SetActive(!isDuration);
    }
}
