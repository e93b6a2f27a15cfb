/*
 * Plays a list of tweens on one time line. Insert takes a part out of the runner, keeps the list
 * sorted by start and stretches Duration, which Then uses as the next start. When the chain runs,
 * Show and ShowEnd turn the time in a loop into a time for each part, backwards in the odd loops
 * of a back-and-forth chain.
 */
namespace Engine.Motion;

/// <summary>Tweens one after the other and side by side, run as one.</summary>
public sealed class TweenChain : Tween
{
    private readonly List<(double Start, Tween Part)> _parts = [];
    private double _lastStart;

    /// <summary>Runs the part after everything added so far.</summary>
    public TweenChain Then(Tween part) => Insert(Duration, part);

    /// <summary>Runs the part beside the one added last.</summary>
    public TweenChain With(Tween part) => Insert(_lastStart, part);

    public TweenChain ThenCall(Action call) => Then(Tweens.Delay(0, call));

    public TweenChain ThenWait(double seconds) => Then(Tweens.Delay(seconds, null));

    /// <summary>Runs the part from that time on, counted from the start of the chain.</summary>
    public TweenChain Insert(double start, Tween part)
    {
        if (double.IsInfinity(part.FullDuration))
            throw new ArgumentException("A part of a chain must end: repeat the chain instead", nameof(part));

        // Left in the runner's list, the part would be moved twice a frame, by the runner and by
        // the chain.
        TweenRunner.Current.Release(part);
        int place = _parts.FindIndex(other => other.Start > start);
        _parts.Insert(place < 0 ? _parts.Count : place, (start, part));
        _lastStart = start;
        Duration = Math.Max(Duration, start + part.FullDuration);
        return this;
    }

    private protected override void ReadStart()
    {
    }

    private protected override void Show(int loop, float seconds)
    {
        if (LoopKind == LoopKind.BackAndForth && loop % 2 == 1)
            ShowBackwards(Duration - seconds);
        else
            MovePartsTo(seconds);
    }

    private protected override void ShowEnd(int loop)
    {
        // Infinity lies past any start, so parts that still play are moved to their full duration.
        if (LoopKind == LoopKind.BackAndForth && loop % 2 == 1)
            ShowBackwards(0);
        else
            MovePartsTo(double.PositiveInfinity);
    }

    private protected override void RewindParts()
    {
        foreach ((_, Tween part) in _parts)
            part.Rewind();
    }

    private void MovePartsTo(double time)
    {
        for (int i = 0; i < _parts.Count && Playing; i++)
        {
            (double start, Tween part) = _parts[i];
            if (start > time || !part.Playing)
                continue;

            // A part of 1 s that starts at 2 gets 0.4 at time 2.4 and 1 at time 5.
            part.MoveTo(Math.Min(time - start, part.FullDuration));
        }
    }

    private void ShowBackwards(double time)
    {
        // Goes from last to first, so where two parts write the same value the earlier one has the
        // last word.
        for (int i = _parts.Count - 1; i >= 0; i--)
            _parts[i].Part.ShowAt(time - _parts[i].Start);
    }
}
