using Tilewind.Backend.BrainCloud;
using Tilewind.Backend.Records.Players;
using Tilewind.Core.Connectivity;

namespace Tilewind.Meta.Trivia.Challenges;

/// <summary>Fetches the players who can be challenged ahead of need, and keeps the list.</summary>
public sealed class ChallengeCandidates(BrainCloudManager backend)
{
    /// <summary>The seconds for which a fetched list stays fresh.</summary>
    private const float UpToDateCandidatesResponseTime = 30;

    private BCPlayerProfileData[]? _candidates;
    private double _lastCandidatesResponseTime;
    private bool _candidatesLoadingInProgress;
    private Action<BCPlayerProfileData[]>? _candidatesLoadedSuccessCallback;
    private Action? _candidatesLoadedFailedCallback;

    /// <summary>Delivers the held list at once and returns true, or else loads one for the callbacks given last.</summary>
    public bool GetLoadedCandidatesOrLoad(Action<BCPlayerProfileData[]> success, Action failure)
    {
        (_candidatesLoadedSuccessCallback, _candidatesLoadedFailedCallback) = (null, null);
        if (_candidates is not null)
        {
            success(_candidates);
            return true;
        }

        (_candidatesLoadedSuccessCallback, _candidatesLoadedFailedCallback) = (success, failure);
        TryLoadCandidates();
        return false;
    }

    /// <summary>Fetches a list in the background, unless a fresh one is held or the player has not signed in yet.</summary>
    public void Refresh()
    {
        bool isFresh =
            _candidates is not null && FrameTime.UnscaledNow - _lastCandidatesResponseTime < UpToDateCandidatesResponseTime;
        if (!isFresh && backend.IsAuthenticated)
            TryLoadCandidates();
    }

    public void Forget() => (_candidates, _candidatesLoadingInProgress) = (null, false);

    private void TryLoadCandidates()
    {
        if (_candidatesLoadingInProgress)
            return;

        if (!ConnectivityStatusManager.ConnectivityReachable)
        {
            EndLoad(null);
            return;
        }

        _candidatesLoadingInProgress = true;
        backend.ListCandidates(reply => EndLoad(reply.Response?.Data?.Candidates ?? []), () => EndLoad(null));
    }

    /// <summary>The callbacks run once, so that a later fetch in the background reaches no modal that has closed.</summary>
    private void EndLoad(BCPlayerProfileData[]? candidates)
    {
        (Action<BCPlayerProfileData[]>? success, Action? failure) =
            (_candidatesLoadedSuccessCallback, _candidatesLoadedFailedCallback);
        (_candidatesLoadedSuccessCallback, _candidatesLoadedFailedCallback) = (null, null);
        _candidatesLoadingInProgress = false;
        if (candidates is null)
        {
            failure?.Invoke();
            return;
        }

        (_candidates, _lastCandidatesResponseTime) = (candidates, FrameTime.UnscaledNow);
        success?.Invoke(candidates);
    }
}
