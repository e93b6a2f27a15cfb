/*
 * Fills the daily login modal from data the caller hands over and turns taps into events, leaving
 * payment to the listener. Setup builds the tiles and then runs UpdateState, which can be called
 * again when the day or the claims change. TryClaim, reached from a tile or the button, asks
 * ClaimCurrentDayEvent and on success starts AnimateClaimAsync, which has UpdateViewState choose
 * the button and text anew. While _claim is set it blocks claims, and UpdateState or Hide can
 * cancel the animation through it. Setup must follow OnContextInitialized, which resolves the icon
 * loader.
 */
using System.Numerics;
using Engine.Motion;
using Tilewind.App.Audio;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Core;
using Tilewind.Meta.Wallet;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.GameEvents.DailyLogin;

/// <summary>The calendar's tiles, and one button that collects today's reward and afterwards leads on to play.</summary>
/// <remarks>Taps are ignored while the calendar scrolls by itself and while a claim is animated.</remarks>
public sealed class DailyLoginViewPresenter : ModalsViewPresenter, IDailyLoginViewPresenter
{
    private const string CollectDescriptionKey = "DAILY_LOGIN_DESCRIPTION";
    private const string ComeBackKey = "DAILY_LOGIN_COME_BACK";
    private const string EventEndedKey = "DAILY_LOGIN_EVENT_ENDED";
    private const string KeepPlayingKey = "KEEP_PLAYING";
    private const string CollectKey = "GENERIC_COLLECT";
    private const string DailyLoginItemName = "DailyLoginItem_Day";

    [Authored]
    internal LocalizedTextPro _description = null!;

    [Authored]
    internal ClockCountdownText _countdownText = null!;

    [Authored]
    internal UiButton _infoButton = null!;

    [Authored]
    internal UiButton _playButton = null!;

    [Authored]
    internal LocalizedTextPro _playButtonText = null!;

    [Authored]
    internal DailyLoginItem _itemPrefab = null!;

    [Authored]
    internal CustomVerticalGrid _grid = null!;

    [Authored]
    internal DailyLoginScroller _scroller = null!;

    [Authored]
    internal UiButton _termsButton = null!;

    // The steps of a claim, in seconds: the reward leaves, the tile is ticked, the texts change.
    [Authored]
    internal float _rewardDuration = 0.4f;

    [Authored]
    internal float _claimItemDuration = 0.35f;

    [Authored]
    internal float _textsChangeDuration = 0.3f;

    private readonly List<DailyLoginItem> _items = [];
    private CurrencyIconsLoader _currencyIconsLoader = null!;
    /// <summary>
    /// The initial 0 counts as still waiting, so TryClaim refuses until Setup supplies the real
    /// countdown.
    /// </summary>
    private Func<int> _remainingTimeToClaim = static () => 0;
    private List<int> _claimedDays = [];
    private int _currentDay;
    private bool _waitingDayChange;
    private float _secondsSinceText;
    /// <summary>
    /// Set while a claim is animated. AnimateClaimAsync disposes it; ResetClaimProcess only cancels
    /// it and lets go.
    /// </summary>
    private CancellationTokenSource? _claim;

    public event Action? InfoButtonPressedEvent;

    public event Action? TermsButtonPressedEvent;

    public event Action? PlayButtonPressedEvent;

    public event Func<bool>? ClaimCurrentDayEvent;

    private bool BlockClick => _claim is not null || _scroller.IsScrolling;

    private DailyLoginItem? CurrentItem => _items.Find(item => item.Day == _currentDay);

    /// <summary>
    /// Relies on _items being sorted, so that the last tile holds the highest day. With 7 tiles,
    /// day 8 has ended and day 7 ends once it is claimed; without tiles the calendar counts as
    /// ended.
    /// </summary>
    private bool HasEnded => _items.LastOrDefault()?.Day is not { } lastDay
        || _currentDay < 1
        || _currentDay > lastDay
        || (_currentDay == lastDay && _claimedDays.Contains(lastDay));

    public void Setup(
        IReadOnlyDictionary<int, Dictionary<string, int>> rewardsByDay,
        Func<string?, TimeSpan> timeLeftGetter,
        List<int> claimedDays,
        int currentDay,
        Func<int> remainingTimeToClaim)
    {
        _countdownText.Init(Localization, timeLeftGetter);
        _remainingTimeToClaim = remainingTimeToClaim;
        CreateItems(rewardsByDay);
        UpdateState(claimedDays, currentDay);
        // The index is -1 when the current day has no tile, as with day 0.
        _scroller.Begin(_items.FindIndex(item => item.Day == currentDay));
    }

    public void UpdateState(List<int> claimedDays, int currentDay)
    {
        (_claimedDays, _currentDay) = (claimedDays, currentDay);
        // Cancelling first keeps an older animation from ticking a tile or changing the texts
        // after the new state is set.
        ResetClaimProcess();
        _items.ForEach(item => item.SetState(StateOf(item.Day)));
        if (CurrentItem is { CurrentState: DailyLoginItem.State.Normal } today)
            today.Highlight();

        UpdateViewState();
    }

    public override void Hide()
    {
        _scroller.Stop();
        ResetClaimProcess();
        base.Hide();
    }

    protected override void OnContextInitialized(IContext context)
    {
        _currencyIconsLoader = context.Resolve<CurrencyIconsLoader>();
        _infoButton.ReplaceOnClick(() => RaiseUnlessBlocked(InfoButtonPressedEvent));
        _termsButton.AddOnClick(() => TermsButtonPressedEvent?.Invoke());
    }

    protected override void OnFrame()
    {
        if (!_waitingDayChange || (_secondsSinceText += FrameTime.Delta) < 1)
            return;

        // Keeps the fraction, so that the refreshes don't drift: 1.02 leaves 0.02. A frame of 3.5
        // seconds refreshes the text once, not three times.
        _secondsSinceText %= 1;
        ShowTimeToNextDay();
    }

    /// <summary>
    /// The claimed test comes first, since a past day may have been collected. With current day 3
    /// and only day 1 claimed, day 1 is Claimed, day 2 Missed, and days 3 and 4 Normal. When the
    /// current day is below 1, all unclaimed days are Missed.
    /// </summary>
    private DailyLoginItem.State StateOf(int day) =>
        _claimedDays.Contains(day) ? DailyLoginItem.State.Claimed
        : day < _currentDay || _currentDay < 1 ? DailyLoginItem.State.Missed
        : DailyLoginItem.State.Normal;

    /// <summary>A tile shows the first reward of its day. A day without one gets no tile.</summary>
    private void CreateItems(IReadOnlyDictionary<int, Dictionary<string, int>> rewardsByDay)
    {
        List<int> days = [.. rewardsByDay.Keys];
        days.RemoveAll(day => FirstCurrencyOf(day) is null);
        // HasEnded takes the last tile for the last day, so the order matters beyond the layout.
        days.Sort();
        Util.SetListItemInstancesExactCount(_items, days.Count, _itemPrefab, _grid.Transform);
        for (int i = 0; i < days.Count; i++)
        {
            DailyLoginItem item = _items[i];
            int day = days[i];
            string currency = FirstCurrencyOf(day)!;
            int amount = rewardsByDay[day][currency];
            item.SceneObject.Name = DailyLoginItemName + day;
            item.SceneObject.SetActive(true);
            item.Init(day, _currencyIconsLoader.LoadAndGetCurrencySpriteAsync(currency, logError: true), amount, TryClaim);
        }

        _grid.RefreshLayout();

        string? FirstCurrencyOf(int day) => rewardsByDay[day].Keys.FirstOrDefault(static currency => currency.Length > 0);
    }

    private void UpdateViewState()
    {
        _secondsSinceText = 0;
        // Zero still counts as waiting; only a negative time opens the claim, the same limit that
        // TryClaim checks.
        _waitingDayChange = !HasEnded && _remainingTimeToClaim() >= 0;
        bool canCollect = !HasEnded && !_waitingDayChange;
        _playButtonText.SetTextId(canCollect ? CollectKey : KeepPlayingKey);
        _playButton.ReplaceOnClick(canCollect ? () => TryClaim(CurrentItem) : () => RaiseUnlessBlocked(PlayButtonPressedEvent));
        if (_waitingDayChange)
            ShowTimeToNextDay();
        else
            _description.SetTextId(canCollect ? CollectDescriptionKey : EventEndedKey);
    }

    /// <summary>
    /// The clamp holds the text at zero if the time turns negative before the state is updated.
    /// </summary>
    private void ShowTimeToNextDay() => _description.SetTextId(
        ComeBackKey, [TimeSpan.FromSeconds(Math.Max(0, _remainingTimeToClaim())).ToLocalizedTimeFormat(Localization)]);

    private void RaiseUnlessBlocked(Action? listeners)
    {
        if (!BlockClick)
            listeners?.Invoke();
    }

    private void TryClaim(DailyLoginItem? item)
    {
        // The listener may pay out, so it is asked last, after the other checks have passed. A
        // null item fails the day comparison, and a missing listener yields null, which also ends
        // the attempt.
        if (BlockClick || item?.Day != _currentDay || _remainingTimeToClaim() >= 0 || ClaimCurrentDayEvent?.Invoke() != true)
            return;

        AudioProxy.PlaySound("ClaimOrRevealButtonTap");
        _claim = new CancellationTokenSource();
        AnimateClaimAsync(item, _claim).Forget();
    }

    private async Task AnimateClaimAsync(DailyLoginItem item, CancellationTokenSource claim)
    {
        try
        {
            await Frames.Delay(_rewardDuration, claim.Token);
            item.ClaimItem();
            await Frames.Delay(_claimItemDuration, claim.Token);
            await Tweens.Value(1, 0, _textsChangeDuration / 2, ScaleTexts, this).Ended(claim.Token);
            // The texts have shrunk to zero here, so the player does not see them switch.
            UpdateViewState();
            await Tweens.Value(0, 1, _textsChangeDuration / 2, ScaleTexts, this).Ended(claim.Token);
        }
        catch (Exception failure) when (failure is not OperationCanceledException)
        {
            QzvDebug.LogError(LogCat.General, $"Daily login item claim animation failed: {failure}");
        }
        finally
        {
            // A reset may have cleared the field already and a newer claim may have taken it; that
            // one must stay.
            if (_claim == claim)
                _claim = null;

            claim.Dispose();
        }
    }

    private void ResetClaimProcess()
    {
        _claim?.Cancel();
        _claim = null;
        this.StopTweens();
        // A tween stopped halfway would otherwise leave the texts shrunk.
        ScaleTexts(1);
    }

    private void ScaleTexts(float scale) =>
        _playButtonText.Transform.LocalScale = _description.Transform.LocalScale = new Vector3(scale);
}
