using FBConfig;
using Tilewind.App.Constants;
using Tilewind.App.Contexts;
using Tilewind.Backend.FormPost;
using Tilewind.Core.Time;
using Tilewind.Player;
using Tilewind.Player.State;

namespace Tilewind.Services.Ads;

/// <summary>Counts each placement's watched and unconfirmed videos in the save game, and has videos confirmed.</summary>
/// <remarks>A window starts with the first video after the previous window has ended. It does not slide.</remarks>
public sealed class AdCapManager : IContextInitializable
{
    public const string AdWatchedSaveKey = "AdWatched_";
    public const string AdRewardFailedKey = "AdValidateFailed_";

    /// <summary>A confirmation that takes longer counts as refused, so that the screen that waits for it goes on.</summary>
    internal const double LongestConfirmationSeconds = 15;

    private IPlayerManager _playerManager = null!;
    private TimeManager _timeManager = null!;
    private IRPCService _rpcService = null!;

    private IPlayer Player => _playerManager.Player!;

    private long Now => (long)_timeManager.CurrentTimeStamp();

    public void InitializeByContext(IContext context)
    {
        _playerManager = context.Resolve<IPlayerManager>();
        _timeManager = context.Resolve<TimeManager>();
        _rpcService = context.Resolve<IRPCService>();
    }

    public bool IsWatchCapReached(AdPlacementConfig config)
    {
        int cap = Player.IsPayer ? config.PayerCap : config.NonPayerCap;
        return cap < 1 || IsReached(AdWatchedSaveKey + config.Uid, cap);
    }

    public void RecordWatchedAd(AdPlacementConfig config) => Record(AdWatchedSaveKey + config.Uid, config.CooldownTime);

    public bool IsValidationCapReached(AdPlacementConfig config) =>
        config.MaxFailedAttempts > 0 && IsReached(AdRewardFailedKey + config.Uid, config.MaxFailedAttempts);

    public void RecordValidationFail(AdPlacementConfig config) => Record(AdRewardFailedKey + config.Uid, config.FailCooldownTime);

    /// <summary>Asks the server whether a video was watched. Without a connection the answer is yes.</summary>
    public async Task<bool> IsAdRewardValidatedAsync(AdPlacementConfig config)
    {
        if (config.MaxFailedAttempts < 1 || AppDefinesConverter.EngineEditor)
            return true;

        bool? isConfirmed = null;
        _rpcService.AddRequest(RPCFactory.ValidateAdWatched(answer => isConfirmed = answer.Success));
        _rpcService.ExecuteRequests(null);

        // A minimised window runs no frames, so that time does not count.
        double waitedSeconds = 0;
        while (isConfirmed is null && waitedSeconds < LongestConfirmationSeconds)
        {
            await Frames.Next();
            waitedSeconds += Math.Min(FrameTime.UnscaledDelta, GameLoop.LongestFrame);
        }

        return isConfirmed == true;
    }

    private bool IsReached(string key, int cap) => IsInWindow(key, out PlayerAdData window) && window.NumWatched >= cap;

    private bool IsInWindow(string key, out PlayerAdData window) =>
        Player.TryGetAdCooldownState(key, out window) && Now < window.CooldownEndTime;

    private void Record(string key, int windowSeconds)
    {
        bool isInWindow = IsInWindow(key, out PlayerAdData window);
        Player.SetAdCooldownState(
            key, isInWindow ? window with { NumWatched = window.NumWatched + 1 } : new PlayerAdData(Now + windowSeconds, 1));
        _playerManager.MarkDirty(force: true);
    }
}
