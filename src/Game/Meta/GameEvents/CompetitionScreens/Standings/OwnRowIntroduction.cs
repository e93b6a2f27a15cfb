using System.Collections;
using Tilewind.App.Audio;
using Tilewind.Core.Components;
using Tilewind.Core.Extensions;
using Tilewind.Core.Routines;
using Tilewind.Ui.Lists;

namespace Tilewind.Meta.GameEvents.CompetitionScreens.Standings;

/// <summary>Introduces the player's row of the list on its object: the row climbs from its old place, or else throbs.</summary>
/// <remarks>
/// It serves any <see cref="LoopScroll"/> whose own row is a <see cref="ClimbingRowView"/>. The owner calls
/// <see cref="Conceal"/>, fills the list with the own entry at its old place (<see cref="MoveBefore{T}"/>), and runs
/// <see cref="Play"/> on a routine executor that outlives the list's being hidden.
/// </remarks>
public sealed class OwnRowIntroduction : QzvComponent
{
    private const float SettleSeconds = 0.1f;

    [Authored]
    internal float _throbScale = 1.02f;

    /// <summary>Seconds for one pulse.</summary>
    [Authored]
    internal float _throbDuration = 0.5f;

    [Authored]
    internal int _throbLoops = 3;

    /// <summary>A move of up to this many units takes the shortest time.</summary>
    [Authored]
    internal float _minMoveDistance = 115;

    /// <summary>A move of this many units or more takes the longest time.</summary>
    [Authored]
    internal float _maxMoveDistance = 1300;

    /// <summary>In seconds.</summary>
    [Authored]
    internal float _minMoveDuration = 0.5f;

    /// <summary>In seconds.</summary>
    [Authored]
    internal float _maxMoveDuration = 6;

    [Authored]
    internal bool _focusOnCurrentPlayer = true;

    /// <summary>Shown from <see cref="Conceal"/> until the list appears.</summary>
    [Authored]
    internal SceneObject? _loadingIndicator;

    private LoopScroll List => SceneObject.Get<LoopScroll>()!;

    /// <summary>Moves an item before the one at the target, or to the end, and returns the index where it lands.</summary>
    public static int MoveBefore<T>(List<T> items, int index, int target)
    {
        T item = items[index];
        items.RemoveAt(index);
        int landing = Math.Min(target > index ? target - 1 : target, items.Count);
        items.Insert(landing, item);
        return landing;
    }

    /// <summary>Hides the list while it is being filled.</summary>
    public void Conceal(bool showsLoading)
    {
        SceneObject.Get<LoopScrollAnimaionController>()!.StopAllAnimations();
        SceneObject.GetOrAdd<UiGroup>().Alpha = 0;
        _loadingIndicator.SetActiveSafe(showsLoading);
    }

    /// <summary>Waits until the list is on screen, reveals it at the player's row, and plays the row's introduction.</summary>
    /// <param name="climb">The row's way; null only reveals the list.</param>
    /// <param name="isAnimated">False shows the row without a count or a throb.</param>
    /// <param name="onDone">Runs when the row is in its place.</param>
    public IEnumerator Play(OwnRowClimb? climb, bool isAnimated, Action? onDone)
    {
        do
        {
            yield return null;
        }
        while (this.IsAlive() && !SceneObject.ActiveInHierarchy);

        if (this.IsAlive() && climb is { } focused && _focusOnCurrentPlayer)
            List.SetContentNormalizedPosition(List.CalcNormalizedItemPosition(focused.FromIndex));

        yield return WaitCache.Seconds(SettleSeconds);
        if (!this.IsAlive())
            yield break;

        _loadingIndicator.SetActiveSafe(false);
        SceneObject.GetOrAdd<UiGroup>().Alpha = 1;
        if (climb is { } way && way.FromIndex != way.ToIndex)
        {
            Move(way, onDone);
            yield break;
        }

        if (isAnimated && climb is { } stay && RowAt(stay.ToIndex) is { } row)
        {
            CountScore(row, stay.FromScore, _throbDuration);
            row.Throb(_throbScale, _throbDuration, _throbLoops);
        }

        onDone?.Invoke();
    }

    /// <summary>Returns the seconds that a row takes from one index to another.</summary>
    public float CalculateSmoothMoveDuration(int from, int to)
    {
        float distance = MathF.Abs(
            List.GetListItemContentTargetAnchoredPosition(from).Y - List.GetListItemContentTargetAnchoredPosition(to).Y);
        float share = Math.Clamp((distance - _minMoveDistance) / (_maxMoveDistance - _minMoveDistance), 0, 1);
        return float.Lerp(_minMoveDuration, _maxMoveDuration, share);
    }

    private static void CountScore(ClimbingRowView row, int fromScore, float seconds)
    {
        int score = row.Score;
        row.Score = Math.Max(0, fromScore);
        row.IncrementScoreTo(score, seconds);
    }

    private ClimbingRowView? RowAt(int index) => List.listInstances.ElementAtOrDefault(index)?.listItem as ClimbingRowView;

    private void Move(OwnRowClimb climb, Action? onDone)
    {
        var animator = SceneObject.Get<LoopScrollAnimaionController>()!;
        float seconds = CalculateSmoothMoveDuration(climb.FromIndex, climb.ToIndex);
        animator.Settings.animatedMoveFarSmoothDuration = seconds;
        animator.AnimatedMoveItemHighlightedWithAutofocus(climb.FromIndex, climb.ToIndex, Lift, Settle, onDone: onDone);

        void Lift(ILoopScrollListItem item)
        {
            AudioProxy.PlaySound("GameEventProgressBar");
            if (item is not ClimbingRowView row)
                return;

            CountScore(row, climb.FromScore, seconds);
            int rank = row.Rank;
            row.Rank = climb.FromRank;
            row.DecrementRankTo(rank, seconds);
            row.FollowMove(animator.Settings.animatedMoveFarSmoothEasingType, animator.Settings.animatedScaleUpDuration);
        }

        static void Settle(ILoopScrollListItem item)
        {
            (item as ClimbingRowView)?.SetPlayRankProgressFx(true);
            AudioProxy.PlaySound("QuestHud_Settle");
            AudioProxy.PlaySound("GenericBurst");
        }
    }
}
