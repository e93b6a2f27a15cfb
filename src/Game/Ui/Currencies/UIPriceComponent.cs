/*
 * Builds a child object for each currency of a price and has it compared with the wallet. Init
 * must come before a price with entries is set, since adding one reads the wallet and the icon
 * loader. SetupPrice removes the old entries and adds the new ones at once, while each icon
 * arrives through its own load. OnEnabled repeats the comparison with the current balance.
 */
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.Core.Components;
using Tilewind.Meta.Wallet;

namespace Tilewind.Ui.Currencies;

/// <summary>Shows a price with one entry for each currency, marked if the player cannot afford it.</summary>
public sealed class UIPriceComponent : QzvComponent
{
    /// <summary>The pattern of an entry.</summary>
    [Authored]
    internal SceneObject _uiCurrencyComponent = null!;

    [Authored]
    internal bool _showOnlyInsufficient;

    /// <summary>
    /// Entries added with skipUseInsufficient are left out, so OnEnabled does not compare them.
    /// </summary>
    private readonly List<UICurrencyInsufficientComponent> _insufficientComponentsList = [];
    private CurrencyIconsLoader _currencyIconsLoader = null!;
    private IWalletManager? _walletManager;

    public void Init(IContext context) =>
        Init(context.Resolve<IWalletManager>(), context.Resolve<CurrencyIconsLoader>());

    public void Init(IWalletManager walletManager, CurrencyIconsLoader currencyIconsLoader)
    {
        _walletManager = walletManager;
        _currencyIconsLoader = currencyIconsLoader;
    }

    public void SetupPrice(IReadOnlyDictionary<string, long>? price, bool skipUseInsufficient = false)
    {
        Clean();
        foreach ((string uid, long amount) in price ?? new Dictionary<string, long>())
            AddEntry(uid, amount, skipUseInsufficient);
    }

    public void SetupPrice(Price? price, bool skipUseInsufficient = false) =>
        SetupPrice(price?.ToAmounts(), skipUseInsufficient);

    /// <summary>
    /// Destroys every child of this transform, not just the listed entries, so nothing else should
    /// be placed under it. The array is a snapshot that stays stable while children are being
    /// destroyed.
    /// </summary>
    public void Clean()
    {
        _insufficientComponentsList.Clear();
        foreach (Transform entry in Transform.Children.ToArray())
            entry.SceneObject.Destroy();
    }

    /// <summary>The player may have earned or spent something while the price was hidden.</summary>
    protected override void OnEnabled()
    {
        base.OnEnabled();
        // The wallet is set whenever the list has entries, because AddEntry reads it before adding
        // one.
        foreach (UICurrencyInsufficientComponent entry in _insufficientComponentsList)
            entry.CheckForInsufficient(_walletManager!.Balance.GetBalance());
    }

    private void AddEntry(string uid, long amount, bool skipUseInsufficient)
    {
        Balance balance = _walletManager!.Balance.GetBalance();
        // For a price of 100, a balance of 100 gets no entry and 99 does.
        if (_showOnlyInsufficient && balance.GetCurrencyDelta(uid) >= amount)
            return;

        SceneObject entry = Templates.Copy(_uiCurrencyComponent, Transform, active: true);
        var component = entry.Get<UICurrencyInsufficientComponent>()!;
        ShowAsync(component, uid, (int)amount).Forget();
        if (skipUseInsufficient)
            return;

        // The goal comes first because Setup, which also sets it, may still be waiting for the
        // icon; the comparison would otherwise run against 0.
        component.SetGoal((int)amount);
        component.SetupInsufficient(balance, uid);
        _insufficientComponentsList.Add(component);
    }

    private async Task ShowAsync(UICurrencyInsufficientComponent entry, string uid, int amount)
    {
        Sprite? icon = await _currencyIconsLoader.LoadAndGetCurrencySpriteAsync(uid, logError: true);
        // Clean may have destroyed the entry while its icon was loading.
        if (entry.IsAlive())
            entry.Setup(icon, amount);
    }
}
