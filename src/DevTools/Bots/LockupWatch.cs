using Tilewind.DevTools.Journeys;
using Tilewind.Ui.Modals;

namespace Tilewind.DevTools.Bots;

/// <summary>
/// Reports what a player would call frozen: a game that takes no tap for longer than any show lasts, or that waits for the answer
/// to a modal that can't be seen.
/// </summary>
internal sealed class LockupWatch(BotFindings findings) : IJourneyWatcher
{
    private const double LongestShowSeconds = 25;
    private const double LongestUnseenSeconds = 4;
    private const int FramesBetweenChecks = 30;

    private (double Since, bool IsReported) _deaf;
    private (double Since, bool IsReported) _unseen;
    private long _nextCheck;

    private static bool IsDeaf => !BotHand.CanMove && BotHand.FindTargets().Count == 0;

    private static bool IsTopModalUnseen =>
        Sight.Find<ModalsManager>()?.CurrentActiveModal is { } modal && modal.GetView?.IsVisible() != true;

    public void Watch(Journey journey)
    {
        if (journey.Stage.Loop.Frame is var frame && frame < _nextCheck && _nextCheck - frame <= FramesBetweenChecks)
            return;

        _nextCheck = frame + FramesBetweenChecks;
        Check(journey, ref _deaf, IsDeaf, LongestShowSeconds, "Nothing took a tap");
        Check(journey, ref _unseen, IsTopModalUnseen, LongestUnseenSeconds, "The top modal could not be seen");
    }

    public void KeepPicture(Journey journey, string name)
    {
    }

    /// <summary>Reports a state once if it lasts too long. The time begins anew with each start of the game.</summary>
    private void Check(Journey journey, ref (double Since, bool IsReported) state, bool holds, double longest, string fault)
    {
        double now = FrameTime.UnscaledNow;
        if (!holds || now < state.Since)
        {
            state = (now, IsReported: false);
        }
        else if (!state.IsReported && now - state.Since > longest)
        {
            state.IsReported = true;
            findings.Report(journey.Fail($"{fault} for {longest} s").Message);
        }
    }
}
