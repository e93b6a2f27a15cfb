/*
 * Supplies pooled item views for currencies and boosters, each with a count, an icon and, if asked
 * for, a tint. Both Create overloads go through Spawn, which calls Init before it touches the
 * pool, so a caller need not do so. The count is set before Create returns, while the icon may
 * follow once its load ends.
 */
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.Config;
using Tilewind.Core.Pools;
using Tilewind.Meta.Wallet;
using Tilewind.Ui;
using Tilewind.Ui.Localization;

namespace Tilewind.Meta.Store;

/// <summary>A pool of <see cref="MarketItemView"/>, filled from currency uids and amounts.</summary>
public sealed class MarketItemFactory : ContextedUiBehaviour
{
    [Authored]
    internal SceneObject _prefab = null!;

    private ILocalizationManager _localization = null!;
    private CurrencyIconsLoader _currencyIconsLoader = null!;
    private IDictionary<string, BoosterConfig>? _boosterConfigs;
    private IReadOnlyList<string>? _shortVersionCurrencies;
    /// <summary>
    /// Null until InitWithContextInternal has run, so an earlier ForceReleaseAll does nothing.
    /// </summary>
    private GoPool? _marketItems;

    public void Init() => LazyInit();

    /// <summary>Writes the amounts of these currencies in their short form.</summary>
    public void UseShortVersionFor(IReadOnlyList<string>? currencyUids) => _shortVersionCurrencies = currencyUids;

    public SceneObject Create(string uid, long count) => Spawn(uid, count).SceneObject;

    public SceneObject Create(string uid, long count, Tint color)
    {
        MarketItemView view = Spawn(uid, count);
        view.SetupColor(color);
        return view.SceneObject;
    }

    public void ForceReleaseAll() => _marketItems?.ForceReleaseAll();

    protected override void InitWithContextInternal(IContext context)
    {
        _currencyIconsLoader = context.Resolve<CurrencyIconsLoader>();
        _localization = context.Resolve<ILocalizationManager>();
        _boosterConfigs = context.Resolve<IConfig>().Get<BoosterConfig>();
        _marketItems = new GoPool(_prefab, Transform, quantity: 0);
        _prefab.SetActive(false);
    }

    private MarketItemView Spawn(string uid, long count)
    {
        Init();
        MarketItemView view = _marketItems!.Spawn<MarketItemView>()!;
        // A view from the pool can still have the tint of its last use. Create with a color tints
        // it only after this reset.
        view.ResetColor();
        ShowIconAsync(view, uid).Forget();
        view.SetupCount(RewardsAmountStringFormatDefinitions.LocalizeCurrencyCount(
            uid, count, _localization, _shortVersionCurrencies?.Contains(uid) == true, addXSignIfNeeded: true));
        return view;
    }

    private async Task ShowIconAsync(MarketItemView view, string uid)
    {
        Sprite? icon = await _currencyIconsLoader.LoadAndGetCurrencySpriteAsync(uid, logError: true);
        // The view may be destroyed while the sprite loads, and must then be left alone.
        if (view.Destroyed)
            return;

        // A loaded sprite wins. Otherwise a booster's thumbnail is shown by name, with null passed
        // as an empty name. A uid that has neither leaves the icon as it was.
        if (icon is not null)
            view.SetupIcon(icon);
        else if (_boosterConfigs is { } boosters && boosters.TryGetValue(uid, out BoosterConfig booster))
            view.SetupIcon(booster.Thumbnail ?? "");
    }
}
