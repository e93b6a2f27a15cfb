namespace Tilewind.Services.Ads.Mediation;

/// <summary>The placement parameters of <see cref="IronSourceService"/>.</summary>
public sealed record RewardedVideoAdParams(int Id, string AdUnitId) : AdsPlacementParamsBase
{
    public override string ToString() => $"{Id}-{AdUnitId}";
}
