using Engine.Clips;

namespace Tilewind.Match3.Render.Renderers;

/// <summary>Helpers for playing clips on figures that may be missing.</summary>
internal static class FigureClips
{
    private const float LatestIdleSeconds = 3;

    /// <summary>Loops a clip and restarts it at a random time, so that figures side by side don't move in step.</summary>
    public static void Idle(this SkeletonView? figure, string clip, float latestSeconds = LatestIdleSeconds)
    {
        figure?.Play(clip, loops: true);
        figure.IdleOutOfStep(clip, latestSeconds);
    }

    /// <summary>Lets the idle clip that plays last begin again at a random time.</summary>
    public static void IdleOutOfStep(this SkeletonView? figure, string clip, float latestSeconds = LatestIdleSeconds) =>
        figure?.Queue(clip, loops: true, ShowRandom.Between(0, latestSeconds));

    public static void PlayThenIdle(this SkeletonView? figure, string clip, string idle)
    {
        figure?.Play(clip);
        if (idle.Length > 0)
            figure?.Queue(idle, loops: true);
    }

    /// <summary>Calls back when the clip ends or is cut off; at once when nothing can play.</summary>
    public static void PlayToEnd(this SkeletonView? figure, string clip, Action onDone)
    {
        if (figure?.Play(clip) is not { } run || !figure.ActiveAndEnabled)
        {
            onDone();
            return;
        }

        bool isOver = false;
        run.Completed = run.Ended = _ =>
        {
            if (isOver)
                return;

            isOver = true;
            onDone();
        };
    }
}
