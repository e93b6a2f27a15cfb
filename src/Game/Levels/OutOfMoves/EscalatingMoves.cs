/*
 * Shows a number of moves on a badge and plays one of two animations with it. Both public play
 * methods end in Play, which writes the number and sets the animator's trigger. AnimationEnded is
 * tied to both triggers by its attributes and passes the signal on to the subscribers of the
 * event.
 */
using System.Globalization;
using Engine.Clips;
using Tilewind.Core.Components;

namespace Tilewind.Levels.OutOfMoves;

/// <summary>A badge that shows the moves that the offer has gained through repeated attempts.</summary>
public sealed class EscalatingMoves : QzvComponent
{
    /// <summary>
    /// Both constants serve as animator triggers, as arguments of the attributes on AnimationEnded
    /// and as clip names in EscalatingMovesBadge, so these uses have to stay equal.
    /// </summary>
    internal const string MovesPlusBoostersTrigger = "PlayMovesPlusBoosters";
    internal const string JustMovesTrigger = "PlayJustMoves";

    [Authored]
    internal UiText _movesCount = null!;

    [Authored]
    internal Animator _animator = null!;

    [Authored]
    internal UiImage[] _badgeItemsImages = [];

    [Authored]
    internal UiText[] _badgeItemsTexts = [];

    public event Action? EscalatingMovesAnimationEnded;

    public void PlayMovesPlusBoosters(int movesCount) => Play(movesCount, MovesPlusBoostersTrigger);

    public void PlayJustMoves(int movesCount) => Play(movesCount, JustMovesTrigger);

    public void EnableBadge() => SetBadgeEnabled(true);

    public void DisableBadge() => SetBadgeEnabled(false);

    [AnimationTriggered(MovesPlusBoostersTrigger)]
    [AnimationTriggered(JustMovesTrigger)]
    public void AnimationEnded() => EscalatingMovesAnimationEnded?.Invoke();

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        // Drops the subscribers, so a destroyed badge neither calls them nor keeps them in memory.
        EscalatingMovesAnimationEnded = null;
    }

    private void Play(int movesCount, string trigger)
    {
        // The text changes before the trigger is set, so the animation doesn't start with the
        // previous number.
        _movesCount.Text = movesCount.ToString(CultureInfo.InvariantCulture);
        _animator.SetTrigger(trigger);
    }

    private void SetBadgeEnabled(bool isEnabled)
    {
        foreach (UiImage image in _badgeItemsImages)
            image.Enabled = isEnabled;

        foreach (UiText text in _badgeItemsTexts)
            text.Enabled = isEnabled;
    }
}
