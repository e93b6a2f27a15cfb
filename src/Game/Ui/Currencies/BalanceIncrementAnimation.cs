using System.Collections;
using System.Globalization;
using Engine.Clips;
using Tilewind.App.Contexts;
using Tilewind.Core.Components;
using Tilewind.Core.Extensions;
using Tilewind.Formats.Messages.Save.Events;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.Wallet;
using Tilewind.Player;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Screens;

namespace Tilewind.Ui.Currencies;

/// <summary>Counts a balance from its old to its new value when flying currencies land, and then hides its counter.</summary>
/// <remarks>
/// One run waits for the first landing, counts each currency in turn, holds the last value and completes. Currencies that
/// are given meanwhile join the run, and their callbacks replace the earlier ones. All times are in seconds.
/// </remarks>
public sealed class BalanceIncrementAnimation : QzvComponent
{
    private const string Hit = "Hit";

    [Authored]
    internal UICurrencyComponentWithSignedValue _uiCurrencyComponent = null!;

    /// <summary>Shows the change while it is counted.</summary>
    [Authored]
    internal UICurrencyComponentWithSignedValue? _uiAnimatedDeltaCurrencyComponent;

    /// <summary>Floats the change, with its main clip.</summary>
    [Authored]
    internal Animator? _deltaAnimation;

    [Authored]
    internal Animator? _hitAnimator;

    [Authored]
    internal float _incrementationTime = 1;

    /// <summary>Replaces <see cref="_incrementationTime"/> if there are several currencies.</summary>
    [Authored]
    internal Curve _incrementationTimeCurveByCurrenciesNumber = Curve.Lines((0, 1), (1, 1));

    /// <summary>How long a final value is held.</summary>
    [Authored]
    internal float _delayTime = 0.5f;

    /// <summary>Replaces <see cref="_delayTime"/> if there are several currencies.</summary>
    [Authored]
    internal Curve _delayTimeCurveByCurrenciesNumber = Curve.Lines((0, 0.3f), (1, 0.3f));

    [Authored]
    internal float _completeDelay = 0.5f;

    private readonly List<CurrencyTuple> _currenciesToAnimateCached = [];
    private IWalletManager _walletManager = null!;
    private CurrencyIconsLoader _currencyIconsLoader = null!;
    private IPlayerManager _playerManager = null!;
    private IGameEventManager _gameEventManager = null!;
    private IScreensBuilder _screensBuilder = null!;
    private ILocalizationManager _localizationManager = null!;
    private Routine? _routine;
    private Action? _onComplete;
    private Action? _onStart;
    private bool _canceled;
    private bool _unitPrefixFormat;
    private string? _shownCurrencyUid;

    public IWalletBalance WalletBalance => _walletManager.Balance;

    public void Init(IContext context)
    {
        _walletManager = context.Resolve<IWalletManager>();
        _playerManager = context.Resolve<IPlayerManager>();
        _currencyIconsLoader = context.Resolve<CurrencyIconsLoader>();
        _localizationManager = context.Resolve<ILocalizationManager>();
        _gameEventManager = context.Resolve<IGameEventManager>();
        _screensBuilder = context.Resolve<IScreensBuilder>();
    }

    /// <summary>Shows large balances in thousands.</summary>
    public void SetUnitPrefixFormat(bool unitPrefixFormat) => _unitPrefixFormat = unitPrefixFormat;

    /// <summary>Shows the counter with the balance before the change.</summary>
    public void SetCurrentBalance(CurrencyTuple currency)
    {
        Display(currency.CurrencyUid, currency.FinalValue - currency.DeltaValue);
        _uiCurrencyComponent.SceneObject.SetActive(true);
    }

    /// <param name="onStart">Runs at the first landing.</param>
    /// <param name="onComplete">Runs at the end, or at once if there is nothing to count.</param>
    public void Animate(IReadOnlyDictionary<string, long> delta, float timeTillFirstLand, Action? onStart, Action? onComplete)
    {
        _canceled = false;
        _onStart = onStart;
        _onComplete = onComplete;
        int countBefore = _currenciesToAnimateCached.Count;
        foreach ((string uid, long change) in delta)
        {
            if (change != 0 && FindFinalValue(uid, change) is { } final)
                _currenciesToAnimateCached.Add(new CurrencyTuple(uid, change, final));
        }

        if (_currenciesToAnimateCached.Count == countBefore)
            onComplete.SafeInvoke();
        else if (!ActiveAndEnabled)
            Complete();
        else
            _routine ??= StartRoutine(Run(timeTillFirstLand));
    }

    /// <summary>Skips every remaining wait. The run still shows each final value and completes.</summary>
    public void InterruptAnimation() => _canceled = true;

    /// <summary>Routines end with their object, so a run that is cut off completes here.</summary>
    protected override void OnDisabled()
    {
        base.OnDisabled();
        if (_routine is null)
            return;

        _routine.Stop();
        HideDelta();
        Complete();
    }

    protected override void OnDestroyed()
    {
        _onComplete = null;
        _onStart = null;
        base.OnDestroyed();
    }

    private long? FindFinalValue(string uid, long change)
    {
        long waiting = _walletManager.TransactionsDeltaPool.GetAllDeltas().CurrenciesDelta?.GetValueOrDefault(uid) ?? 0;
        if (WalletBalance.GetCurrenciesDelta().TryGetValue(uid, out long balance))
            return balance - waiting;

        if (InventoryItems.IsGameEventScore(uid))
        {
            ScreenType screen = _screensBuilder.CurrentScreenType;
            return _gameEventManager
                .GetHighestPriorityEvent(found => found.Status == GameEventStatus.Active && found.CanShowInScreen(screen))
                ?.CurrentScore;
        }

        if (_playerManager.PlayerInventory is not { } inventory || !inventory.IsValid(uid))
            return null;

        if (InventoryItems.IsInfinite(uid))
            return change;

        return inventory.GetItemCount(uid) is not 0 and int items ? items : inventory.GetBoosterAmount(uid);
    }

    private IEnumerator Run(float timeTillFirstLand)
    {
        yield return Hold(timeTillFirstLand);
        _onStart.SafeInvoke();

        // Amounts that come during the last hold are counted in a further round.
        while (_currenciesToAnimateCached.Count > 0)
        {
            for (int i = 0; i < _currenciesToAnimateCached.Count; i++)
                yield return Count(_currenciesToAnimateCached[i], _currenciesToAnimateCached.Count);

            _currenciesToAnimateCached.Clear();
            yield return Hold(_completeDelay);
        }

        Complete();
    }

    private IEnumerator Count(CurrencyTuple currency, int currenciesNumber)
    {
        (string uid, long change, long final) = currency;

        // Endless items have a time left and no balance, so their time shows at once.
        long counted = InventoryItems.IsInfinite(uid) ? 0 : change;
        bool isAlone = currenciesNumber <= 1;
        float seconds = isAlone ? _incrementationTime : _incrementationTimeCurveByCurrenciesNumber.At(currenciesNumber);
        ShowDelta(uid, change);
        _uiCurrencyComponent.IgnoreSign = true;
        SetCurrentBalance(new CurrencyTuple(uid, counted, final));
        _hitAnimator.OrNull()?.SetTrigger(Hit);
        if (final >= 0 && final - counted >= 0)
        {
            for (double start = FrameTime.Now; FrameTime.Now < start + seconds && !_canceled;)
            {
                Display(uid, (long)Math.Round(final - ((1 - ((FrameTime.Now - start) / seconds)) * counted)));
                yield return null;
            }

            Display(uid, final);
            yield return Hold(isAlone ? _delayTime : _delayTimeCurveByCurrenciesNumber.At(currenciesNumber));
        }

        HideDelta();
    }

    private IEnumerator Hold(float seconds)
    {
        for (; seconds >= 0 && !_canceled; seconds -= FrameTime.Delta)
            yield return null;
    }

    private void Complete()
    {
        _routine = null;
        _currenciesToAnimateCached.Clear();
        _uiCurrencyComponent.SceneObject.SetActive(false);
        _canceled = false;
        Action? onComplete = _onComplete;
        _onComplete = null;
        onComplete.SafeInvoke();
    }

    private void Display(string uid, long value)
    {
        bool isFormatted = _unitPrefixFormat || InventoryItems.IsInfinite(uid);
        _uiCurrencyComponent.Setup(isFormatted ? WithUnitPrefix(uid, value) : value.ToString(CultureInfo.InvariantCulture));
        if (uid != _shownCurrencyUid)
            LoadIcon(_uiCurrencyComponent, _shownCurrencyUid = uid).Forget();
    }

    private void ShowDelta(string uid, long change)
    {
        if (_uiAnimatedDeltaCurrencyComponent.OrNull() is not { } label)
            return;

        label.SceneObject.SetActive(true);
        label.IgnoreSign = false;
        label.Setup((change >= 1 ? "+" : "") + WithUnitPrefix(uid, change));
        LoadIcon(label, uid).Forget();
        _deltaAnimation.OrNull()?.Play(Animator.MainState);
    }

    private void HideDelta() => _uiAnimatedDeltaCurrencyComponent.SetActiveSafe(false);

    private string WithUnitPrefix(string uid, long value) =>
        RewardsAmountStringFormatDefinitions.GetUnitPrefixFormattedCurrency(uid, value, _localizationManager);

    private async Task LoadIcon(UICurrencyBaseComponent label, string uid)
    {
        Sprite? icon = await _currencyIconsLoader.LoadAndGetCurrencySpriteAsync(uid, logError: true);
        label.OrNull()?.Setup(icon, label._number.Text);
    }
}
