using Tilewind.Formats.Messages.Save;
using Tilewind.Formats.Messages.Save.Events;

namespace Tilewind.Meta.DiscoBalls;

/// <summary>Wins in a row that lead to the super disco ball.</summary>
public sealed class SdbStateProxy(PBPlayer player)
{
    private readonly PBPlayer _player = player;

    public int CurrentWinCount => State.CurrentWinCount;

    public bool IntroductionAlreadyShown => State.IntroductionAlreadyShown;

    public int LastShownScore => State.LastShownScore;

    /// <summary>Whether the streak is complete.</summary>
    public bool SdbEnabled => State.SdbEnabled;

    private SdbState State => _player.SdbState ??= new SdbState();

    public void ResetState()
    {
        State.CurrentWinCount = 0;
        State.SdbEnabled = false;
    }

    /// <summary>Sets the count to one more than before the level. Returns true if this win completed the streak.</summary>
    public bool IncreaseCurrentWinCount(int cachedCount, int max)
    {
        int count = cachedCount + 1;
        State.SdbEnabled |= count >= max;
        State.CurrentWinCount = Math.Min(count, max);
        return count == max;
    }

    public void SetLastShownScore(int value) => State.LastShownScore = value;

    public void UpdateLastShownScore() => State.LastShownScore = State.CurrentWinCount;

    /// <summary>Marks the intro as shown. Returns false if it was marked already.</summary>
    public bool TryMarkIntroShown()
    {
        bool isFirst = !State.IntroductionAlreadyShown;
        State.IntroductionAlreadyShown = true;
        return isFirst;
    }

    /// <summary>Adjusts the state to a changed streak length. Returns true if it had to change.</summary>
    public bool ValidateState(int max)
    {
        bool isFull = State.CurrentWinCount == max;
        if (State.CurrentWinCount <= max && State.SdbEnabled == isFull && State.LastShownScore <= max)
            return false;

        State.CurrentWinCount = State.SdbEnabled ? max : Math.Min(State.CurrentWinCount, max);
        State.LastShownScore = State.CurrentWinCount;
        State.SdbEnabled = State.CurrentWinCount == max;
        return true;
    }
}
