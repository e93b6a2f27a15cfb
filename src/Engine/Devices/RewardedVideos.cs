using Engine.Loop;
using Engine.Ui;

namespace Engine.Devices;

/// <summary>Stands in for an ad network: it shows the game's own clip and reports everything as for a real video.</summary>
public sealed class RewardedVideos
{
    private const string NetworkName = "local";

    private static readonly ProcessValue<RewardedVideos> s_current =
        ProcessValue<RewardedVideos>.MadeBy(static () => new RewardedVideos());

    public static RewardedVideos Current => s_current.Value;

    public bool IsAvailable { get; private set; }

    /// <summary>While the game is paused, no video finishes loading.</summary>
    public bool IsPaused { get; set; }

    public AdSegment? Segment { get; set; }

    /// <summary>Shows a clip and returns whether it was watched to its end. Without one, a video lasts one frame.</summary>
    public Func<Task<bool>>? Presenter { get; set; }

    /// <summary>Lets videos fail or be closed early, for tests.</summary>
    public VideoOutcome Outcome { get; set; }

    /// <summary>Raised with the result of <see cref="Initialize"/>.</summary>
    public Listeners<bool> Initialized { get; } = new();

    public Listeners Available { get; } = new();

    public Listeners Unavailable { get; } = new();

    public Listeners Opened { get; } = new();

    public Listeners<AdImpression> ImpressionReady { get; } = new();

    public Listeners ShowFailed { get; } = new();

    /// <summary>Raised before <see cref="Closed"/>, with the name of the placement that showed the video.</summary>
    public Listeners<string> Rewarded { get; } = new();

    public Listeners Closed { get; } = new();

    /// <summary>No network is asked, so any key and user will do.</summary>
    public void Initialize(string appKey, string userId) => Initialized.Raise(true);

    public void Load() => LoadSoon().Forget();

    public void Show(string placement) => Play(placement).Forget();

    private async Task LoadSoon()
    {
        await Frames.Until(() => !IsPaused, Frames.BeyondScene);
        IsAvailable = Outcome != VideoOutcome.Unavailable;
        (IsAvailable ? Available : Unavailable).Raise();
    }

    private async Task Play(string placement)
    {
        if (!IsAvailable || Outcome == VideoOutcome.Failed)
        {
            ShowFailed.Raise();
            return;
        }

        IsAvailable = false;
        Opened.Raise();
        ImpressionReady.Raise(new AdImpression(NetworkName, Revenue: null));
        try
        {
            if (await WatchAsync())
                Rewarded.Raise(placement);
        }
        finally
        {
            Closed.Raise();
        }
    }

    private async Task<bool> WatchAsync()
    {
        if (Presenter is { } present && Outcome == VideoOutcome.Rewarded)
            return await present();

        await Frames.Next(Frames.BeyondScene);
        return Outcome == VideoOutcome.Rewarded;
    }
}
