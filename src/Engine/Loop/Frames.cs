namespace Engine.Loop;

/// <summary>
/// Awaitable waits. All resume on the main thread, never in the frame that began them, and end as cancelled with their scene.
/// </summary>
public static class Frames
{
    private const double Slack = 1e-5;
    private static readonly CancellationTokenSource s_never = new();

    /// <summary>A token that is never cancelled, for waits that must survive a scene change.</summary>
    public static CancellationToken BeyondScene => s_never.Token;

    public static Task Next(CancellationToken cancel = default) => Skip(1, cancel);

    /// <summary>Lets that many frames pass.</summary>
    public static Task Skip(int frames, CancellationToken cancel = default)
    {
        GameLoop loop = GameLoop.Current;
        int end = loop.Frame + frames;
        return loop.Await(() => loop.Frame >= end, cancel);
    }

    public static Task Until(Func<bool> condition, CancellationToken cancel = default) =>
        GameLoop.Current.Await(condition, cancel);

    public static Task Delay(double seconds, CancellationToken cancel = default, bool unscaled = false)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(seconds);
        GameLoop loop = GameLoop.Current;
        if (unscaled)
        {
            double realEnd = loop.UnscaledNow + seconds - Slack;
            return loop.Await(() => loop.UnscaledNow >= realEnd, cancel);
        }

        double end = loop.Now + seconds - Slack;
        return loop.Await(() => loop.Now >= end, cancel);
    }

    public static Task Delay(TimeSpan time, CancellationToken cancel = default, bool unscaled = false) =>
        Delay(time.TotalSeconds, cancel, unscaled);

    /// <summary>Continues on the main thread: immediately if already there, otherwise in the next frame.</summary>
    public static Task ToMainThread() =>
        GameLoop.Current.OnMainThread ? Task.CompletedTask : GameLoop.Current.Await(static () => true, default);
}
