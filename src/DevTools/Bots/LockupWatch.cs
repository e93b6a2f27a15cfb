using Tilewind.DevTools.Journeys;

namespace Tilewind.DevTools.Bots;

/// <summary>Reports a game that takes no tap for longer than any show lasts, which a player would call frozen.</summary>
internal sealed class LockupWatch(BotFindings findings) : IJourneyWatcher
{
    private const double LongestShowSeconds = 25;
    private const int FramesBetweenChecks = 30;

    private double _answeredAt;
    private long _nextCheck;
    private bool _isReported;

    public void Watch(Journey journey)
    {
        if (journey.Stage.Loop.Frame is var frame && frame < _nextCheck && _nextCheck - frame <= FramesBetweenChecks)
            return;

        _nextCheck = frame + FramesBetweenChecks;
        if (BotHand.CanMove || BotHand.FindTargets().Count > 0 || FrameTime.UnscaledNow < _answeredAt)
        {
            _answeredAt = FrameTime.UnscaledNow;
            _isReported = false;
        }
        else if (!_isReported && FrameTime.UnscaledNow - _answeredAt > LongestShowSeconds)
        {
            _isReported = true;
            findings.Report(journey.Fail($"Nothing took a tap for {LongestShowSeconds} s").Message);
        }
    }

    public void KeepPicture(Journey journey, string name)
    {
    }
}
