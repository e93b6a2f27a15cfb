/*
 * Shows one day's number, reward and state, and passes clicks to its owner. Init fills in the
 * content but leaves the state alone, so SetState must follow, and then Highlight for the day that
 * can be collected. ClaimItem later moves the tile to the claimed state and plays its animation.
 */
using System.Globalization;
using Engine.Clips;
using Tilewind.Core.Components;
using Tilewind.Meta.GameEvents.Collecting;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.GameEvents.DailyLogin;

/// <summary>The tile of one day in the login calendar.</summary>
public sealed class DailyLoginItem : QzvComponent
{
    internal const string ClaimTrigger = "Claim";

    /// <summary>
    /// The opacity of the reward on claimed and missed days.
    /// </summary>
    private const float PastAlpha = 0.45f;

    [Authored]
    internal UiButton _button = null!;

    [Authored]
    internal LocalizedTextPro _title = null!;

    [Authored]
    internal UiImage _rewardIcon = null!;

    [Authored]
    internal UiText _rewardAmount = null!;

    [Authored]
    internal UiGroup _reward = null!;

    [Authored]
    internal Animator _animator = null!;

    [Authored]
    internal SceneObject _highlight = null!;

    [Authored]
    internal SceneObject _claimedMark = null!;

    [Authored]
    internal SceneObject _missedMark = null!;

    public enum State
    {
        Normal = 0,
        Claimed = 1,
        Missed = 2,
    }

    public int Day { get; private set; }

    public State CurrentState { get; private set; }

    /// <summary>
    /// Can be called again for another day, as it replaces the content and the click handler.
    /// </summary>
    public void Init(int day, Task<Sprite?> icon, int amount, Action<DailyLoginItem> onClick)
    {
        Day = day;
        _title.FormatSetArgs(day);
        _rewardAmount.Text = amount.ToString(CultureInfo.InvariantCulture);
        _rewardIcon.Show(null);
        // The condition compares the tile's present day with the one given here, so it turns false
        // for a late icon once the tile has another day.
        _rewardIcon.ShowAsync(icon, () => Day == day).Forget();
        _button.ReplaceOnClick(() => onClick(this));
    }

    public void SetState(State state)
    {
        CurrentState = state;
        // Each state starts without click or highlight, so calling this after Highlight undoes it.
        _button.Interactable = false;
        _highlight.SetActive(false);
        _claimedMark.SetActive(state == State.Claimed);
        _missedMark.SetActive(state == State.Missed);
        _reward.Alpha = state == State.Normal ? 1 : PastAlpha;
    }

    /// <summary>Marks the tile as the one that can be collected.</summary>
    public void Highlight()
    {
        _button.Interactable = true;
        _highlight.SetActive(true);
    }

    public void ClaimItem()
    {
        SetState(State.Claimed);
        _animator.SetTrigger(ClaimTrigger);
    }
}
