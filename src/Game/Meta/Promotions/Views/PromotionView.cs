using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using Tilewind.App.Contexts;
using Tilewind.Core.Extensions;
using Tilewind.Core.Time;
using Tilewind.Player;
using Tilewind.Services.Analytics;
using Tilewind.Services.Haptics;
using Tilewind.Ui;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Promotions.Views;

/// <summary>Sits on the root of a promotion's modal template and decides what kind of promotion it is.</summary>
/// <remarks>Each copy is set up once. A second after the promotion's end, a notice takes the place of its view.</remarks>
public abstract class PromotionView : ContextedUiBehaviour
{
    private static readonly ProcessValue<Dictionary<string, CultureInfo?>> s_culturesByCurrency =
        ProcessValue<Dictionary<string, CultureInfo?>>.MadeBy(static () => []);

    [Authored]
    internal ShowMode _showMode = ShowMode.Delayed;

    [Authored]
    internal UiButton? _closeButton;

    /// <summary>False switches the frame's close control off. The view's own button stays.</summary>
    [Authored]
    internal bool _canBeClosed = true;

    /// <summary>The value that <see cref="MarkAsInteracted"/> records for conditions to test.</summary>
    [Authored]
    internal string _promotionInteractionParameter = "";

    [Authored]
    internal TimerPromotionView? _timerPromotionView;

    private TimeManager _timeManager = null!;
    private IVibrationsWrapper? _vibrations;
    private IPlayerManager _playerManager = null!;
    private GenericModalFactory _genericModals = null!;
    private ILocalizationManager _localization = null!;
    private Action? _closeCallback;
    private bool _closedIntentionally;
    private double _closingTime = double.MaxValue;
    private bool _wasInteracted;

    public bool CanBeClosed => _canBeClosed;

    public ShowMode ShowMode => _showMode;

    protected Promotion Promotion { get; private set; } = null!;

    protected PromotionManager PromotionManager { get; private set; } = null!;

    /// <summary>Finds the first culture that pays in a currency. The search is slow, so each answer is kept.</summary>
    public static bool TryGetCultureInfoFromCurrencyCode(string isoCurrencySymbol, [NotNullWhen(true)] out CultureInfo? culture)
    {
        if (!s_culturesByCurrency.Value.TryGetValue(isoCurrencySymbol, out culture))
        {
            s_culturesByCurrency.Value[isoCurrencySymbol] = culture = Array.Find(
                CultureInfo.GetCultures(CultureTypes.SpecificCultures),
                known => known.FindRegion()?.ISOCurrencySymbol == isoCurrencySymbol);
        }

        return culture is not null;
    }

    /// <param name="promotion">The promotion that is shown.</param>
    /// <param name="closeCallback">Closes the modal.</param>
    public void Setup(Promotion promotion, Action? closeCallback)
    {
        LazyInit();
        (Promotion, _closeCallback, _closedIntentionally) = (promotion, closeCallback, false);
        _closeButton.ReplaceOnClick(CloseButtonHandler);
        foreach (PromotionComponent component in SceneObject.GetAllInChildren<PromotionComponent>())
            component.Setup(CloseButtonHandler);

        _timerPromotionView?.Setup(promotion);
        _wasInteracted = PromotionManager.IsPromotionInteracted(_promotionInteractionParameter);
        OnSetup();
        _closingTime = promotion.GetExpirationTime(_timeManager, PromotionManager) + 1;
    }

    /// <summary>Logs how the player left a promotion that opened by itself. Only the first call of a showing logs.</summary>
    public void LogTapEvent()
    {
        string family = _closedIntentionally ? Promotion.AnalyticsFamilyClose : Promotion.AnalyticsFamilyClicks;
        DauInteractions.TapOnAutoPopups.LogIfExpected(family, Promotion.AnalyticsItem);
        DauInteractions.TapOnAutoPopups.ClearAwaitLogs(Promotion.AnalyticsFamilyClose, Promotion.AnalyticsFamilyClicks);
    }

    /// <summary>For controls and animations of a template: closes the view as a tap on its content.</summary>
    public void Hide()
    {
        LogTapEvent();
        CloseButtonHandler();
    }

    /// <summary>For controls and animations of a template that close the modal by other means.</summary>
    public void OnHide() => LogTapEvent();

    protected sealed override void InitWithContextInternal(IContext context)
    {
        PromotionManager = context.Resolve<PromotionManager>();
        _timeManager = context.Resolve<TimeManager>();
        _vibrations = context.Resolve<IVibrationsWrapper?>(allowNull: true);
        _playerManager = context.Resolve<IPlayerManager>();
        _genericModals = context.Resolve<GenericModalFactory>();
        _localization = context.Resolve<ILocalizationManager>();
        OnInitWithContextInternal(context);
    }

    /// <summary>The place to resolve services.</summary>
    protected abstract void OnInitWithContextInternal(IContext context);

    /// <summary>The place to fill the view.</summary>
    protected abstract void OnSetup();

    protected virtual void CloseButtonHandler()
    {
        _vibrations?.PlayHaptic(ImpactPreset.LightImpact, allowMultiple: false);
        _closedIntentionally = true;
        _closeCallback?.Invoke();
    }

    /// <summary>Closes the view when the promotion has ended.</summary>
    protected virtual void OnExpired() => _closeCallback?.Invoke();

    /// <summary>Returns the reward, or nothing if the player has interacted with the promotion in an earlier showing.</summary>
    protected string PayOnce(string reward) => _wasInteracted ? "" : reward;

    protected void MarkAsInteracted()
    {
        if (PromotionManager.IsPromotionInteracted(_promotionInteractionParameter))
            return;

        PromotionManager.InteractedPromotions.Add(_promotionInteractionParameter);
        _playerManager.MarkDirty(force: false);
    }

    protected override void OnFrame()
    {
        if (_closingTime == double.MaxValue || _timeManager.CurrentTimeStamp() < _closingTime)
            return;

        _closingTime = double.MaxValue;
        OnExpired();
        _genericModals.ShowOfferOver(_localization);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        _closeCallback = null;
    }
}
