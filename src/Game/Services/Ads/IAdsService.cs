using Tilewind.App.Contexts;

namespace Tilewind.Services.Ads;

/// <summary>A provider of advertisements.</summary>
public interface IAdsService
{
    void Initialize(IContext context);

    /// <exception cref="ArgumentException">The parameters are not of the service's own type.</exception>
    IAdsPlacement CreatePlacement(string name, AdsPlacementParamsBase? adsParams);

    void OnPauseChanged(bool pause);

    bool IsReady();

    ImpressionData GetCurrentImpressionData();

    void Restart();
}
