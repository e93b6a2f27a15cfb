/*
 * Draws a token count as a bar and a label, and counts new tokens up in at most two steps. Setup
 * stores the data and ShowNextStep runs the first step, up to the final count or to a full bar. A
 * full bar invokes OnWildCardProgressFilled; the reward-shown event then empties the bar, and the
 * reward-finished event starts the second step. _tokenAmountDelta carries the uncounted tokens
 * from one step to the next, and Init has to subscribe the widget for the second step to happen.
 */
using Engine.Motion;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Core.Components;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Collection.WildCards;

/// <summary>Shows the tokens towards the next wild card, and counts new ones up.</summary>
/// <remarks>
/// However many wild cards were earned, it fills once, waits for the reward screen, and then counts the remainder.
/// </remarks>
public sealed class WildCardTokenProgressWidget : QzvComponent
{
    [Authored]
    internal UiButton _wildCardTokenButton = null!;

    [Authored]
    internal ProgressBar _wctProgressBar = null!;

    [Authored]
    internal UiText _wctProgressText = null!;

    [Authored]
    internal WildCardItem _wcOnProgressBar = null!;

    private IEventDispatcher? _eventDispatcher;
    private WildCardTokenProgressWidgetData? _data;
    private int _tokenAmountDelta;
    /// <summary>
    /// The number in the label; -1 makes the next ShowLabel write its text.
    /// </summary>
    private int _labelTokens = -1;

    /// <summary>
    /// At least 1, because it is used as a divisor and a modulus.
    /// </summary>
    private static int Full => Math.Max(1, CollectionManager.TokensPerWildCard);

    public void Init(IContext context)
    {
        _eventDispatcher = context.Resolve<IEventDispatcher>();
        // Removes earlier subscriptions, so that a repeated Init does not run each handler twice.
        _eventDispatcher.Unsubscribe(this);
        _eventDispatcher.AddListener<WildCardRewardShownEvent>(OnRewardShown);
        _eventDispatcher.AddListener<WildCardRewardAnimationFinishedEvent>(OnRewardFinished);
    }

    public void Setup(WildCardTokenProgressWidgetData data)
    {
        _data = data;
        if (data.OnWildCardTokenClicked is { } onClicked)
            _wildCardTokenButton.ReplaceOnClick(onClicked);

        _tokenAmountDelta = data.WctAmountDelta;
        ShowNextStep(data);
    }

    /// <summary>Drops the data, so that a bar that fills while its modal closes invokes no callback.</summary>
    public void Stop() => _data = null;

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        _eventDispatcher?.Unsubscribe(this);
    }

    private void ShowNextStep(WildCardTokenProgressWidgetData data)
    {
        // With Full = 10, an amount of 23 and a delta of 15, the bar starts at 8, runs 2 up to
        // full and keeps 13 % 10 = 3. The second step starts at (23 - 3) % 10 = 0 and ends at 3.
        // The modulo skips the further full bars.
        int shown = (data.WctAmount - _tokenAmountDelta) % Full;
        int step = Math.Min(_tokenAmountDelta, Full - shown);
        _tokenAmountDelta = (_tokenAmountDelta - step) % Full;
        ShowAtOnce(shown);
        if (step <= 0)
            return;

        float target = (float)(shown + step) / Full;
        _wctProgressBar.AnimateProgressTo(target, data.WctProgressAnimationDurationSeconds, Ease.OutSine, OnCompleted, OnUpdated);

        void OnUpdated(float fill) => ShowLabel((int)(Full * fill));

        void OnCompleted(float fill)
        {
            // The cast in OnUpdated cuts off fractions, so the exact number is written once more
            // at the end.
            ShowLabel(shown + step);
            // Reads the field and not the captured parameter, so that Stop also takes effect on a
            // run already under way.
            if (shown + step >= Full)
                _data?.OnWildCardProgressFilled?.Invoke(_wcOnProgressBar);
        }
    }

    private void ShowAtOnce(int tokens)
    {
        _labelTokens = -1;
        ShowLabel(tokens);
        _wctProgressBar.SetProgress((float)tokens / Full);
    }

    private void ShowLabel(int tokens)
    {
        if (tokens != _labelTokens)
            _wctProgressText.Text = $"{_labelTokens = tokens}/{Full}";
    }

    private void OnRewardShown(WildCardRewardShownEvent message) => ShowAtOnce(0);

    private void OnRewardFinished(WildCardRewardAnimationFinishedEvent message)
    {
        // Without a remainder, the bar stays at the 0 that OnRewardShown drew.
        if (_tokenAmountDelta > 0 && _data is { } data)
            ShowNextStep(data);
    }
}
