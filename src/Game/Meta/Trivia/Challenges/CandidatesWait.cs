using Engine.Motion;
using Tilewind.Backend.Records.Players;

namespace Tilewind.Meta.Trivia.Challenges;

/// <summary>A modal's wait for the candidates, which ends exactly once: with the list, or without it after two seconds.</summary>
internal sealed class CandidatesWait
{
    private const double CandidatesFetchFailDelay = 2;

    private readonly Tween _timeout;
    private Action<BCPlayerProfileData[]>? _onEnded;

    /// <param name="onEnded">Gets an empty list if the load fails or takes too long. It runs at once if a list is held.</param>
    public CandidatesWait(ChallengeCandidates candidates, Action<BCPlayerProfileData[]> onEnded)
    {
        _onEnded = onEnded;
        _timeout = Tweens.Delay(CandidatesFetchFailDelay, Fail);
        candidates.GetLoadedCandidatesOrLoad(End, Fail);
    }

    public bool IsPending => _onEnded is not null;

    public void Cancel()
    {
        _onEnded = null;
        _timeout.Stop();
    }

    private void Fail() => End([]);

    private void End(BCPlayerProfileData[] candidates)
    {
        Action<BCPlayerProfileData[]>? onEnded = _onEnded;
        Cancel();
        onEnded?.Invoke(candidates);
    }
}
