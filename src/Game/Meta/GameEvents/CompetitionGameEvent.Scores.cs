namespace Tilewind.Meta.GameEvents;

public abstract partial class CompetitionGameEvent
{
    /// <summary>What leaving a level costs.</summary>
    public abstract int ScoreThatWouldBeLost { get; }

    /// <summary>Sets aside what is at stake while a level is played.</summary>
    public abstract void CachePenalizablePart();

    public abstract void RestorePenalizablePart();

    /// <summary>True when a lost level has ended the run.</summary>
    public abstract bool TryResetScore();

    /// <summary>Sends the score to the league.</summary>
    public abstract void SubmitCurrentScore();

    /// <summary>From now on the player knows the event.</summary>
    public abstract void MarkIntroDone();
}
