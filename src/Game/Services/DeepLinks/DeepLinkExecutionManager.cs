using System.Collections;
using Tilewind.App.Contexts;
using Tilewind.App.Languages;
using Tilewind.Core.Connectivity;
using Tilewind.Player;
using Tilewind.Services.DeepLinks.Gifts;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Modals;

namespace Tilewind.Services.DeepLinks;

/// <summary>Holds the visible effects of links, and the gifts that an operator has granted, until a map can show them.</summary>
/// <remarks>It holds at most one effect of each kind; a new one replaces the old.</remarks>
public sealed class DeepLinkExecutionManager : IContextInitializable, IContextReleasable
{
    /// <summary>How long the waiting modal stays, in seconds of real time.</summary>
    private const double TimeOutLimit = 5;

    private const string GiftTag = "Gift";
    private const string AdminGiftTag = "AdminGift";
    private const string NameMark = "<name>";

    private static readonly GiftAnalyticsData s_linkAnalytics = new("social", "gifts", "deeplink");
    private static readonly GiftAnalyticsData s_adminAnalytics = new("admin_gift", "", "");

    private IAccountManager _accountManager = null!;
    private IPlayerManager _playerManager = null!;
    private ILocalizationManager _localizationManager = null!;
    private IModalsBuilder _modalsBuilder = null!;
    private GenericModalFactory _genericModalFactory = null!;
    private GiftAwarder _giftAwarder = null!;

    private AdminGifts? _adminGiftsPendingToApply;
    private DeepLinkGiftData? _deeplinkGiftData;
    private Action? _buddyGiftCardDelegate;
    private Action? _modalDeeplinkDelegate;
    private DeepLinkStatus _deepLinkStatus;

    /// <summary>Raised when an effect is scheduled or the status changes. The map then closes its modals and executes.</summary>
    public event Action? DeeplinkQueueUpdated;

    /// <summary>Whether the effect of a link waits for <see cref="Execute"/>.</summary>
    public bool HasScheduledEffect =>
        _deeplinkGiftData is not null || _buddyGiftCardDelegate is not null || _modalDeeplinkDelegate is not null;

    public void InitializeByContext(IContext context)
    {
        _accountManager = context.Resolve<IAccountManager>();
        _playerManager = context.Resolve<IPlayerManager>();
    }

    public void Init(IContext appContext)
    {
        _localizationManager = appContext.Resolve<ILocalizationManager>();
        _modalsBuilder = appContext.Resolve<IModalsBuilder>();
        _genericModalFactory = appContext.Resolve<GenericModalFactory>();
        _giftAwarder = new GiftAwarder(appContext);
    }

    public void ReleaseByContext(IContext context) => DeeplinkQueueUpdated = null;

    public void Restart() => _buddyGiftCardDelegate = _modalDeeplinkDelegate = null;

    public void SetDeeplinkStatus(DeepLinkStatus status)
    {
        if (_deepLinkStatus == status)
            return;

        _deepLinkStatus = status;
        DeeplinkQueueUpdated?.Invoke();
    }

    public void ScheduleAwardDeeplink(Dictionary<string, int> gifts, GiftModalOptions options)
    {
        _deeplinkGiftData = new DeepLinkGiftData(gifts, options with { ShowMode = ShowMode.Delayed });
        DeeplinkQueueUpdated?.Invoke();
    }

    public void ScheduleBuddyGiftDeeplink(Action showCard)
    {
        _buddyGiftCardDelegate = showCard;
        DeeplinkQueueUpdated?.Invoke();
    }

    public void ScheduleModalDeeplink(Action openModal)
    {
        _modalDeeplinkDelegate = openModal;
        DeeplinkQueueUpdated?.Invoke();
    }

    /// <summary>
    /// Takes the running totals that an operator has granted. The next run of a map's flow pays their increase.
    /// </summary>
    /// <remarks>In the texts, "&lt;name&gt;" stands for the player's name.</remarks>
    public void SetAdminGifts(IReadOnlyDictionary<string, int>? totals, string? title, string? message, string? rewardTitle)
    {
        if (totals is not null && GetUnpaid(totals).Count > 0)
            _adminGiftsPendingToApply = new AdminGifts(title, message, rewardTitle, totals);
    }

    /// <summary>Removes the scores and trophies that no running event would take.</summary>
    public void FilterGifts(Dictionary<string, int> gifts) => _giftAwarder.Filter(gifts);

    /// <summary>Shows one effect, or waits a while for a gift link that is being validated.</summary>
    /// <param name="breakCallback">Called when an effect was shown.</param>
    public IEnumerator Execute(Action? breakCallback)
    {
        if (TryAwardScheduledGift() || TryRun(ref _buddyGiftCardDelegate) || TryAwardAdminGifts()
            || TryRun(ref _modalDeeplinkDelegate))
        {
            breakCallback?.Invoke();
            yield break;
        }

        if (_deepLinkStatus != DeepLinkStatus.Loading)
            yield break;

        yield return WaitForValidation();
        if (_deepLinkStatus != DeepLinkStatus.Loading)
        {
            yield return Execute(breakCallback);
        }
        else if (!ConnectivityStatusManager.ConnectivityReachable)
        {
            _genericModalFactory.ShowNoConnectionModal(
                title: _localizationManager.getLocalizedText("DEEPLINK_NO_CONNECTION_ERROR_TITLE"),
                description: _localizationManager.getLocalizedText("DEEPLINK_NO_CONNECTION_ERROR_DESC"));
        }
    }

    private static bool TryRun(ref Action? scheduled)
    {
        Action? step = scheduled;
        scheduled = null;
        step?.Invoke();
        return step is not null;
    }

    private IEnumerator WaitForValidation()
    {
        var modal = _modalsBuilder.CreateModalView<DeepLinkValidationModalController>(ModalsType.DeepLinkValidation)!;
        modal.ShowModal(ShowMode.Delayed);
        double end = FrameTime.UnscaledNow + TimeOutLimit;
        while (_deepLinkStatus == DeepLinkStatus.Loading && FrameTime.UnscaledNow < end)
            yield return null;

        modal.Hide();
    }

    private bool TryAwardScheduledGift()
    {
        if (_deeplinkGiftData is not { } gift)
            return false;

        _deeplinkGiftData = null;
        _giftAwarder.Award(gift.Gifts, gift.ModalOptions, GiftTag, s_linkAnalytics);
        return true;
    }

    private bool TryAwardAdminGifts()
    {
        if (_adminGiftsPendingToApply is not { } pending || GetUnpaid(pending.Rewards) is not { Count: > 0 } unpaid)
            return false;

        _adminGiftsPendingToApply = null;
        var options = new GiftModalOptions
        {
            Title = WithName(pending.RewardTitle),
            GiftTitle = WithName(pending.Title) ?? LocalizeWithName(LocalizationManagerHelper.DefaultGiftTitleKey),
            Message = WithName(pending.Message) ?? LocalizeWithName(LocalizationManagerHelper.DefaultGiftMessageKey),
            ShowMode = ShowMode.Delayed,
            Rewarded = () => RecordAsPaid(pending.Rewards),
        };
        _giftAwarder.Award(unpaid, options, AdminGiftTag, s_adminAnalytics);
        return true;
    }

    private Dictionary<string, int> GetUnpaid(IReadOnlyDictionary<string, int> totals)
    {
        Dictionary<string, int> paid = _playerManager.Player?.AdminGifts ?? [];
        return totals
            .Where(total => total.Value > paid.GetValueOrDefault(total.Key))
            .ToDictionary(static total => total.Key, total => total.Value - paid.GetValueOrDefault(total.Key));
    }

    private void RecordAsPaid(IReadOnlyDictionary<string, int> totals)
    {
        foreach ((string uid, int total) in totals)
            _playerManager.Player!.AdminGifts[uid] = total;

        _playerManager.MarkDirty(force: true);
    }

    /// <summary>Returns null for an empty text.</summary>
    private string? WithName(string? text)
    {
        if (string.IsNullOrEmpty(text))
            return null;

        string? name = _accountManager.Profile.DisplayName;
        return string.IsNullOrEmpty(name) ? text : text.Replace(NameMark, name, StringComparison.OrdinalIgnoreCase);
    }

    private string LocalizeWithName(string textId) =>
        _localizationManager.getLocalizedTextWithArgs(textId, _accountManager.Profile.DisplayName ?? "");

    /// <param name="Rewards">The total that was ever granted, for each reward uid.</param>
    private sealed record AdminGifts(
        string? Title, string? Message, string? RewardTitle, IReadOnlyDictionary<string, int> Rewards);
}
