using Tilewind.App.Contexts;
using Tilewind.Meta.Wallet;
using Tilewind.Ui.Localization;

namespace Tilewind.Ui.Currencies;

/// <summary>Lays out the items of a reward in one or two rows, with a plus sign between neighbours.</summary>
/// <remarks>The items appear when all icons have loaded. When fills overlap, only the latest one is shown.</remarks>
public sealed class UIRewardComponent : ContextedUiBehaviour
{
    /// <summary>Up to this many items share one row.</summary>
    private const int MinimumRewardsInARow = 3;

    private const int RowDivider = 2;

    /// <summary>The template of one item; it carries a <see cref="UICurrencyBaseComponent"/>.</summary>
    [Authored]
    internal SceneObject _uiCurrencyComponent = null!;

    [Authored]
    internal SceneObject? _plusSign;

    /// <summary>The template of a row. Without it every item is a child of this component.</summary>
    [Authored]
    internal SceneObject? _rowPrefab;

    /// <summary>A row placed in advance, used instead of a copy of the row template.</summary>
    [Authored]
    internal Transform? _rowOne;

    [Authored]
    internal Transform? _rowTwo;

    private readonly List<SceneObject> _contentList = [];
    private readonly List<SceneObject> _otherObjectsList = [];
    private readonly Dictionary<string, UICurrencyBaseComponent> _currencyComponents = [];
    private CurrencyIconsLoader? _currencyIconsLoader;
    private ILocalizationManager? _localization;
    private int _latestFill;

    /// <summary>The items of the current fill by currency uid.</summary>
    public IReadOnlyDictionary<string, UICurrencyBaseComponent> CurrencyComponents => _currencyComponents;

    public void Init(IContext context) => InitWithContextInternal(context);

    /// <summary>Shows every amount other than 0; null empties the component.</summary>
    public void SetupReward(IEnumerable<KeyValuePair<string, long>>? reward) =>
        SetupRewardsAsync([.. (reward ?? []).Where(static item => item.Value != 0)]).Forget();

    public void SetupReward(IEnumerable<KeyValuePair<string, int>>? reward) =>
        SetupReward(reward?.Select(static item => KeyValuePair.Create(item.Key, (long)item.Value)));

    /// <summary>Shows only the uids that <paramref name="ordering"/> names, in its order. It must not repeat a uid.</summary>
    public void SetupReward(IReadOnlyDictionary<string, int>? reward, IEnumerable<string>? ordering) =>
        SetupReward(ordering?.Select(uid => KeyValuePair.Create(uid, reward?.GetValueOrDefault(uid) ?? 0)));

    /// <summary>Shows a single item whose uid is the name of the sprite; without an amount only the icon shows.</summary>
    public void SetupReward(Sprite icon, long? amount, bool addXSignIfNeeded)
    {
        Refresh();
        AddItem(icon.Name, icon, amount, Transform, addXSignIfNeeded);
    }

    /// <summary>Empties the component and abandons a fill that is still loading.</summary>
    public void Refresh()
    {
        LazyInit();
        _latestFill++;
        foreach (SceneObject part in _contentList.Concat(_otherObjectsList))
            part.OrNull()?.DestroyNow();

        _rowOne.OrNull()?.SceneObject.SetActive(false);
        _rowTwo.OrNull()?.SceneObject.SetActive(false);
        _contentList.Clear();
        _otherObjectsList.Clear();
        _currencyComponents.Clear();
    }

    protected override void InitWithContextInternal(IContext context)
    {
        _currencyIconsLoader = context.Resolve<CurrencyIconsLoader>();
        _localization = context.Resolve<ILocalizationManager>();
    }

    private async Task SetupRewardsAsync(KeyValuePair<string, long>[] items)
    {
        Refresh();
        if (items.Length == 0 || _currencyIconsLoader is not { } loader)
            return;

        int fill = _latestFill;
        Sprite?[] icons = await Task.WhenAll(
            items.Select(item => loader.LoadAndGetCurrencySpriteAsync(item.Key, logError: true)));
        if (Destroyed || fill != _latestFill)
            return;

        int firstRowCount = items.Length <= MinimumRewardsInARow ? items.Length : (items.Length + 1) / RowDivider;
        for (int i = 0; i < items.Length; i++)
        {
            Transform parent = i < firstRowCount ? OpenRow(ref _rowOne) : OpenRow(ref _rowTwo);
            if (_plusSign is not null && i > 0 && i != firstRowCount)
                _otherObjectsList.Add(Templates.Copy(_plusSign, parent, active: true));

            AddItem(items[i].Key, icons[i], items[i].Value, parent, addXSignIfNeeded: true);
        }
    }

    /// <summary>A row that was copied from the template is kept for later fills.</summary>
    private Transform OpenRow(ref Transform? row)
    {
        if (_rowPrefab is null)
            return Transform;

        row = row.OrNull() ?? Templates.Copy(_rowPrefab, Transform).Transform;
        row.SceneObject.SetActive(true);
        return row;
    }

    private void AddItem(string uid, Sprite? icon, long? amount, Transform parent, bool addXSignIfNeeded)
    {
        SceneObject item = Templates.Copy(_uiCurrencyComponent, parent, active: false);
        UICurrencyBaseComponent currency = item.Get<UICurrencyBaseComponent>()!;
        if (amount is { } count)
        {
            currency.Setup(icon, RewardsAmountStringFormatDefinitions.LocalizeCurrencyCount(
                uid, count, _localization, shortVersion: true, addXSignIfNeeded));
        }
        else
        {
            currency.Setup(icon);
        }

        _contentList.Add(item);
        _currencyComponents[uid] = currency;
        item.SetActive(true);
    }
}
