using Tilewind.App.Contexts;

namespace Tilewind.Services.Ads.Fake;

/// <summary>An ad service for testing the game server's reward call. Its placements report no reward to the game.</summary>
public sealed class FakeAdsService : IAdsService
{
    private IContext? _context;

    public void Initialize(IContext context) => _context = context;

    public IAdsPlacement CreatePlacement(string name, AdsPlacementParamsBase? adsParams) => adsParams is FakePlacementParams
        ? new FakePlacement(name, _context!)
        : throw new ArgumentException($"Wrong placement params type {adsParams?.GetType().Name}");

    public void OnPauseChanged(bool pause)
    {
    }

    public bool IsReady() => true;

    public ImpressionData GetCurrentImpressionData() => default;

    public void Restart()
    {
    }
}
