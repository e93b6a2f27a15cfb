/*
 * Plays a pretend video as a timed coroutine and sends the signed reward call to the game server
 * alongside it. ShowAsync adds this placement to the ads manager's listeners and starts Play,
 * which hands its events to the manager. The manager relays them back here, where OnShown or
 * OnDismissed completes the pending task. The field _tcs marks a running show.
 */
using System.Collections;
using System.Security.Cryptography;
using System.Text;
using Engine.Web;
using Tilewind.App;
using Tilewind.App.Constants;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.App.Platform;

namespace Tilewind.Services.Ads.Fake;

/// <summary>Simulates a video and calls the game server for its reward, as an ad network would.</summary>
public sealed class FakePlacement(string name, IContext context) : IAdsPlacement, IAdsListener
{
    private const string RewardPath = "fyber_video_reward";
    private const string Amount = "1";
    private const int TimeoutSeconds = 10;

    private readonly IAdsManager _adsManager = context.Resolve<IAdsManager>();
    private readonly ICoroutineExecutor _routines = context.Resolve<ICoroutineExecutor>();

    /// <summary>The show request that is running.</summary>
    private TaskCompletionSource<IAdsRequestResult>? _tcs;

    public string Name => name;

    /// <summary>
    /// The cast needs a manager that is itself a listener, because events enter it that way before
    /// it relays them.
    /// </summary>
    private IAdsListener AdsListener => (IAdsListener)_adsManager;

    public void Preload()
    {
    }

    public bool IsReady() => true;

    public bool IsLoading() => false;

    public void Hide()
    {
    }

    public void Destroy()
    {
    }

    public void UpdateParams(AdsPlacementParamsBase adsParams)
    {
    }

    public Task<IAdsRequestResult> ShowAsync(string? placementId)
    {
        // A call during a running show gets the same task and starts no second coroutine.
        if (_tcs is null)
        {
            _tcs = new TaskCompletionSource<IAdsRequestResult>();
            _adsManager.AddListener(this);
            // Next(10) yields 0 to 9, so 6 to 9 count as loaded (4 cases in 10), and the rest go
            // through the two-second preload first.
            _routines.StartCoroutine(Play(isLoaded: new Random(RandomSeeds.Next()).Next(10) > 5));
        }

        return _tcs.Task;
    }

    public void OnShown(IAdsPlacement placement, IAdsRequestResult result) => Complete(result);

    public void OnDismissed(IAdsPlacement placement) => Complete(new BaseAdsRequest(Success: false, "Dismissed"));

    private static string BuildRewardAddress()
    {
        string userId = Uri.EscapeDataString(MultiDevice.GetUserId());
        // The hash covers the token, the escaped user id and the amount without separators, so a
        // change of order or escaping changes the signature.
        byte[] signature = SHA1.HashData(Encoding.UTF8.GetBytes(ServiceSettings.Current.FakeAdsSecurityToken + userId + Amount));
        return $"{GameConstants.RPCServerURL}{RewardPath}?uid={userId}&currency_name=Reward&currency_id=reward"
            + $"&amount={Amount}&sid={Convert.ToHexStringLower(signature)}";
    }

    private IEnumerator Play(bool isLoaded)
    {
        if (!isLoaded)
        {
            AdsListener.OnPreLoading(this);
            yield return Wait.Seconds(2);
            AdsListener.OnPreLoadingFinished(this);
        }

        using var request = new WebRequest(BuildRewardAddress(), "GET") { TimeoutSeconds = TimeoutSeconds };
        // The request runs in parallel with the simulated events, so a slow server does not delay
        // them.
        Task answer = request.Send();
        yield return Wait.Seconds(0.25f);
        AdsListener.OnLoaded(this, new BaseAdsRequest(Success: true));
        yield return Wait.Seconds(0.25f);
        AdsListener.OnStarted(this);
        yield return Wait.Seconds(1);
        AdsListener.OnShown(this, new BaseAdsRequest(Success: true));
        yield return Wait.Seconds(4);
        // Leaving the method disposes the request, so the answer has to be awaited first.
        yield return answer;

        // The query is left out, because its signature would let a reader of the log claim the reward again.
        QzvDebug.Log(LogCat.Ads, $"Fake Ads URL Request: {GameConstants.RPCServerURL}{RewardPath}");
    }

    private void Complete(IAdsRequestResult result)
    {
        // Events that arrive after the show has been completed find no request and are ignored.
        if (_tcs is not { } request)
            return;

        _adsManager.RemoveListener(this);
        // Cleared before the result is set, because a continuation may run inside SetResult and
        // call ShowAsync again.
        _tcs = null;
        request.SetResult(result);
    }
}
