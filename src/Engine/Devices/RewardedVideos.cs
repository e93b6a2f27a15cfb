using Engine.Loop;
using Engine.Ui;

namespace Engine.Devices;

/// <summary>Stands in for advertisements: a video is a short pause, and everything is told as of a real one.</summary>
public sealed class RewardedVideos
{
    private static readonly ProcessValue<RewardedVideos> s_current =
        ProcessValue<RewardedVideos>.MadeBy(static () => new RewardedVideos());

    public static RewardedVideos Current => s_current.Value;

    public bool IsAvailable { get; private set; }

    public double Seconds { get; set; } = 1;

    /// <summary>Lets videos fail or be closed early, for tests of those roads.</summary>
    public VideoOutcome Outcome { get; set; }

    public Listeners Available { get; } = new();

    public Listeners Unavailable { get; } = new();

    public Listeners Opened { get; } = new();

    public Listeners ShowFailed { get; } = new();

    /// <summary>Comes before <see cref="Closed"/>, with the name of the place that showed the video.</summary>
    public Listeners<string> Rewarded { get; } = new();

    public Listeners Closed { get; } = new();

    /// <summary>Gets ready; the task ends when videos can be loaded.</summary>
    public Task<bool> Initialize() => Task.FromResult(true);

    public void Load() => LoadSoon().Forget();

    public void Show(string placement) => Play(placement).Forget();

    private async Task LoadSoon()
    {
        await Frames.Next(Frames.BeyondScene);
        IsAvailable = Outcome != VideoOutcome.Unavailable;
        (IsAvailable ? Available : Unavailable).Raise();
    }

    private async Task Play(string placement)
    {
        await Frames.Next(Frames.BeyondScene);
        if (!IsAvailable || Outcome == VideoOutcome.Failed)
        {
            ShowFailed.Raise();
            return;
        }

        IsAvailable = false;
        Opened.Raise();
        await Frames.Delay(Seconds, Frames.BeyondScene, unscaled: true);
        if (Outcome == VideoOutcome.Rewarded)
            Rewarded.Raise(placement);

        Closed.Raise();
    }
}
