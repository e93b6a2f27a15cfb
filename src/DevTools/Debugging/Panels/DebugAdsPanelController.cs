/*
 * Drives one rewarded video by hand and mirrors the ads manager's callbacks in a status line.
 * Fetch registers the panel as a listener, creates a placement and preloads it; Show plays that
 * placement. The callbacks then overwrite the status text, so it holds just the latest event. The
 * outcome choice is separate: it changes the shared RewardedVideos setting, which closing the
 * panel doesn't restore.
 */
using Engine.Devices;
using Tilewind.DevTools.Debugging.Kit;
using Tilewind.DevTools.Debugging.Screen;
using Tilewind.Services.Ads;
using Tilewind.Services.Ads.Mediation;

namespace Tilewind.DevTools.Debugging.Panels;

/// <summary>
/// Loads and shows a rewarded video, reports what the ads manager says about it, and lets the game's videos fail.
/// </summary>
internal sealed class DebugAdsPanelController : DebugPanelController, IAdsListener
{
    private IAdsManager? _adsManager;
    private IAdsPlacement? _placement;
    private UiText _status = null!;

    public void OnLoaded(IAdsPlacement placement, IAdsRequestResult result) =>
        _status.Text = $"OnLoaded Success: {result.Success} desc: {result.Description}";

    public void OnStarted(IAdsPlacement placement) => _status.Text = "OnStarted";

    public void OnShown(IAdsPlacement placement, IAdsRequestResult result) =>
        _status.Text = $"OnShown Success: {result.Success} desc: {result.Description}";

    public void OnDismissed(IAdsPlacement placement) => _status.Text = "OnDismissed";

    public void OnRewarded(IAdsPlacement placement, string currency, double amount) =>
        _status.Text = $"OnRewarded Currency: {currency} amount: {amount}";

    protected override void OnInit(DebugRows rows)
    {
        _status = rows.Label("No Ad");
        rows.Command("Placement", "Fetch", input => FetchAd(input.Text), text: "Test");
        rows.Button("Show", ShowAd);
        rows.Heading("How videos end from now on");
        // The option's index is cast straight to VideoOutcome, which holds as long as the enum's
        // values run 0, 1, 2 without gaps. SetQuietly shows the current outcome without storing it
        // again.
        rows.Choice(
                "Outcome",
                Enum.GetNames<VideoOutcome>(),
                static outcome => RewardedVideos.Current.Outcome = (VideoOutcome)outcome)
            .SetQuietly((int)RewardedVideos.Current.Outcome);
    }

    /// <summary>
    /// Also serves FetchAd as clean-up. Both fields are null until the first fetch, hence the null
    /// checks.
    /// </summary>
    protected override void OnClose()
    {
        _adsManager?.RemoveListener(this);
        _placement?.Destroy();
    }

    private void FetchAd(string name)
    {
        // Drops the previous listener and placement first; otherwise a second fetch would register
        // the panel twice and leave the old placement undestroyed.
        OnClose();
        _adsManager = Resolve<IAdsManager>();
        // Listening starts before the preload, so an early OnLoaded still reaches the status line.
        _adsManager.AddListener(this);
        _status.Text = "Fetch Ad";
        _placement = _adsManager.CreatePlacement(
            name, new RewardedVideoAdParams(name.GetHashCode(), AdsUtil.AdMobRewardedVideoUnits[0]));
        _placement?.Preload();
    }

    private void ShowAd()
    {
        _status.Text = "Showing Ad";
        _placement?.ShowAsync("Test").Forget();
    }
}
